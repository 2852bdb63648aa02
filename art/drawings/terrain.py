"""The ground of every art set: wall tiles for the 15 cases with an open side, and the inside corners over them.

A tile is painted with what lies around it and cut out afterwards, so that light and lines run through
the seams. Whatever touches a seam is the same in every tile; what differs between the variants of a
tile keeps away from its edges. Tiles are only the crust: below them the game shows earth.py's picture.
"""
import random
import sys
from concurrent.futures import ProcessPoolExecutor

import numpy as np
from PIL import Image, ImageDraw
from scipy import ndimage

import strip
from art import DENSITY, FINE, RAMP_NAMES, Volume, shade

CELL = 32
AROUND = 10                     # game pixels painted on every side of the cell
FINE_PIXELS = DENSITY * FINE    # working pixels per game pixel
WORDS = 'zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen'.split()
RIGHT, ABOVE, LEFT, BELOW = 1, 2, 4, 8

_steps = (np.arange((CELL + 2 * AROUND) * FINE_PIXELS) + .5) / FINE_PIXELS - AROUND
X, Y = np.meshgrid(_steps.astype(np.float32), _steps.astype(np.float32))


class Sheet:
    """One volume's colours, as ramp and tone; polygons in game pixels from the cell's corner."""

    def __init__(self):
        size = X.shape[::-1]
        self.image = Image.new('RGBA', size)
        self.pen = ImageDraw.Draw(self.image)

    def shape(self, points, ramp, tone=0.):
        self.pen.polygon([((x + AROUND) * FINE_PIXELS, (y + AROUND) * FINE_PIXELS) for x, y in points],
                         fill=code(ramp, tone))

    def fill(self, mask, ramp, tone=0.):
        self.image.paste(code(ramp, tone), mask=Image.fromarray(mask.astype(np.uint8) * 255))
        self.pen = ImageDraw.Draw(self.image)

    def clip(self, mask):
        pixels = np.array(self.image)
        pixels[~mask] = 0
        self.image = Image.fromarray(pixels)
        self.pen = ImageDraw.Draw(self.image)

    def pixels(self):
        return np.asarray(self.image)


def code(ramp, tone):
    return RAMP_NAMES.index(ramp), round(128 + tone * 16), 255, 255


