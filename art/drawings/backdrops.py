"""Far scenery, one picture per backdrop: a sky, then planes from far to near, each with mist at its foot.

The game enlarges a backdrop 1.2 to 1.4 times and shifts it by a twentieth of the camera's movement. WIDTH,
HEIGHT and MARGIN, the part left of its origin, cover every screen layout in rooms up to 100 cells wide.
"""
import random
import sys
from math import cos, pi, sin

import numpy as np
from PIL import Image

import strip
from art import RAMP, Volume, at, draw

WIDTH, HEIGHT, MARGIN = 520, 292, 20
DENSITY = 3


# ---- painting ------------------------------------------------------------------------------------

def grid():
    x, y = np.meshgrid(np.arange(WIDTH * DENSITY), np.arange(HEIGHT * DENSITY))
    return (x + .5) / DENSITY, (y + .5) / DENSITY


def blend(picture, colour, strength):
    """Mixes one colour into a picture, with a strength per pixel."""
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
    """Sunlight in slanted bands. places: (x at the top, half the width) of each."""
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


def branch(x, y, side, long, thick, ramp):
    return shape(ramp + '_d', f'M{x:.1f},{y - thick:.1f} Q{x + side * long * .55:.1f},{y - long * .2 - thick:.1f} '
                 f'{x + side * long:.1f},{y - long * .95:.1f} Q{x + side * long * .65:.1f},{y - long * .1:.1f} '
                 f'{x:.1f},{y + thick * 1.3:.1f}')


def trunk(dice, x, foot, top, thick, ramp, branches=True):
    lean, side, high = dice.uniform(-5, 5), dice.choice((-1, 1)), foot - top
    drawn = shape(ramp + '_d', (
        f'M{x - thick * 1.7:.1f},{foot} Q{x - thick * .55:.1f},{foot - 9} {x - thick * .5 + lean * .4:.1f},{(foot + top) / 2:.1f} '
        f'L{x - thick * .34 + lean:.1f},{top} L{x + thick * .34 + lean:.1f},{top} '
        f'L{x + thick * .5 + lean * .4:.1f},{(foot + top) / 2:.1f} Q{x + thick * .55:.1f},{foot - 9} {x + thick * 1.8:.1f},{foot}'))
    if branches:
        drawn += branch(x + lean * .5, foot - high * .6, side, thick * 2.6, thick * .22, ramp)
        drawn += branch(x + lean * .7, foot - high * .72, -side, thick * 2, thick * .18, ramp)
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


def tall_trees(dice, ramp, places, thick=(9, 14), canopy=(6, 52), foot=HEIGHT + 12, bushes=True):
    trunks, behind, before = [], [], []
    for x in places:
        trunks.append(trunk(dice, x, foot, 10, dice.uniform(*thick), ramp))
        for k in range(5):
            (behind if k < 2 else before).append(crown(
                dice, x + dice.uniform(-38, 38), dice.uniform(*canopy), dice.uniform(18, 30), ramp, .72))
    if bushes:
        before += thicket(dice, ramp, foot - 16, (17, 27), 36)
    return [(trunks, 5, .8, 0), (behind, 9, 1, .7), (before, 9, 1.1, 0)]


def frame_trees(dice, ramp, trunks, sag, foot=HEIGHT + 20):
    """Dark trees at the edge of the picture, and the canopy that joins them."""
    wood = [trunk(dice, x, foot, -40, thick, ramp) for x, thick in trunks]
    behind, before = [], []
    for x in range(-10, WIDTH + 20, 28):
        drop = max(0, max(1 - abs(x - a) / 95 for a, _ in trunks))
        behind.append(crown(dice, x + dice.uniform(-8, 8), -2 + drop * sag, dice.uniform(22, 28), ramp, .7))
        before.append(crown(dice, x + dice.uniform(-8, 8), -18 + drop * sag, dice.uniform(20, 27), ramp, .7))
    before += [crown(dice, x + dice.uniform(-30, 30), foot - 14, dice.uniform(13, 22), ramp)
               for x, _ in trunks for _ in range(3)]
    return [(wood, 5, .8, 0), (behind, 9, 1, .7), (before, 9, 1.1, 0)]


# ---- land ----------------------------------------------------------------------------------------

def hill(dice, ramp, y, swell, foot=HEIGHT + 20):
    """A long gentle rise across the whole picture, and a function that gives its y at any x."""
    waves = [(swell / k, dice.uniform(.6, 1.4) * k * 2 * pi / WIDTH, dice.uniform(0, 6)) for k in (1, 2, 3)]
    height = lambda x: y + sum(high * sin(x * fast + turn) for high, fast, turn in waves)
    ridge = 'L'.join(f'{x},{height(x):.1f}' for x in range(-30, WIDTH + 40, 6))
    return shape(ramp, f'M-30,{foot}L{ridge}L{WIDTH + 30},{foot}'), height


def on_hill(dice, ramp, height, count, size=(5, 10)):
    """Small round trees that stand on a hill."""
    drawn = []
    for _ in range(count):
        x, high = dice.uniform(-5, WIDTH + 5), dice.uniform(*size)
        y = height(x)
        drawn.append(shape(ramp + '_d', f'M{x - .8:.1f},{y + 2:.1f} l.4,{-high:.1f} h.9 l.4,{high:.1f}'))
        drawn.append(crown(dice, x, y - high * 1.15, high * .75, ramp, .9, .2))
    return drawn


def cloud(dice, x, y, size, ramp):
    lobes = [(x + size * a, y - size * b, size * c) for a, b, c in
             ((-1.5, .1, .5), (-.8, .35, .75), (0, .6, 1), (.85, .35, .8), (1.6, .08, .5))]
    return ''.join(crown(dice, a, b, c * dice.uniform(.85, 1.1), ramp, .75, 0) for a, b, c in lobes)


