"""Rays of light that turn behind finds and on cards. White, as the game tints them."""
import numpy as np
from PIL import Image

import strip
from art import DENSITY

RADIUS = 64
RAYS = [(.00, .16), (.55, .10), (1.02, .20), (1.62, .12), (2.09, .17), (2.70, .09),
        (3.20, .19), (3.78, .13), (4.30, .16), (4.85, .10), (5.36, .18), (5.86, .09)]  # angle, half the width


def rays():
    half = RADIUS * DENSITY
    y, x = np.mgrid[-half:half, -half:half] + .5
    far, angle = np.hypot(x, y) / half, np.arctan2(y, x)
    light = np.zeros_like(far)
    for middle, wide in RAYS:
        off = np.abs((angle - middle + np.pi) % (2 * np.pi) - np.pi)
        edge = 1.5 / (half * np.maximum(far, .02))  # a texture pixel and a half, for a smooth edge
        light = np.maximum(light, np.clip((wide - off) / edge, 0, 1))
    alpha = (light * .75 + .25 * (1 - far).clip(0)) * (1 - far).clip(0) ** .8
    white = np.full((*far.shape, 3), 255)
    return Image.fromarray(np.dstack([white, 255 * alpha]).astype(np.uint8), 'RGBA')


if __name__ == '__main__':
    strip.save('cards', 'spr_rays', [rays()], (RADIUS, RADIUS), colours=None)