def jagged(seed, at, middle, reach, step=4):
    """A broken line along a side, with the same value and slope wherever two cells meet."""
    dice = random.Random(seed)
    knots = [middle] + [middle + dice.uniform(-reach, reach) for _ in range(CELL // step - 1)]
    places = [0, *(step * (k + 1) + dice.uniform(-1, 1) for k in range(CELL // step - 1)), CELL]
    return np.interp(at % CELL, places, [*knots, middle]).astype(np.float32)


class Edges:
    """How deep every point lies under the open sides of the cell."""

    def __init__(self, case, seed, inset=.7):
        far = np.full_like(X, 99)
        wave = lambda at, k: jagged(k, at, 0, .35, 8)
        self.left = far if case & LEFT else X - inset - wave(Y, 1)
        self.right = far if case & RIGHT else CELL - X - inset - wave(Y, 2)
        self.top = far if case & ABOVE else Y
        self.bottom = far if case & BELOW else CELL - Y - inset - wave(X, 3)
        self.seed = seed

    def body(self, corner=4.5):
        across, down = np.minimum(self.left, self.right), np.minimum(self.top, self.bottom)
        rounded = corner - np.hypot(corner - across, corner - down)
        return np.where((across < corner) & (down < corner), rounded, np.minimum(across, down)) > 0

    def crust(self, top, side, bottom, reach=2.2):
        """What is nearer to the air than the given depths."""
        depth = lambda k, at, middle, wild: jagged(self.seed * 8 + k + round(top) * 999, at, middle, wild)
        across = np.minimum(self.left / depth(1, Y, side, reach * .6),
                            self.right / depth(2, Y, side, reach * .6))
        down = np.minimum(self.top / depth(3, X, top, reach),
                          self.bottom / depth(4, X, bottom, reach * .6))
        return np.maximum(across, .01) ** -4 + np.maximum(down, .01) ** -4 > 1


def pebble(dice, x, y, size):
    """A stone's outline: few corners, flat below."""
    corners = dice.choice((5, 6, 6, 7))
    turn = dice.uniform(0, 6)
    return [(x + size * dice.uniform(.82, 1.12) * np.cos(turn + 2 * np.pi * k / corners),
             y + size * .74 * dice.uniform(.85, 1.1) * np.sin(turn + 2 * np.pi * k / corners))
            for k in range(corners)]


def turf(sheet, case, seed, ramp, depth=5.2, tooth=3.2, soft=False):
    """What grows or lies on the ground and hangs over the rim: pointed leaves, or soft lobes."""
    dice = random.Random(seed)
    start = -AROUND if case & LEFT else -1.2
    end = CELL + AROUND if case & RIGHT else CELL + 1.2

    def rim(x):
        round_off = 1.6 * max(0, 1 - (x - start) / 2) ** 2 + 1.6 * max(0, 1 - (end - x) / 2) ** 2
        return -1.5 + .45 * np.sin(x * np.pi / 8) + .2 * np.sin(x * np.pi / 4 + 1) + round_off

    inner = [2.2]
    while inner[-1] < CELL - 1.6 * tooth:
        inner.append(inner[-1] + tooth * dice.uniform(.8, 1.2))
    tips = [(x, depth * dice.uniform(.45, 1.25)) for x in inner[1:]]
    tips += [(inner[0], depth * .62), (CELL, depth * .95)]
    tips = sorted((x + shift, y) for shift in (-CELL, 0, CELL) for x, y in tips)
    tips = [(start + .3, depth * .9)] + [(x, y) for x, y in tips if start + 1.5 < x < end - 1.5] \
        + [(end - .3, depth * .8)]
    under = []
    for (x, y), (after, _) in zip(tips, tips[1:] + [(end, 0)]):
        if soft:
            half = (after - x) * .42
            under += [(x + half * np.sin(turn), 1.4 + y * (.55 + .45 * np.cos(turn)))
                      for turn in np.linspace(-1.7, 1.7, 9)]
        else:
            under += [(x - .2, 1.6 + y), ((x + after) / 2 - .3, 2.1)]
    sheet.shape([(x, rim(x)) for x in np.arange(start, end + .1, .4)] + under[::-1], ramp)


def tuft(sheet, x, size, ramp, tone=1):
    for lean, high in ((-1.5, .72), (.1, 1), (1.6, .66)):
        sheet.shape([(x + lean * .5 - .75, -.3), (x + lean * size * .55, -1.4 - high * size),
                     (x + lean * .5 + .75, -.3)], ramp, tone)


def flower(sheet, dice, cover, bloom):
    x, high = dice.uniform(6, 26), dice.uniform(1.9, 2.4)  # higher ones would be cut off: see REACH
    sheet.shape([(x - .35, 0), (x - .2, -1 - high), (x + .4, -1 - high), (x + .35, 0)], cover)
    for turn in np.arange(5) * 2 * np.pi / 5:
        a, b = x + 1.25 * np.sin(turn), -1.6 - high - 1.25 * np.cos(turn)
        sheet.shape([(a + .95 * np.cos(t), b + .95 * np.sin(t)) for t in np.arange(8) * np.pi / 4], bloom)
    sheet.shape([(x + .7 * np.cos(t), -1.6 - high + .7 * np.sin(t)) for t in np.arange(8) * np.pi / 4], 'amber')


def wild(case, seed, soil, deep, stone, cover, soft=False, bloom=None):
    """Natural ground: a light crust with stones in it. -> its layers, and where the earth shows."""
    dice = random.Random(seed)
    edges = Edges(case, seed)
    solid = edges.body()
    ground, stones, green, blades = (Sheet() for _ in range(4))
    ground.fill(solid, deep)
    crust = edges.crust(19, 8, 6, 3)
    ground.fill(crust & solid, deep, .8)
    ground.fill(edges.crust(13.5, 4.5, 3.4) & solid, soil)
    if not case & ABOVE:
        for _ in range(dice.choice((2, 3, 4))):
            ground.shape(pebble(dice, dice.uniform(5, 27), dice.uniform(8.5, 11.5), dice.uniform(.6, 1.3)), soil, 1)
        if dice.random() < .6:
            stones.shape(pebble(dice, dice.uniform(8, 24), dice.uniform(11, 15), dice.uniform(2, 3.4)), stone, -.8)
        turf(green, case, seed, cover, soft=soft)
        for _ in range(0 if soft else dice.choice((0, 1, 1, 2))):
            tuft(blades, dice.uniform(5, 27), dice.uniform(2, 3.4), cover)
        if bloom and seed % 5 == 1:
            flower(blades, dice, cover, bloom)
    return [(Volume(bevel=3, gain=.8), ground), (Volume(bevel=1.4, shadow=False, line=False), stones),
            (Volume(bevel=2.4, gain=1.1), green), (Volume(flat=True, line=False, shadow=False), blades)], solid & ~crust


def block(x, y, wide, high, gap=.45, cut=.7):
    """A hewn stone with blunt corners."""
    left, top, right, bottom = x + gap, y + gap, x + wide - gap, y + high - gap
    return [(left + cut, top), (right - cut, top), (right, top + cut), (right, bottom - cut),
            (right - cut, bottom), (left + cut, bottom), (left, bottom - cut), (left, top + cut)]


def courses(wide, high):
    """Every block that reaches into the cell, and whether it crosses a seam."""
    for row in range(CELL // high):
        shift = wide // 2 * (row % 2)
        for column in range(-1, CELL // wide + 1):
            x = column * wide + shift
            if x < CELL and x + wide > 0:
                yield x, row * high, x < 0 or x + wide > CELL


def facing(x, y, wide, high, case, beyond=None):
    """Whether a block lies under an open top or bottom, and whether at an open side; beyond: the corner
    behind which there is air."""
    near_left, near_right = x < wide / 2, x + wide > CELL - wide / 2
    near_top, near_bottom = y < max(16, high), y + high > CELL - 1
    if beyond is not None:
        at = (near_right if beyond % 2 else near_left) and (near_bottom if beyond > 1 else near_top)
        return at, False
    return (near_top and not case & ABOVE or near_bottom and not case & BELOW,
            near_left and not case & LEFT or near_right and not case & RIGHT)


def built(case, seed, face, deep, trim, wide=16, high=8, rivets=False, growth=None, beyond=None):
    """Masonry or plating: blocks where it meets the air. -> its layers, and where the earth shows."""
    dice = random.Random(seed)
    edges = Edges(case, seed, .4)
    solid = edges.body(2.2)
    core, blocks, marks, caps, green = (Sheet() for _ in range(5))
    core.fill(solid, deep, 0)
    for x, y, seam in courses(wide, high):
        fixed = random.Random(x % CELL * 99 + y)
        roll = fixed if seam else dice
        along, upright = facing(x, y, wide, high, case, beyond)
        if along or upright:
            tone = roll.choice((0, 0, 0, .5, -.5))
            # The neighbours' blocks too, so that light runs through the seams.
            for shift in (-CELL, 0, CELL) if along and beyond is None else (0,):
                for drop in (-CELL, 0, CELL) if upright and not shift else (0,):
                    blocks.shape(block(x + shift, y + drop, wide, high), face, tone)
            if rivets:
                for a in (2.6, wide - 2.6):
                    for b in (2.4, high - 2.4):
                        marks.shape(pebble(random.Random(1), x + a, y + b, .75), face, 1)
            elif roll.random() < .22:           # a crack
                a, b = x + wide * roll.uniform(.3, .6), y + .8
                marks.shape([(a, b), (a + 1.6, b + high * .3), (a + .6, b + high * .62), (a + 1, b + high * .3)],
                            face, -1)
    blocks.clip(solid)
    marks.clip(solid)
    if not case & ABOVE and beyond is None:
        start = -AROUND - 6 if case & LEFT else -1.3
        end = CELL + AROUND + 6 if case & RIGHT else CELL + 1.3
        joints = [start, *(k for k in range(-wide, CELL + wide + 1, wide) if start + 3 < k < end - 3), end]
        for a, b in zip(joints, joints[1:]):
            caps.shape(block(a, -1.6, b - a, 6, .25, .9), trim)
        if growth:
            hang(green, dice, growth)
    mortar = ndimage.maximum_filter(blocks.pixels()[..., 3], round(1.8 * FINE_PIXELS)) > 0
    inside = (np.minimum.reduce([edges.left, edges.right, edges.top, edges.bottom]) > 6) & ~mortar
    return [(Volume(bevel=3, gain=.5), core), (Volume(bevel=1.3, gain=.75, line=False, shadow=False), blocks),
            (Volume(flat=True, line=False, shadow=False), marks), (Volume(bevel=2, gain=.9), caps),
            (Volume(bevel=2, gain=1), green)], inside


def hang(sheet, dice, ramp):
    """Moss or slime that covers part of a ledge."""
    if dice.random() < .25:
        return
    wide = dice.uniform(11, 24)
    x = dice.uniform(3, CELL - 3 - wide)
    count = round(wide / 2)
    under = []
    for k in range(count, 0, -1):
        long = dice.uniform(.6, 4.4) * min(1, .3 + .25 * min(k - 1, count - k))
        under += [(x + wide * (k - .5) / count, 2.2 + long), (x + wide * (k - 1) / count, 2.2 + long * .3)]
    sheet.shape([(x - .8, 1.6), (x, -.8), (x + 2, -2.1), (x + wide - 2, -2.1), (x + wide, -.8), (x + wide + .8, 1.6)]
                + under, ramp)


# ---- cutting out ---------------------------------------------------------------------------------

OVERLAP = 1     # game pixels by which neighbours overlap, or the sky would shine through the seams
REACH = dict(left=4, top=7, right=4, bottom=7)


def picture(layers):
    layers = [layer for layer in layers if layer[1].image.getbbox()]
    volumes, sheets = zip(*((volume, sheet.pixels()) for volume, sheet in layers))
    return shade(list(volumes), list(sheets), FINE_PIXELS, FINE_PIXELS, True, FINE)


def cut(drawn, case):
    """The cell, what hangs out of it where it is open, and a hair of the neighbours where it isn't."""
    left = OVERLAP if case & LEFT else REACH['left']
    right = OVERLAP if case & RIGHT else REACH['right']
    top = OVERLAP if case & ABOVE else REACH['top']
    bottom = OVERLAP if case & BELOW else REACH['bottom']
    pixels = np.array(drawn)
    x, y = np.meshgrid(*[(np.arange(n) + .5) / DENSITY - AROUND for n in drawn.size])
    pixels[(x < -left) | (x > CELL + right) | (y < -top) | (y > CELL + bottom)] = 0
    # Beyond a corner lies either air or a neighbour that paints it itself.
    pixels[((x < 0) | (x > CELL)) & ((y < 0) | (y > CELL)) & (
        ((x < 0) & bool(case & LEFT)) | ((x > CELL) & bool(case & RIGHT)) |
        ((y < 0) & bool(case & ABOVE)) | ((y > CELL) & bool(case & BELOW)))] = 0
    return Image.fromarray(pixels)


def keep(drawn, mask):
    """The picture where the mask, in working pixels, lets it show."""
    rows = mask.shape[0] // FINE
    pixels = np.array(drawn)
    pixels[..., 3] = pixels[..., 3] * mask.reshape(rows, FINE, rows, FINE).mean((1, 3))
    return Image.fromarray(pixels)


def wild_corner(kind, soil, deep, stone, cover, soft=False, bloom=None):
    right, below = kind % 2 == 1, kind > 1
    ground, green = Sheet(), Sheet()
    x, y = (CELL - X if right else X), (CELL - Y if below else Y)
    wide, high = 4.5, (3.4 if below else 13.5)
    ground.fill(np.ones_like(X, bool), deep)
    wobble = 1 + .1 * np.sin(X * 1.3 + Y * .9) * (x > 1) * (y > 1)
    near = lambda a, b: (np.maximum(x, 0) / a / wobble) ** 2.4 + (np.maximum(y, 0) / b / wobble) ** 2.4 < 1
    patch = near(wide + 3.5, high + (2.6 if below else 5.5))
    ground.fill(patch, deep, .8)
    ground.fill(near(wide, high), soil)
    layers = [(Volume(flat=True), ground)]
    if not below:
        flip = (lambda v: CELL - v) if right else (lambda v: v)
        if soft:
            lump = [(-2.5, 3.5), (-2, -.5), (-.4, -3.2), (1.6, -2.6), (3.6, .4), (3.4, 3.4), (2, 5.2), (.2, 5.8), (-1.6, 5)]
            green.shape([(flip(a), b) for a, b in lump], cover)
        else:
            for tip, foot in (((-2.8, -3.6), -1), ((.2, -4.6), .3), ((2.6, -2.6), 1.2)):
                green.shape([(flip(foot - 1.1), .5), (flip(tip[0]), tip[1]), (flip(foot + 1.1), .5)], cover, .6)
            green.shape([(flip(a), b) for a, b in ((-1.5, -1.5), (2.6, -1), (3.4, 1.6), (3, 4.4), (1.6, 2.4),
                                                   (.4, 6.4), (-1.5, 3))], cover)
        layers.append((Volume(bevel=2.4, gain=1.1), green))
    grown = ndimage.binary_dilation(green.pixels()[..., 3] > 0, iterations=int(FINE_PIXELS * .7))
    return keep(picture(layers), patch & within((x > 0) | (y > 0)) | grown)


def built_corner(kind, wide=16, high=8, **style):
    layers, _ = built(15, kind, wide=wide, high=high, beyond=kind, **style)
    shown = np.zeros_like(X, bool)
    for x, y, _ in courses(wide, high):
        if any(facing(x, y, wide, high, 15, kind)):
            shown |= (X > x) & (X < x + wide) & (Y > y) & (Y < y + high)
    return keep(picture(layers), within(shown))


def within(mask):
    return mask & (X > -OVERLAP) & (X < CELL + OVERLAP) & (Y > -OVERLAP) & (Y < CELL + OVERLAP)


SETS = {
    1: (wild, dict(soil='soil', deep='soildeep', stone='stone', cover='grass', bloom='white')),
    2: (wild, dict(soil='loam', deep='loamdeep', stone='bear', cover='straw')),
    3: (wild, dict(soil='crock', deep='crockdeep', stone='crock', cover='lichen', bloom='fglow')),
    4: (wild, dict(soil='mrock', deep='mrockdeep', stone='mrock', cover='snow', soft=True)),
    5: (built, dict(face='sandrock', deep='sanddeep', trim='sandrock', growth='moss')),
    6: (built, dict(face='brick', deep='brickdeep', trim='flag')),
    7: (built, dict(face='plate', deep='platedeep', trim='hazard', wide=32, high=16, rivets=True)),
    8: (built, dict(face='marble', deep='marbdeep', trim='brass', wide=16, high=16)),
    9: (wild, dict(soil='umber', deep='umberdeep', stone='stone', cover='maple', bloom='plum')),
    10: (wild, dict(soil='violet', deep='violdeep', stone='crystal', cover='crystal', bloom='white')),
    12: (built, dict(face='rust', deep='rustdeep', trim='rust', wide=32, high=16, rivets=True, growth='slime')),
}
CORNERS = {wild: wild_corner, built: built_corner}
VARIANTS = {13: 12, 7: 5, 11: 5, 14: 5, 5: 4}


def tile(job):
    case, seed, number = job
    paint, style = SETS[number]
    layers, inside = paint(case, seed, **style)
    return cut(keep(picture(layers), ~inside), case)


def render(number):
    family = f'set{number}'
    box = (0, 0, CELL, CELL)
    with ProcessPoolExecutor(4) as workers:
        for case, word in enumerate(WORDS):
            jobs = [(case, 100 * case + k, number) for k in range(VARIANTS.get(case, 3))]
            strip.save(family, f'spr_set{number}{word}', list(workers.map(tile, jobs)), (AROUND, AROUND), box,
                       colours=None)
    paint, style = SETS[number]
    for kind, word in enumerate(WORDS[1:5]):
        strip.save(family, f'spr_ict{number}{word}', [CORNERS[paint](kind, **style)], (AROUND, AROUND), box,
                   colours=None)
    print(family, flush=True)


if __name__ == '__main__':
    for number in map(int, sys.argv[1:] or SETS):
        render(number)
