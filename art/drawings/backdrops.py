"""Far scenery, one picture a backdrop: a sky, then planes from far to near, each with mist at its foot.

The game draws a backdrop 1.2 to 1.4 times as large and moves it by a twentieth of the scroll. WIDTH,
HEIGHT and MARGIN, the part left of its origin, cover every screen layout in rooms up to 100 cells wide.
"""
import random
import sys
from math import cos, pi, sin

import numpy as np
from PIL import Image, ImageFilter

import strip
from art import RAMP, Volume, at, draw

WIDTH, HEIGHT, MARGIN = 520, 292, 20
DENSITY = 3


# ---- painting ------------------------------------------------------------------------------------

def grid():
    x, y = np.meshgrid(np.arange(WIDTH * DENSITY), np.arange(HEIGHT * DENSITY))
    return (x + .5) / DENSITY, (y + .5) / DENSITY


def blend(picture, colour, strength):
    """Mixes one colour into a picture, by a strength a pixel."""
    pixels = np.asarray(picture).astype(np.float32)
    amount = np.clip(strength, 0, 1)[..., None]
    pixels[..., :3] += (np.array(colour, np.float32) - pixels[..., :3]) * amount
    return Image.fromarray(pixels.round().astype(np.uint8))


def sky(ramp, glow=(300, 90), size=80, strength=1.8, low=200):
    """A ramp from top to bottom, brighter round a light."""
    x, y = grid()
    tone = np.clip(y / low, 0, 1) * 3.1
    tone += np.exp(-((x - glow[0]) ** 2 + ((y - glow[1]) * 1.1) ** 2) / (2 * size ** 2)) * strength
    tone += np.random.default_rng(1).uniform(-.02, .02, tone.shape)     # or the gradient shows steps
    tone = np.clip(tone, 0, 4)
    step = np.minimum(np.floor(tone).astype(int), 3)
    colours = np.array(RAMP[ramp], np.float32)
    pixels = colours[step] + (colours[step + 1] - colours[step]) * (tone - step)[..., None]
    return Image.fromarray(pixels.round().astype(np.uint8)).convert('RGBA')


def plane(picture, groups, mist=None, amount=.5, start=.35):
    """Lays shapes over the picture. groups: (svg, bevel, gain, dark) from back to front."""
    groups = [group for group in groups if group[0]]
    defs = ''.join(f'<g id="p{k}">{"".join(group[0])}</g>' for k, group in enumerate(groups))
    frame = [Volume((f'p{k}', at(0, 0)), bevel=bevel, gain=gain, dark=dark, line=False, shadow=False)
             for k, (_, bevel, gain, dark) in enumerate(groups)]
    (drawn,), _ = draw(defs, [frame], (0, 0, WIDTH, HEIGHT), 1, outline=False, density=DENSITY)
    if mist:
        _, y = grid()
        drawn = blend(drawn, mist, np.clip((y / HEIGHT - start) / (1 - start), 0, 1) ** 1.3 * amount)
    return Image.alpha_composite(picture, drawn)


def shafts(picture, colour, places, slant=.55, strength=.17, fade=230):
    """Sunlight that falls in slanted bands: (where it meets the top, half its width)."""
    x, y = grid()
    across = x + y * slant
    light = sum(np.clip((half * (1 + y / 300) - np.abs(across - middle)) / 2.5, 0, 1) * strength
                for middle, half in places)
    return blend(picture, colour, light * np.clip(1.05 - y / fade, 0, 1))


def motes(picture, colour, count, seed, low=0, high=HEIGHT, size=(.5, 1.6), strength=.7):
    """Soft points of light: pollen, sparks, stars."""
    dice = random.Random(seed)
    x, y = grid()
    light = np.zeros(x.shape, np.float32)
    for _ in range(count):
        a, b, r = dice.uniform(0, WIDTH), dice.uniform(low, high), dice.uniform(*size)
        rows = slice(max(0, int((b - 4 * r) * DENSITY)), int((b + 4 * r) * DENSITY) + 1)
        columns = slice(max(0, int((a - 4 * r) * DENSITY)), int((a + 4 * r) * DENSITY) + 1)
        away = np.hypot(x[rows, columns] - a, y[rows, columns] - b) / r
        light[rows, columns] += np.clip(1.2 - away, 0, 1) * strength + np.exp(-away ** 2 / 4) * strength * .3
    return blend(picture, colour, light)