def peaks(dice, ramp, heights, count, foot=HEIGHT, snow=True):
    """A mountain chain: lit and shaded faces, broken snow on top."""
    line = lambda points: 'L'.join(f'{a:.1f},{b:.1f}' for a, b in points)
    order = [k * WIDTH / count + dice.uniform(-12, 12) for k in range(count + 1)]
    dice.shuffle(order)
    drawn = []
    for x in order:
        high = dice.uniform(*heights)
        y, half = foot - high, high * .85
        left = [(x - half * t + dice.uniform(-4, 4), y + high * t) for t in (.2, .45, .7, 1.3)]
        right = [(x + half * t + dice.uniform(-4, 4), y + high * t) for t in (.15, .4, .75, 1.3)]
        spine = [(x + dice.uniform(-3, 8) + half * t * .12, y + high * t) for t in (.18, .4, .7, 1.3)]
        drawn.append(shape(ramp, f'M{x},{y}L{line(left)}L{line(right[::-1])}'))
        drawn.append(shape(ramp + '_d', f'M{x},{y}L{line(spine)}L{line(right[::-1])}'))
        if snow:
            s = high * .34
            drawn.append(shape(ramp + '_ll', f'M{x},{y}L{x - s * .8},{y + s * .95}L{x - s * .45},{y + s * .72}'
                               f'L{x - s * .2},{y + s * 1.15}L{x + s * .1},{y + s * .75}'
                               f'L{x + s * .35},{y + s * 1.05}L{x + s * .7},{y + s * .85}'))
    return [(drawn, 5, .5, 0)]


def pines(dice, ramp, y, heights, gap):
    drawn, x = [], -10
    while x < WIDTH + 10:
        high, foot = dice.uniform(*heights), y + dice.uniform(-4, 8)
        path, half = f'M{x:.1f},{foot - high:.1f}', high * .24
        for side in (1, -1):
            tiers = range(1, 6) if side > 0 else range(5, 0, -1)
            for k in tiers:
                wide, low = half * k / 5, foot - high + high * k / 5.2
                near, far = (wide * .45, low - high * .015), (wide, low + high * .02)
                for a, b in ((far, near) if side > 0 else (near, far)):
                    path += f'L{x + side * a:.1f},{b:.1f}'
        drawn.append(shape(ramp, path))
        x += dice.uniform(*gap)
    return drawn


def rock_spikes(dice, ramp, longest, wide, down=True):
    """Stalactites, or stalagmites if they don't hang down."""
    drawn, x = [], -10
    while x < WIDTH + 20:
        half, long = wide * dice.uniform(.6, 1.3), dice.uniform(.35, 1) * longest
        root, tip = (-20, long) if down else (HEIGHT + 20, HEIGHT - long)
        bend = root + (tip - root) * .45
        drawn.append(shape(ramp, f'M{x - half:.1f},{root} L{x + half:.1f},{root} Q{x + half * .3:.1f},{bend:.1f} '
                           f'{x + dice.uniform(-2, 2):.1f},{tip:.1f} Q{x - half * .3:.1f},{bend:.1f} {x - half:.1f},{root}'))
        x += wide * dice.uniform(1.3, 2.2)
    return drawn


def roots(dice, ramp, places, thick, top=-10, foot=HEIGHT + 10):
    """Living pillars: wide at the roof and the floor, narrow in between, with finer roots branching off."""
    drawn = []
    for x in places:
        w, middle, lean = thick * dice.uniform(.8, 1.2), (top + foot) / 2, dice.uniform(-14, 14)
        drawn.append(shape(ramp, (
            f'M{x - w * 2.6:.1f},{top} Q{x - w * .7 + lean:.1f},{top + 50} {x - w * .5 + lean:.1f},{middle:.1f} '
            f'Q{x - w * .6 + lean * .4:.1f},{foot - 50} {x - w * 2.4:.1f},{foot} L{x + w * 2.6:.1f},{foot} '
            f'Q{x + w * .6 + lean * .4:.1f},{foot - 46} {x + w * .5 + lean:.1f},{middle:.1f} '
            f'Q{x + w * .7 + lean:.1f},{top + 46} {x + w * 2.8:.1f},{top}')))
        for _ in range(3):
            a, b, side = x + lean, middle - dice.uniform(10, 90), dice.choice((-1, 1))
            reach = dice.uniform(18, 42)
            drawn.append(shape(ramp, f'M{a:.1f},{b - w * .4:.1f} Q{a + side * reach * .6:.1f},{b:.1f} '
                               f'{a + side * reach:.1f},{b + reach:.1f} Q{a + side * reach * .45:.1f},{b + w * .5:.1f} '
                               f'{a:.1f},{b + w * .6:.1f}'))
    return drawn


# ---- buildings -----------------------------------------------------------------------------------

def window(x, y, wide, high, ramp):
    return shape(ramp, f'M{x - wide / 2:.1f},{y:.1f} v{-high * .6:.1f} q{wide / 2:.1f},{-high * .7:.1f} {wide:.1f},0 v{high * .6:.1f}')


def house(dice, x, foot, wide, high, ramp, lamp=None):
    """A cottage, seen from the gable end or the long side."""
    roof = high * dice.uniform(.55, .8)
    top = foot - high
    drawn = shape(ramp, f'M{x - wide / 2:.1f},{foot + 30} V{top:.1f} H{x + wide / 2:.1f} V{foot + 30}')
    if dice.random() < .6:
        chimney = x + wide * dice.choice((-.25, .2))
        drawn += shape(ramp + '_d', f'M{chimney:.1f},{top:.1f} v{-roof * .95:.1f} h{wide * .12:.1f} v{roof:.1f}')
    ridge = dice.choice((0, wide * .28))
    drawn += shape(ramp + '_d', f'M{x - wide * .62:.1f},{top + 3:.1f} L{x - ridge:.1f},{top - roof:.1f} '
                   f'L{x + ridge:.1f},{top - roof:.1f} L{x + wide * .62:.1f},{top + 3:.1f}')
    for k in (-1, 1):
        colour = lamp if lamp and dice.random() < .5 else ramp + '_dd'
        drawn += window(x + k * wide * .22, top + high * .55, wide * .16, high * .3, colour)
    return drawn


