"""The light that falls on the last prize of survival: from under the keystone down to the floor."""
import numpy as np
from PIL import Image

import strip

DENSITY = 2  # it has no sharp edges
LENGTH, AXIS = 352, 26  # from its origin, down and to the right
TOP, FOOT = 22, 50  # half its width
STREAKS = [(-.62, .10), (-.2, .16), (.28, .09), (.66, .13)]  # where across it, half the width
GOLD, CORE = np.array([255, 214, 120]), np.array([255, 252, 226])


def shaft():
    y, x = (np.mgrid[0:LENGTH * DENSITY, -FOOT * DENSITY:FOOT * DENSITY] + .5) / DENSITY
    down = y / LENGTH
    across = x / (TOP + (FOOT - TOP) * down)
    body = ((1 - np.abs(across)) * 5).clip(0, 1)
    streaks = sum(((wide - np.abs(across - middle)) * 25).clip(0, 1) for middle, wide in STREAKS)
    pool = np.exp(-((LENGTH - y) / 30) ** 2) * (1 - across ** 2).clip(0)
    alpha = body * (.62 - .3 * down + .14 * streaks * (1 - .6 * down) + .35 * pool)
    heat = (1 - np.abs(across)).clip(0)[..., None]
    colour = GOLD + (CORE - GOLD) * heat
    return Image.fromarray(np.dstack([colour, 255 * alpha.clip(0, 1)]).astype(np.uint8), 'RGBA')


if __name__ == '__main__':
    strip.save('effects', 'spr_lightshaft', [shaft()], (FOOT - AXIS, 0), density=DENSITY, colours=None)