# ---- plants --------------------------------------------------------------------------------------

def shape(colour, path):
    return f'<path class="{colour}" d="{path}Z"/>'


def crown(dice, x, y, size, ramp, flat=.8, flecks=.45):
    """A round mass of leaves with a lobed rim, and leaves that catch the light."""
    count = max(7, int(2 * pi * size / 7.5))
    turn = dice.random() * 6
    rim = []
    for k in range(count):
        angle, reach = turn + 2 * pi * k / count, size * dice.uniform(.91, 1.09)
        rim.append((x + reach * cos(angle), y + reach * flat * sin(angle)))
    path = f'M{rim[0][0]:.1f},{rim[0][1]:.1f}'
    for (a, b), (c, d) in zip(rim, rim[1:] + rim[:1]):
        bulge = .56 * ((a - c) ** 2 + (b - d) ** 2) ** .5
        path += f'A{bulge:.1f},{bulge:.1f} 0 0 1 {c:.1f},{d:.1f}'
    drawn = shape(ramp, path)
    for _ in range(int(size * flecks)):
        angle, reach = dice.uniform(2.4, 5.4), size * dice.uniform(.25, .85)
        a, b = x + reach * cos(angle), y + reach * flat * sin(angle)
        drawn += shape(ramp + '_l', f'M{a:.1f},{b:.1f} q1.6,-1.8 3.6,-.4 q-1.4,1.9 -3.6,.4')
    return drawn


def branch(x, y, way, long, thick, ramp):
    return shape(ramp + '_d', f'M{x:.1f},{y - thick:.1f} Q{x + way * long * .55:.1f},{y - long * .2 - thick:.1f} '
                 f'{x + way * long:.1f},{y - long * .95:.1f} Q{x + way * long * .65:.1f},{y - long * .1:.1f} '
                 f'{x:.1f},{y + thick * 1.3:.1f}')


def trunk(dice, x, foot, top, thick, ramp, branches=True):
    lean, way, high = dice.uniform(-5, 5), dice.choice((-1, 1)), foot - top
    drawn = shape(ramp + '_d', (
        f'M{x - thick * 1.7:.1f},{foot} Q{x - thick * .55:.1f},{foot - 9} {x - thick * .5 + lean * .4:.1f},{(foot + top) / 2:.1f} '
        f'L{x - thick * .34 + lean:.1f},{top} L{x + thick * .34 + lean:.1f},{top} '
        f'L{x + thick * .5 + lean * .4:.1f},{(foot + top) / 2:.1f} Q{x + thick * .55:.1f},{foot - 9} {x + thick * 1.8:.1f},{foot}'))
    if branches:
        drawn += branch(x + lean * .5, foot - high * .6, way, thick * 2.6, thick * .22, ramp)
        drawn += branch(x + lean * .7, foot - high * .72, -way, thick * 2, thick * .18, ramp)
    for _ in range(int(thick / 4)):
        a, b = x + lean * .4 + thick * dice.uniform(-.3, .3), foot - high * dice.uniform(.15, .85)
        drawn += (f'<path class="{ramp}_dd_s" stroke-width="{thick * .06 + .3:.1f}" '
                  f'd="M{a:.1f},{b:.1f} q{dice.uniform(-1, 1):.1f},{-thick * .4:.1f} 0,{-thick * .9:.1f}"/>')
    return drawn


def thicket(dice, ramp, y, size, step, flat=.75):
    """Bushes side by side along the foot of a plane."""
    x, drawn = -10, []
    while x < WIDTH + 20:
        drawn.append(crown(dice, x, y + dice.uniform(-5, 7), dice.uniform(*size), ramp, flat))
        x += step * dice.uniform(.7, 1.3)
    return drawn