def tower(dice, x, foot, wide, high, ramp, lamp=None, pointed=.45):
    top = foot - high
    teeth = ''.join(f'M{x + k * wide / 5:.1f},{top:.1f} h{wide / 9:.1f} v-6 h{-wide / 9:.1f}Z ' for k in range(5))
    drawn = shape(ramp, f'M{x - 2:.1f},{top:.1f} h{wide + 4:.1f} v9 l-3,4 V{foot + 30} h{-wide + 2:.1f} V{top + 13:.1f} l-3,-4Z {teeth}')
    if dice.random() < pointed:
        drawn += shape(ramp + '_d', f'M{x - 3:.1f},{top - 5:.1f} L{x + wide / 2:.1f},{top - wide * 1.1:.1f} L{x + wide + 3:.1f},{top - 5:.1f}')
        if dice.random() < .5:
            drawn += shape(ramp + '_d', f'M{x + wide / 2 - .5:.1f},{top - wide:.1f} v-14 h1 l9,3.5 l-9,3.5 v8')
    for k in range(int(high / 44)):
        drawn += window(x + wide / 2, top + 42 + k * 40, wide * .2, 14, lamp if lamp and dice.random() < .4 else ramp + '_dd')
    return drawn


def city(dice, ramp, heights, foot=HEIGHT, wide=(26, 46), gap=(-4, 16), lamp=None, wall=60):
    drawn, x = [], -20
    while x < WIDTH + 10:
        w = dice.uniform(*wide)
        drawn.append(tower(dice, x, foot, w, dice.uniform(*heights), ramp, lamp))
        x += w + dice.uniform(*gap)
    drawn.append(shape(ramp, f'M-20,{foot - wall} H{WIDTH + 20} V{foot + 30} H-20'))
    return drawn


def columns(ramp, places, wide, top=-10, foot=HEIGHT + 10, bands=()):
    """Fluted pillars with bases and capitals."""
    drawn = []
    for x in places:
        drawn.append(shape(ramp, f'M{x - wide / 2:.1f},{top} H{x + wide / 2:.1f} V{foot} H{x - wide / 2:.1f}'))
        for k in (-.22, .12):
            drawn.append(shape(ramp + '_d', f'M{x + wide * k:.1f},{top} h{wide * .1:.1f} V{foot} h{-wide * .1:.1f}'))
        for y in bands:
            drawn.append(f'<rect class="{ramp}_l" x="{x - wide * .64:.1f}" y="{y}" width="{wide * 1.28:.1f}" height="{wide * .2:.1f}" rx="1.5"/>')
            drawn.append(f'<rect class="{ramp}" x="{x - wide * .57:.1f}" y="{y + wide * .2:.1f}" width="{wide * 1.14:.1f}" height="{wide * .14:.1f}" rx="1"/>')
    return drawn


def arcade(ramp, openings, wide, high, foot, top=-10):
    """A wall across the picture with round-arched openings."""
    holes = ''.join(f'M{x - wide / 2:.1f},{foot} V{foot - high + wide / 2:.1f} a{wide / 2:.1f},{wide / 2:.1f} 0 0 1 {wide:.1f},0 V{foot}Z '
                    for x in openings)
    return f'<path class="{ramp}" fill-rule="evenodd" d="M-30,{top} H{WIDTH + 30} V{HEIGHT + 30} H-30Z {holes}"/>'


def gear(x, y, size, ramp, teeth=12):
    points = []
    for k in range(teeth * 4):
        angle = 2 * pi * (k + .5) / (teeth * 4)
        reach = size * (1 if k % 4 < 2 else .84)
        points.append(f'{x + reach * cos(angle):.1f},{y + reach * sin(angle):.1f}')
    hole = f'M{x + size * .3:.1f},{y} a{size * .3:.1f},{size * .3:.1f} 0 1 0 {-size * .6:.1f},0 a{size * .3:.1f},{size * .3:.1f} 0 1 0 {size * .6:.1f},0Z'
    ring = ''.join(f'<circle class="{ramp}_dd" cx="{x + size * .58 * cos(a):.1f}" cy="{y + size * .58 * sin(a):.1f}" r="{size * .1:.1f}"/>'
                   for a in (k * pi / 3 for k in range(6)))
    return f'<path class="{ramp}" fill-rule="evenodd" d="M{"L".join(points)}Z {hole}"/>{ring}'


def pipe(points, wide, ramp):
    """A tube through corner points, with a collar at each end."""
    path = 'L'.join(f'{x:.1f},{y:.1f}' for x, y in points)
    drawn = f'<path class="{ramp}_s" stroke-width="{wide}" d="M{path}"/>'
    for x, y in points[1:-1]:
        drawn += f'<circle class="{ramp}_l" cx="{x:.1f}" cy="{y:.1f}" r="{wide * .66:.1f}"/>'
    return drawn


def tank(dice, x, top, wide, high, ramp, glass):
    drawn = f'<rect class="{ramp}" x="{x - wide / 2:.1f}" y="{top:.1f}" width="{wide:.1f}" height="{high + 40:.1f}" rx="{wide * .2:.1f}"/>'
    drawn += f'<rect class="{glass}" x="{x - wide * .3:.1f}" y="{top + wide * .3:.1f}" width="{wide * .6:.1f}" height="{high * .5:.1f}" rx="{wide * .14:.1f}"/>'
    for _ in range(7):
        drawn += (f'<circle class="{glass}l" cx="{x + wide * dice.uniform(-.2, .2):.1f}" '
                  f'cy="{top + wide * .4 + high * dice.uniform(0, .4):.1f}" r="{dice.uniform(.8, wide * .06):.1f}"/>')
    return drawn


def crystals(dice, ramp, places, foot, size):
    drawn = []
    for x in places:
        for turn in (-34, -12, 10, 32):
            long, half = size * dice.uniform(.6, 1.15), size * dice.uniform(.12, .2)
            drawn.append(f'<g transform="translate({x + turn * .3:.1f},{foot}) rotate({turn + dice.uniform(-6, 6):.1f})">'
                         + shape(ramp, f'M{-half:.1f},12 V{-long + half * 1.6:.1f} L0,{-long:.1f} L{half:.1f},{-long + half * 1.6:.1f} V12')
                         + shape(ramp + '_l', f'M{-half:.1f},12 V{-long + half * 1.6:.1f} L0,{-long:.1f} L{-half * .1:.1f},12') + '</g>')
    return drawn


# ---- the pictures --------------------------------------------------------------------------------

def fields():
    """Zone 1 from above the trees: hills, a mill, a wide sky."""
    dice = random.Random(11)
    mist = RAMP['bday'][3]
    picture = sky('bday', (370, 70), 95, 1.5, 190)
    picture = plane(picture, [([cloud(dice, x, y, s, 'bcloud') for x, y, s in
                                ((90, 74, 22), (230, 44, 15), (352, 96, 17), (478, 60, 24), (20, 120, 12))], 8, 1, 0)])
    back, height = hill(dice, 'bfar', 150, 9)
    picture = plane(picture, [([back], 9, 1, 0), (on_hill(dice, 'bfar', height, 46, (5, 9)), 4, 1, 0)], mist, .5)
    middle, height = hill(dice, 'bmid', 182, 12)
    x = 318
    y = height(x)
    mill = [shape('bmid_d', f'M{x - 8},{y + 4} L{x - 5},{y - 34} H{x + 5} L{x + 8},{y + 4}'),
            shape('bmid_dd', f'M{x - 7},{y - 33} L{x},{y - 44} L{x + 7},{y - 33}')]
    mill += [f'<g transform="translate({x},{y - 35}) rotate({turn})">' + shape('bmid_l', 'M-.6,0 V-30 H.6 V0')
             + shape('bmid_ll', 'M.6,-7 H6 V-29 H.6') + '</g>' for turn in (20, 110, 200, 290)]
    picture = plane(picture, [([middle], 9, 1, 0), (mill, 2, .8, 0), (on_hill(dice, 'bmid', height, 34, (8, 16)), 5, 1, 0)], mist, .45)
    front, height = hill(dice, 'bnear', 232, 9)
    picture = plane(picture, [([front], 9, 1, 0), (on_hill(dice, 'bnear', height, 9, (12, 22)), 6, 1, 0)], mist, .45)
    picture = plane(picture, frame_trees(dice, 'bnear', ((34, 18),), 34)[:2], mist, .4)
    return motes(picture, (255, 252, 226), 30, 3, 60, 260, (.4, 1), .6)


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


def old_wood():
    """Where the fields end and the old forest begins."""
    dice = random.Random(21)
    mist = RAMP['bsky'][2]
    picture = sky('bsky', (170, 120), 90, 1.6, 260)
    picture = plane(picture, far_trees(dice, 'bfar', (120, 200), (18, 30)), mist, .5)
    picture = plane(picture, tall_trees(dice, 'bmid', (20, 76, 150, 214, 322, 380, 470), (10, 17), (0, 60)), mist, .6)
    picture = shafts(picture, RAMP['bsky'][4], ((150, 12), (205, 24), (262, 9), (380, 15)), strength=.14)
    picture = plane(picture, frame_trees(dice, 'bnear', ((268, 34), (520, 26)), 36), mist, .5)
    front, height = hill(dice, 'bnear', 262, 6)
    stones = [shape('bnear_l', f'M{x - r:.1f},{height(x) + 4:.1f} q{r * .1:.1f},{-r:.1f} {r:.1f},{-r * 1.1:.1f} q{r:.1f},0 {r:.1f},{r * 1.1:.1f}')
              for x, r in ((40, 16), (66, 10), (170, 13), (380, 18), (408, 11), (474, 12))]
    picture = plane(picture, [(stones, 5, 1, 0), ([front], 9, 1, 0), (thicket(dice, 'bnear', 276, (10, 18), 40), 8, 1, 0)], mist, .5)
    return motes(picture, (255, 250, 220), 46, 3, 60, 260, (.4, 1.1), .6)


def forgotten_forest():
    """Zone 3: blue dusk between trunks that glow at their feet."""
    dice = random.Random(31)
    mist = RAMP['fsky'][3]
    picture = sky('fsky', (250, 130), 95, 1.7, 250)
    picture = plane(picture, far_trees(dice, 'ffar', (130, 190)), mist, .6)
    picture = plane(picture, tall_trees(dice, 'fmid', (60, 175, 330, 432), (12, 18), (-4, 40)), mist, .55)
    picture = plane(picture, frame_trees(dice, 'fnear', ((12, 22), (262, 15), (505, 26)), 26), mist, .45)
    picture = plane(picture, [(glowing_caps(dice, (14, 120, 205, 262, 371, 500), HEIGHT - 30), 3, 1, 0)])
    return motes(picture, RAMP['fglow'][3], 70, 4, 40, 280, (.5, 1.7), .7)


def glowing_caps(dice, places, foot):
    drawn = []
    for x in places:
        for _ in range(4):
            a, high, wide = x + dice.uniform(-26, 26), dice.uniform(8, 20), dice.uniform(4, 8)
            b = foot + dice.uniform(-6, 14)
            drawn.append(shape('fglow_l', f'M{a - 1:.1f},{b:.1f} v{-high:.1f} h2 v{high:.1f}'))
            drawn.append(shape('fglow', f'M{a - wide:.1f},{b - high:.1f} q{wide:.1f},{-wide * 1.7:.1f} {wide * 2:.1f},0 q{-wide:.1f},{wide * .5:.1f} {-wide * 2:.1f},0'))
    return drawn