def far_trees(dice, ramp, heights=(105, 175), gap=(26, 46), foot=HEIGHT + 12):
    trunks, behind, before = [], [], []
    x = -8
    while x < WIDTH + 10:
        high, size = dice.uniform(*heights), dice.uniform(17, 28)
        top = foot - 10 - high
        trunks.append(trunk(dice, x, foot, top, dice.uniform(4, 7), ramp))
        for k in range(4):
            (behind if k < 2 else before).append(crown(
                dice, x + dice.uniform(-size, size), top + dice.uniform(-8, 22) - (k > 1) * 8,
                size * dice.uniform(.7, 1), ramp))
        x += dice.uniform(*gap)
    return [(trunks, 5, .8, 0), (behind, 9, 1, .7), (before + thicket(dice, ramp, foot - 28, (18, 30), 32, .7), 9, 1.1, 0)]


def tall_trees(dice, ramp, places, thick=(9, 14), roof=(6, 52), foot=HEIGHT + 12, bushes=True):
    trunks, behind, before = [], [], []
    for x in places:
        trunks.append(trunk(dice, x, foot, 10, dice.uniform(*thick), ramp))
        for k in range(5):
            (behind if k < 2 else before).append(crown(
                dice, x + dice.uniform(-38, 38), dice.uniform(*roof), dice.uniform(18, 30), ramp, .72))
    if bushes:
        before += thicket(dice, ramp, foot - 16, (17, 27), 36)
    return [(trunks, 5, .8, 0), (behind, 9, 1, .7), (before, 9, 1.1, 0)]


def frame_trees(dice, ramp, trunks, sag, foot=HEIGHT + 20):
    """Dark trees at the edge of the picture and the roof of leaves that joins them."""
    wood = [trunk(dice, x, foot, -40, thick, ramp) for x, thick in trunks]
    behind, before = [], []
    for x in range(-10, WIDTH + 20, 28):
        drop = max(0, max(1 - abs(x - a) / 95 for a, _ in trunks))
        behind.append(crown(dice, x + dice.uniform(-8, 8), -2 + drop * sag, dice.uniform(22, 28), ramp, .7))
        before.append(crown(dice, x + dice.uniform(-8, 8), -18 + drop * sag, dice.uniform(20, 27), ramp, .7))
    before += [crown(dice, x + dice.uniform(-30, 30), foot - 14, dice.uniform(13, 22), ramp)
               for x, _ in trunks for _ in range(3)]
    return [(wood, 5, .8, 0), (behind, 9, 1, .7), (before, 9, 1.1, 0)]


# ---- the pictures ----------------------------------------------------------------------------------

def glade():
    """Zone 1: high trees, the sun behind them."""
    dice = random.Random(5)
    mist = RAMP['bsky'][3]
    picture = sky('bsky', (330, 95), 85, 1.9)
    picture = plane(picture, far_trees(dice, 'bfar'), mist, .6)
    picture = plane(picture, tall_trees(dice, 'bmid', (38, 128, 232, 300, 405, 492)), mist, .6)
    picture = shafts(picture, RAMP['bsky'][4], ((290, 13), (335, 22), (400, 9), (446, 18), (520, 12)))
    picture = plane(picture, frame_trees(dice, 'bnear', ((92, 21), (452, 25)), 30), mist, .5)
    return motes(picture, (255, 250, 220), 40, 3, 60, 250, (.4, 1.1), .6)


BACKDROPS = {1: glade}


def render(number):
    picture = BACKDROPS[number]().convert('RGB')
    strip.save('backdrops', f'spr_bg{number}', [picture.convert('RGBA')], (MARGIN, 0), density=DENSITY, colours=None)
    print(f'spr_bg{number}', flush=True)


if __name__ == '__main__':
    for number in map(int, sys.argv[1:] or BACKDROPS):
        render(number)