def moon_lake():
    """Zone 3: the moon over still water."""
    dice = random.Random(33)
    mist = RAMP['fsky'][3]
    picture = sky('fsky', (345, 84), 70, 2.2, 240)
    picture = motes(picture, (240, 250, 255), 60, 5, 0, 120, (.3, .8), .7)
    x, y = grid()
    picture = blend(picture, (250, 253, 240), np.clip((25 - np.hypot(x - 345, y - 84)) * 2, 0, 1) * .95)
    back, height = hill(dice, 'ffar', 158, 8)
    picture = plane(picture, [([back], 9, 1, 0), (on_hill(dice, 'ffar', height, 80, (8, 20)), 5, 1, 0)], mist, .35)
    lake = np.clip((y - 196) / 1.2, 0, 1)
    picture = blend(picture, RAMP['fsky'][3], lake * .75)
    glint = np.clip(1 - np.abs(x - 345) / (18 + (y - 196) * .35), 0, 1) * (np.sin(y * 1.5 + np.sin(x * .07) * 2) > .1)
    picture = blend(picture, (250, 253, 240), lake * glint * .6)
    front, height = hill(dice, 'fmid', 246, 9)
    reeds = [shape('fmid_d', f'M{x:.1f},{height(x) + 3:.1f} q{dice.uniform(-3, 3):.1f},-14 {dice.uniform(-4, 4):.1f},{-dice.uniform(18, 34):.1f} q1,16 2,34')
             for x in (dice.uniform(0, WIDTH) for _ in range(60))]
    picture = plane(picture, [(reeds, 2, .6, 0), ([front], 9, 1, 0)], mist, .4)
    picture = plane(picture, frame_trees(dice, 'fnear', ((62, 24), (470, 20)), 34), mist, .4)
    return motes(picture, RAMP['fglow'][3], 60, 4, 60, 280, (.5, 1.6), .7)


def burrow():
    """Zone 2: a hall under the roots, with dust in the light."""
    dice = random.Random(41)
    mist = RAMP['hsky'][3]
    picture = sky('hsky', (250, 90), 90, 2, 230)
    picture = plane(picture, [(roots(dice, 'hfar', range(10, WIDTH, 62), 6), 5, 1, 0)], mist, .5)
    picture = plane(picture, [(rock_spikes(dice, 'hfar', 60, 22), 6, 1, 0), (rock_spikes(dice, 'hfar', 46, 30, False), 6, 1, 0)], mist, .5)
    picture = shafts(picture, RAMP['hsky'][4], ((180, 14), (250, 26), (330, 11), (420, 20)), strength=.2, fade=280)
    picture = plane(picture, [(roots(dice, 'hmid', (96, 236, 398), 11), 6, 1, 0)], mist, .5)
    roof, _ = hill(dice, 'hnear', 0, 0)
    picture = plane(picture, [(rock_spikes(dice, 'hnear', 44, 34), 8, 1, 0), (roots(dice, 'hnear', (6, 512), 18), 7, 1, 0)], mist, .4)
    return motes(picture, RAMP['hsky'][4], 90, 5, 10, 280, (.4, 1.5), .6)


def round_doors():
    """Zone 2: storeys of round doors and lit windows in the earth."""
    dice = random.Random(43)
    mist = RAMP['hsky'][3]
    picture = sky('hsky', (300, 140), 110, 1.8, 260)
    drawn, doors = [], []
    for y in (62, 128, 194, 260):
        shelf, height = hill(dice, 'hfar', y, 3, y + 9)
        drawn.append(shelf)
        x = dice.uniform(10, 40)
        while x < WIDTH:
            size = dice.uniform(12, 19)
            foot = height(x) + 1
            doors.append(f'<circle class="hfar_dd" cx="{x:.1f}" cy="{foot - size:.1f}" r="{size:.1f}"/>')
            colour = 'amber_l' if dice.random() < .3 else 'hmid'
            doors.append(f'<circle class="{colour}" cx="{x:.1f}" cy="{foot - size:.1f}" r="{size * .78:.1f}"/>')
            doors.append(shape('hfar_dd', f'M{x - .7:.1f},{foot:.1f} v{-size * 2:.1f} h1.4 v{size * 2:.1f}'))
            x += size * dice.uniform(3, 5.5)
    picture = plane(picture, [(drawn, 4, 1, 0), (doors, 3, .8, 0)], mist, .55, .1)
    picture = blend(picture, mist, np.full(grid()[0].shape, .34))
    picture = plane(picture, [(roots(dice, 'hmid', (60, 330, 455), 12), 6, 1, 0)], mist, .5)
    picture = plane(picture, [(rock_spikes(dice, 'hnear', 40, 34), 8, 1, 0), (roots(dice, 'hnear', (190,), 16), 7, 1, 0)], mist, .45)
    return motes(picture, RAMP['hsky'][4], 90, 7, 10, 280, (.4, 1.5), .6)


def harvest():
    """Zone 2: dusty evening over mown fields."""
    dice = random.Random(45)
    mist = RAMP['hsky'][4]
    picture = sky('hsky', (210, 130), 80, 2.2, 170)
    picture = plane(picture, [([cloud(dice, x, y, s, 'hfar') for x, y, s in ((70, 58, 16), (330, 40, 22), (450, 90, 14))], 8, 1, -.8)], mist, .8, 0)
    for ramp, y, count, size in (('hfar', 150, 40, (5, 10)), ('hmid', 192, 14, (9, 16)), ('hnear', 244, 0, (1, 2))):
        land, height = hill(dice, ramp, y, 9)
        rows = [shape(ramp + '_l', f'M{x:.1f},{height(x) + d:.1f} q14,-2.4 30,0 q-15,1 -30,0')
                for d in range(8, 90, 9) for x in (dice.uniform(-20, WIDTH) for _ in range(9))]
        stacks = [shape(ramp + '_l', f'M{x - 9:.1f},{height(x) + 4:.1f} q-1,-17 9,-20 q10,3 9,20')
                  for x in (dice.uniform(0, WIDTH) for _ in range(9))]
        picture = plane(picture, [([land], 9, 1, 0), (rows, 2, .2, 0), (stacks, 5, 1, 0), (on_hill(dice, ramp, height, count, size), 5, 1, 0)], mist, .35)
    return motes(picture, mist, 110, 9, 20, 280, (.4, 1.4), .6)


def peaks_by_day():
    dice = random.Random(51)
    mist = RAMP['msky'][3]
    picture = sky('msky', (330, 120), 90, 1.8, 220)
    picture = plane(picture, [([cloud(dice, x, y, s, 'mfar') for x, y, s in ((90, 50, 20), (430, 36, 16), (250, 78, 11))], 8, 1, -1)])
    picture = plane(picture, peaks(dice, 'mfar', (150, 222), 5), mist, .7)
    picture = plane(picture, peaks(dice, 'mnear', (70, 140), 6), mist, .6)
    picture = plane(picture, [(pines(dice, 'mpine', HEIGHT + 6, (40, 86), (13, 30)), 4, 1, 0)], mist, .5, .6)
    return motes(picture, (255, 255, 255), 80, 3, 0, 280, (.4, 1.3), .7)


def peaks_at_dusk():
    dice = random.Random(53)
    mist = RAMP['msun'][3]
    picture = sky('msun', (190, 150), 95, 1.6, 210)
    picture = plane(picture, peaks(dice, 'mfar', (170, 232), 5), mist, .8, .25)
    picture = plane(picture, [([cloud(dice, x, 214 + dice.uniform(-5, 5), dice.uniform(9, 20), 'mcloud') for x in range(0, WIDTH + 30, 54)], 7, 1, 0)], mist, .4, .4)
    picture = plane(picture, peaks(dice, 'mnear', (110, 176), 3), mist, .7, .3)
    picture = plane(picture, [([cloud(dice, x, 276 + dice.uniform(-6, 6), dice.uniform(16, 30), 'mcloud') for x in range(-10, WIDTH + 30, 58)], 8, 1, 0)], mist, .2, .4)
    return motes(picture, RAMP['msun'][4], 40, 3, 0, 280, (.4, 1.1), .6)


def storm_valley():
    """Late in the story: rain over the mountains."""
    dice = random.Random(55)
    mist = RAMP['mstorm'][3]
    picture = sky('mstorm', (290, 150), 100, 1.6, 250)
    picture = plane(picture, peaks(dice, 'mnear', (110, 180), 5, snow=False), mist, .9, .15)
    picture = plane(picture, peaks(dice, 'mpine', (60, 120), 6, snow=False), mist, .8, .3)
    picture = plane(picture, [([cloud(dice, x, dice.uniform(0, 40), dice.uniform(20, 44), 'mgloom') for x in range(-10, WIDTH + 30, 70)], 12, 1, 0)], RAMP['mstorm'][2], .4, 0)
    picture = plane(picture, [([cloud(dice, x, dice.uniform(-16, 8), dice.uniform(24, 40), 'mgloom') for x in range(-10, WIDTH + 30, 52)], 12, 1, .7)])
    x, y = grid()
    rain = np.clip(np.sin((x + y * .35) * 1.9 + np.sin(np.floor((x + y * .35) / 3.3)) * 9) - .96, 0, 1) * 9
    picture = blend(picture, RAMP['mstorm'][4], rain * np.clip((y - 30) / 90, 0, 1) * .3 * (np.sin(y * .16 + np.floor(x / 3.3) * 2.4) > .2))
    return plane(picture, [(pines(dice, 'mpine', HEIGHT + 8, (34, 70), (12, 26)), 4, 1, .5)], mist, .4, .6)


def lost_village():
    """Zone 5: houses that stand in the lake."""
    dice = random.Random(61)
    mist = RAMP['vsky'][3]
    picture = sky('vsky', (160, 100), 90, 1.7, 210)
    picture = plane(picture, [([cloud(dice, x, y, s, 'bcloud') for x, y, s in ((330, 50, 20), (470, 84, 13))], 8, 1, 0)])
    back, height = hill(dice, 'vfar', 152, 12)
    picture = plane(picture, [([back], 9, 1, 0), (on_hill(dice, 'vfar', height, 40, (8, 15)), 5, 1, 0)], mist, .4)
    row = [house(dice, x + dice.uniform(-6, 6), 206, dice.uniform(28, 44), dice.uniform(18, 42), 'vfar') for x in range(10, WIDTH, 58)]
    picture = plane(picture, [(row, 4, 1, .5)], mist, .5)
    picture = water(picture, 206, RAMP['vsky'][2], RAMP['vsky'][4], 160)
    row = [house(dice, x, 248, dice.uniform(50, 66), dice.uniform(40, 74), 'vnear', 'amber_l') for x in (52, 212, 300, 455)]
    picture = plane(picture, [(row, 5, 1, 0)], mist, .5)
    picture = water(picture, 250, RAMP['vsky'][1], RAMP['vsky'][3], 160)
    return motes(picture, (255, 255, 240), 40, 3, 60, 280, (.4, 1.2), .6)


def water(picture, top, colour, light, sun, strength=.82):
    """A lake, from `top` down, that mirrors what is above it."""
    x, y = grid()
    pixels = np.asarray(picture)
    line = int(top * DENSITY)
    below = len(pixels) - line
    mirror = pixels.copy()
    drift = (np.sin(np.arange(below) * .35) * 2).astype(int)
    for row in range(below):
        mirror[line + row] = np.roll(pixels[max(0, line - 1 - row)], drift[row], 0)
    picture = blend(Image.fromarray(mirror), colour, np.clip((y - top) * 9, 0, 1) * strength)
    ripple = np.clip(np.sin((y - top) * 1.3 + np.sin(x * .11) * .8 + np.sin(x * .031 + 2)) - .86, 0, 1) * 5
    near = np.exp(-((x - sun) / 90) ** 2) * .5 + .16
    return blend(picture, light, np.clip((y - top) * 9, 0, 1) * ripple * near)


def drowned_arches():
    """Zones 5 and 6: an aqueduct leads to the castle."""
    dice = random.Random(63)
    mist = RAMP['vsky'][3]
    picture = sky('vsky', (380, 120), 90, 1.6, 230)
    back, height = hill(dice, 'vfar', 170, 12)
    keep = [tower(dice, 352 + k * 20, 172, w, h, 'vfar', None, .6) for k, w, h in ((0, 18, 72), (1.1, 22, 104), (2.5, 17, 82), (3.6, 20, 56))]
    picture = plane(picture, [(keep, 4, 1, .4), ([back], 9, 1, 0), (on_hill(dice, 'vfar', height, 50, (6, 13)), 5, 1, 0)], mist, .5)
    piers = [shape('vnear', f'M{x - 9},{HEIGHT} V146 H{x + 9} V{HEIGHT}') for x in range(-20, 300, 62)]
    arches = arcade('vnear', range(11, 290, 62), 44, 138, HEIGHT, 136).replace(f'H{WIDTH + 30}', 'H306 l-7,12 6,9 -9,12 4,14 -8,11 -2,18 0,90')
    picture = plane(picture, [(piers + [arches], 4, 1, 0), (['<rect class="vnear_l" x="-20" y="130" width="324" height="7" rx="1"/>'], 2, 1, 0),
                              ([shape('vnear', f'M{x - 10},{HEIGHT} V{y} l5,-7 6,5 5,-8 5,9 V{HEIGHT}') for x, y in ((388, 176), (446, 214), (508, 190))], 4, 1, 0)], mist, .55, .4)
    picture = water(picture, 240, RAMP['vsky'][2], RAMP['vsky'][4], 380, .7)
    return motes(picture, (255, 255, 240), 40, 6, 60, 280, (.4, 1.2), .6)


def castle():
    """Zone 6 from outside, at sunset."""
    dice = random.Random(71)
    mist = RAMP['ksky'][3]
    picture = sky('ksky', (300, 130), 95, 1.8, 230)
    picture = plane(picture, [(city(dice, 'kfar', (120, 210)), 5, 1, 0)], mist, .6)
    picture = plane(picture, [(city(dice, 'knear', (60, 130), wide=(34, 58), gap=(8, 44), lamp='amber_l'), 5, 1, 0)], mist, .45)
    return motes(picture, RAMP['ksky'][4], 40, 6, 20, 280, (.4, 1.2), .6)


def burning_keep():
    """Zone 6 from inside: tall windows, and the sky on fire behind them."""
    dice = random.Random(73)
    mist = RAMP['kfire'][3]
    picture = sky('kfire', (260, 170), 110, 1.5, 230)
    picture = plane(picture, [(city(dice, 'kfar', (70, 150)), 5, 1, 0)], mist, .7, .3)
    wall = arcade('knear', (50, 155, 260, 365, 470), 62, 196, 236)
    bars = [shape('knear', f'M{x - 1},30 h2 V236 h-2') + shape('knear', f'M{x - 31},{y} h62 v2 h-62') for x in (50, 155, 260, 365, 470) for y in (96, 160)]
    picture = plane(picture, [([wall, *bars], 6, 1, 0)], mist, .35)
    flags = [shape('plum_d', f'M{x - 10},34 h20 v78 l-10,-11 l-10,11') + shape('brass', f'M{x},56 l5,8 -5,8 -5,-8') for x in (102, 418)]
    picture = plane(picture, [(columns('kdark', (208, 312), 20, bands=(14, 226)), 5, 1, 0), (flags, 4, .8, 0)], mist, .35)
    picture = blend(picture, mist, np.full(grid()[0].shape, .12))
    return motes(picture, (255, 214, 120), 70, 8, 30, 280, (.4, 1.2), .8)


def laboratory():
    """Zone 7: tanks and tubes."""
    dice = random.Random(81)
    mist = RAMP['lsky'][3]
    picture = sky('lsky', (260, 120), 110, 1.9, 260)
    picture = plane(picture, [([tank(dice, x, dice.uniform(60, 130), dice.uniform(34, 52), 200, 'lfar', 'lfar_l') for x in range(20, WIDTH, 74)], 5, 1, 0)], mist, .5)
    tubes = [pipe(((x, -20), (x, y), (x + reach, y), (x + reach, HEIGHT + 20)), wide, 'lfar')
             for x, y, reach, wide in ((90, 50, 60, 9), (300, 74, -46, 7), (410, 40, 70, 10))]
    picture = plane(picture, [(tubes, 4, 1, 0)], mist, .4)
    picture = plane(picture, [([tank(dice, x, y, 66, 230, 'lnear', 'lnear_l') for x, y in ((66, 92), (392, 70))]
                               + [pipe(((x, -20), (x, HEIGHT + 20)), 13, 'lnear') for x in (206, 228, 500)]
                               + [f'<rect class="lnear_l" x="{x - 9}" y="{y}" width="18" height="6" rx="1"/>' for x in (206, 228, 500) for y in (40, 120, 210)]
                               + ['<rect class="lnear" x="-10" y="18" width="560" height="9"/>'], 5, 1, 0)], mist, .4)
    return motes(picture, RAMP['lsky'][4], 40, 6, 20, 280, (.4, 1.3), .6)


def machine_hall():
    """Zone 7: cogwheels as big as houses."""
    mist = RAMP['lsky'][3]
    picture = sky('lsky', (200, 130), 110, 1.8, 260)
    picture = plane(picture, [([gear(x, y, r, 'lfar', n) for x, y, r, n in
                                ((70, 96, 52, 16), (166, 152, 46, 14), (300, 80, 66, 20), (430, 150, 58, 18), (250, 200, 40, 12))], 4, 1, 0)], mist, .5)
    picture = plane(picture, [([gear(x, y, r, 'lnear', n) for x, y, r, n in ((14, 210, 62, 18), (372, 232, 50, 14), (505, 60, 54, 16))]
                               + [pipe(((126, -20), (126, 120), (180, 120), (180, HEIGHT + 20)), 12, 'lnear'),
                                  '<rect class="lnear" x="-10" y="-4" width="560" height="22"/>'], 5, 1, 0)], mist, .45)
    return motes(picture, (255, 226, 150), 34, 6, 20, 280, (.4, 1.2), .8)


def sanctum():
    """Zone 8: a round window at the end of a hall of pillars."""
    mist = RAMP['ssky'][3]
    picture = sky('ssky', (260, 110), 100, 1.9, 250)
    petals = [f'<g transform="translate(260,108) rotate({k * 30})">' + shape('sfar', 'M-2.2,-16 L-12,-50 Q0,-68 12,-50 L2.2,-16')
              + shape('amber_l' if k % 2 else 'ssky_l', 'M-2,-24 L-8,-48 Q0,-58 8,-48 L2,-24') + '</g>' for k in range(12)]
    rose = ['<circle class="snear" cx="260" cy="108" r="74"/>', *petals, '<circle class="amber_l" cx="260" cy="108" r="12"/>']
    picture = plane(picture, [([arcade('sfar', (60, 152, 368, 460), 50, 170, 230)], 5, 1, 0), (rose, 3, .8, 0)], mist, .5)
    picture = blend(picture, mist, np.full(grid()[0].shape, .08))
    picture = shafts(picture, RAMP['ssky'][4], ((250, 16), (320, 30), (400, 14)), strength=.16, fade=300)
    picture = plane(picture, [(columns('snear', (14, 112, 408, 506), 30, bands=(22, 238)), 6, 1, 0)], mist, .45)
    return motes(picture, RAMP['ssky'][4], 50, 6, 20, 280, (.4, 1.3), .7)


def vault():
    """Zone 8: lamps on chains under high arches."""
    dice = random.Random(93)
    mist = RAMP['ssky'][3]
    picture = sky('ssky', (330, 150), 100, 1.6, 260)
    picture = plane(picture, [([arcade('sfar', range(30, WIDTH + 60, 92), 70, 200, 250)], 5, 1, 0)], mist, .5)
    picture = plane(picture, [([arcade('snear', (92, 262, 432), 142, 262, HEIGHT + 40)], 7, 1, 0)], mist, .4)
    lamps = []
    for x, y in ((92, 92), (262, 66), (432, 100)):
        lamps += [f'<path class="snear_d_s" stroke-width="1.4" stroke-dasharray="3 1.6" d="M{x},-10 V{y}"/>',
                  shape('brass_d', f'M{x - 9},{y} h18 l-4,15 h-10'), f'<circle class="amber_l" cx="{x}" cy="{y + 7}" r="4.6"/>']
    picture = plane(picture, [(lamps, 3, .9, 0)])
    x, y = grid()
    for a, b in ((92, 99), (262, 73), (432, 107)):
        picture = blend(picture, (255, 236, 170), np.exp(-((x - a) ** 2 + (y - b) ** 2) / 900) * .55)
    return motes(picture, RAMP['ssky'][4], 50, dice.randrange(99), 20, 280, (.4, 1.3), .7)


def septic_works():
    """The expansion: pipes in a green haze."""
    dice = random.Random(101)
    mist = RAMP['gsky'][3]
    picture = sky('gsky', (220, 120), 100, 1.8, 240)
    picture = plane(picture, [([tank(dice, x, dice.uniform(90, 150), dice.uniform(40, 64), 170, 'gfar', 'gfar_l') for x in range(30, WIDTH, 84)], 5, 1, 0)], mist, .6)
    tubes = [pipe(((-20, y), (x, y), (x, y + 60), (WIDTH + 20, y + 60)), wide, 'gfar') for x, y, wide in ((190, 34, 12), (380, 70, 9))]
    picture = plane(picture, [(tubes, 4, 1, 0)], mist, .4)
    tubes = [pipe(((x, -20), (x, y), (x + reach, y), (x + reach, HEIGHT + 20)), wide, 'gnear') for x, y, reach, wide in ((40, 120, 54, 20), (470, 84, -70, 24))]
    drips = [shape('slime_l', f'M{x - 3:.1f},{y} q1,{long * .6:.1f} 3,{long} q2,{-long * .4:.1f} 3,{-long}') for x, y, long in ((66, 128, 22), (430, 94, 30), (445, 94, 16), (52, 128, 12))]
    picture = plane(picture, [(tubes, 6, 1, 0), (drips, 2, .8, 0)], mist, .45)
    return motes(picture, RAMP['gsky'][4], 50, 6, 20, 280, (.5, 1.8), .6)


def night():
    """No room of the story uses it."""
    dice = random.Random(111)
    picture = motes(sky('fsky', (260, 240), 120, 1, 330), (245, 250, 255), 150, 5, 0, 220, (.3, 1), .8)
    land, height = hill(dice, 'fnear', 226, 10)
    return plane(picture, [([land], 9, 1, 0), (on_hill(dice, 'fnear', height, 50, (9, 20)), 5, 1, 0)], RAMP['fsky'][3], .4)


def crystal_cave():
    dice = random.Random(113)
    mist = RAMP['xsky'][3]
    picture = sky('xsky', (270, 130), 100, 1.8, 240)
    picture = plane(picture, [(rock_spikes(dice, 'xfar', 90, 22), 6, 1, 0), (rock_spikes(dice, 'xfar', 70, 28, False), 6, 1, 0),
                              (crystals(dice, 'xfar', (76, 180, 352, 440), HEIGHT - 26, 104), 4, 1, -.5)], mist, .5)
    picture = plane(picture, [(rock_spikes(dice, 'xnear', 74, 34), 7, 1, 0), (crystals(dice, 'crystal', (30, 262, 486), HEIGHT - 16, 62), 3, 1, 0),
                              (rock_spikes(dice, 'xnear', 34, 30, False), 7, 1, 0)], mist, .5)
    return motes(picture, (250, 240, 255), 70, 6, 10, 280, (.4, 1.6), .8)


BACKDROPS = [fields, glade, old_wood, forgotten_forest, moon_lake, burrow, round_doors, harvest, peaks_by_day,
             peaks_at_dusk, storm_valley, lost_village, drowned_arches, castle, burning_keep, laboratory,
             machine_hall, sanctum, vault, septic_works, night, crystal_cave]


def render(number):
    picture = BACKDROPS[number]().convert('RGB')
    strip.save('backdrops', f'spr_bg{number}', [picture.convert('RGBA')], (MARGIN, 0), density=DENSITY, colours=None)
    print(f'spr_bg{number}', flush=True)


if __name__ == '__main__':
    for number in map(int, sys.argv[1:] or range(len(BACKDROPS))):
        render(number)
