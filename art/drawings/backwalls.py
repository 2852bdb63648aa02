"""Walls behind the play area: six faces, their ornaments and openings, four frames, and the ground's shadow.

Everything is pale, as the game tints it to suit the ground, and has no ink, so that it stays in the background.
Nothing has a level top with light on it: that is what floors look like.
"""
import sys
from math import cos, pi, sin

import numpy as np
from PIL import Image
from scipy import ndimage, spatial

import strip
from mural import HIGH, WIDE, Mural, Painting, blunt, box, oval, shifted, tone

CELL = 32


def wall(step):
    return tone('wallpale', step)


def leaf(step):
    return tone('wallivy', step)


def cloth(step):
    return tone('wallcloth', step)


# ---- faces ---------------------------------------------------------------------------------------


def facets(mural, columns, rows, stretch=1):
    """Outlines that fill the picture like a dry stone wall; stretch makes them taller."""
    places = mural.scattered(columns, rows)
    everywhere = [(x + dx, (y + dy) / stretch) for dx in (0, -WIDE, WIDE) for dy in (0, -HIGH, HIGH) for x, y in places]
    net = spatial.Voronoi(everywhere)
    for k, place in enumerate(places):
        yield place, [(x, y * stretch) for x, y in net.vertices[net.regions[net.point_region[k]]]]


def toward(points, middle, part):
    return [(x + (middle[0] - x) * part, y + (middle[1] - y) * part) for x, y in points]


def patches(mural):
    """-> a function of x and y that drifts between about -1 and 1."""
    across, down, slant = mural.wave(WIDE, .3, .5, .3), mural.wave(HIGH, .3, .5, .2), mural.wave(1, .2, .4, .3)
    return lambda x, y: across(x) + down(y) + slant(x / WIDE - y / HIGH)


def rubble():
    """Field stones, half sunk in clay and moss."""
    mural = Mural(1, wall(1.45))
    drift, moss = patches(mural), patches(mural)
    for (x, y), outline in facets(mural, 22, 24, .7):
        sunk = drift(x, y) + mural.dice.uniform(-.3, .3) < -.45
        green = min(.7, max(0, moss(x, y) - .25))
        mural.stone(blunt(blunt(toward(outline, (x, y), .4 if sunk else .09), 3), 1.2),
                    lambda step: tone('wallpale', step, 'wallivy', green),
                    1.6 if sunk else 2 + .2 * drift(x, y) + mural.dice.uniform(-.22, .22), .12 if sunk else .28)
    return mural


def wood():
    """The inside of a trunk, or roots grown together."""
    mural = Mural(2, wall(1.9))
    between, sway, ys = mural.dice.uniform, mural.wave(HIGH, 7, 5, 1), range(-8, HIGH + 9, 4)
    knots = mural.scattered(3, 2)

    def grain(x, own):
        points = []
        for y in ys:
            at = x + sway(y) + own(y)
            for a, b in knots:
                dx, dy = (at - a + WIDE / 2) % WIDE - WIDE / 2, (y - b + HIGH / 2) % HIGH - HIGH / 2
                at += 11 * np.tanh(dx / 3) * np.exp(-(dx / 34)**2 - (dy / 26)**2)
            points.append((at, y))
        return points

    for x, wide in mural.cuts(WIDE, 20, 46):
        own, other = mural.wave(HIGH, 3, 3, 1, .3), mural.wave(HIGH, 2, 3, 1.4, .3)
        furrow = grain(x, own)
        mural.fill(furrow + grain(x + wide * .38, other)[::-1], wall(between(2.1, 2.45)))
        mural.fill(furrow + grain(x - wide * .22, other)[::-1], wall(between(1.45, 1.65)))
        mural.line(furrow, wall(1.05), 1.3)
        for _ in range(9):
            at = mural.dice.randrange(len(furrow) - 8)
            mural.line(grain(x + wide * between(.12, .75), own)[at:at + mural.dice.randint(5, 18)], wall(1.5), .7)
    for x, y in knots:
        for size, step in ((1, 1.3), (.82, 2.2), (.56, 1.4), (.4, 2), (.2, 1.1)):
            mural.fill(oval(x, y, 9 * size, 17 * size), wall(step))
    return mural


def crag():
    """Rock that has split into upright slabs."""
    mural = Mural(3, wall(1.25))
    drift = patches(mural)
    for (x, y), outline in facets(mural, 13, 6, 2.1):
        step = 1.9 + .25 * drift(x, y) + mural.dice.uniform(-.15, .15)
        outline = blunt(toward(outline, (x, y), .025), 2)
        inner = shifted(toward(outline, (x, y), mural.dice.uniform(.25, .45)), -1.5, -2)
        mural.fill(outline, wall(step))
        for k, (a, b) in enumerate(outline):
            lit = (x - (a + outline[k - 1][0]) / 2) / 20 + (y - b) / 120
            mural.fill([outline[k - 1], (a, b), inner[k], inner[k - 1]], wall(step + .36 * max(-1, min(1, lit))))
        if mural.dice.random() < .4:
            mural.line(mural.wander(x, y - 10, 1.5, 22, .6, 4), wall(step - .55), .7)
    return mural


def ashlar():
    """Bricks, where the plaster has come off."""
    mural = Mural(4, wall(2.25))
    bare = patches(mural)
    for x, y in mural.scattered(9, 7):
        mural.fill(mural.lump(x, y, 30, 18), wall(mural.dice.choice((2, 2.5))), .5)
    for x, y in mural.scattered(5, 4):
        mural.line(mural.wander(x, y, 1.3, 34, .8, 7), wall(1.5), .7)
    mural.masonry(wall, 8, 14, 22, 1.7, .16, .35, .22, lambda x, y: bare(x, y) + mural.dice.uniform(-.45, .45) > -.05)
    return mural


def nave():
    """Dressed stone, some of it carved."""
    mural = Mural(5, wall(1.4))
    mural.masonry(wall, 16, 22, 40, 2, .2, .25, .25)
    for k, (x, y) in enumerate(mural.scattered(5, 4)):
        y = y // 16 * 16
        if k % 2:
            mural.line(mural.wander(x, y, 1.5, 30, .8, 6), wall(1.2), .8)
            continue
        mural.fill(box(x - 8.5, y, 17, 16), wall(1.4))
        mural.stone(box(x - 7.5, y + .5, 15, 15), wall, 2.2, .25)
        for dx, dy in ((-3, 0), (3, 0), (0, -3), (0, 3)):
            mural.fill(oval(x + dx, y + 8 + dy, 2.4, 2.4, 12), wall(1.45))
    return mural


def panels():
    """Upright sheets with rivets, and the pipes that run down them."""
    mural = Mural(6, wall(1.2))
    between = mural.dice.uniform
    for k, (x, wide) in enumerate(mural.cuts(WIDE, 34, 62)):
        for y, high in mural.cuts(HIGH, 50, 110):
            step = between(1.75, 2.25)
            mural.stone(blunt(box(x + .5, y + .5, wide - 1, high - 1), 2), wall, step, .2)
            for a in np.arange(7, wide - 4, 5) if mural.dice.random() < .25 else ():
                mural.line([(x + a, y + 9), (x + a, y + high - 9)], wall(step - .3), 1.6)
            for b in np.linspace(y + 5, y + high - 5, round(high / 16)):
                for a in (x + 3.6, x + wide - 3.6):
                    mural.fill(oval(a, b, .9, .9, 8), wall(1.3))
            mural.line([(x + wide * .3, y + 2), (x + wide * .3, y + between(8, 34))], wall(1.3), between(2, 5), .2)
        if k % 4 == 1:
            for aside, step, width in ((2, 1.2, 8), (0, 2, 7), (-1.4, 2.6, 2)):
                mural.line([(x + aside, 0), (x + aside, HIGH)], wall(step), width)
            for y, _ in mural.cuts(HIGH, 60, 90):
                mural.stone(blunt(box(x - 5, y, 10, 5), 1), wall, 1.8, .3, .7)
    return mural


# ---- ornaments and openings: 0,0 is the middle of two cells, one above the other -----------------

NICHE = [(-14, 30), *((-14 * cos(pi * k / 12), -15 - 14 * sin(pi * k / 12)) for k in range(13)), (14, 30)]
LANCET = [(0, 31), (-14, 22), (-14, -8), (-12, -17), (-7, -25), (0, -31), (7, -25), (12, -17), (14, -8), (14, 22)]
HATCH = blunt(blunt(box(-15, -30, 30, 60), 9), 3)
GAP = box(-17, -33, 34, 66)             # what the wall leaves free for an opening, and a little more


def grown(points, by):
    return [(x * (1 + by / 15), y * (1 + by / 30)) for x, y in points]


def surround(it, outline):
    """Wedges of stone all round."""
    ring = []
    for (ax, ay), (bx, by) in zip(outline, outline[1:] + outline[:1]):
        count = max(1, round(np.hypot(bx - ax, by - ay) / 9))
        ring += [(ax + (bx - ax) * k / count, ay + (by - ay) * k / count) for k in range(count)]
    for k in range(len(ring)):
        edge = [ring[k - 1], ring[k]]
        wedge = edge + grown(edge, 8.5 if k % 2 else 6.5)[::-1]
        it.fill(wedge, wall(it.dice.uniform(2.1, 2.55)))
        it.line(wedge + wedge[:1], wall(1.3), .7)


def recess(it, outline):
    it.fill(outline, wall(.75))
    it.fill([(x * .84 + 2.2, y * .92 + 2.2) for x, y in outline], wall(1.25))


def pierce(it, outline):
    """Completes the wall round an opening, and shows how thick it is."""
    it.fill(GAP, wall(1.8), hole=outline)
    it.fill(grown(outline, .5), wall(.9), hole=[(x * .88 + 1.6, y * .95 + 1.2) for x, y in outline])


def glow(it, x, y):
    for radius in (26, 20, 14, 9):
        it.fill(oval(x, y, radius, radius), wall(4), .16)


def flame(it, x, y, size=1):
    it.fill(blunt([(x, y - 8 * size), (x + 3 * size, y - size), (x, y + 2 * size), (x - 3 * size, y - size)], 1.5), wall(4))


def ivy(it, top=-34):
    for x, long in ((-13, 38), (-4, 66), (5, 50), (13, 28)):
        way = it.wander(x, top + abs(x) * it.dice.uniform(.3, 1.2), pi / 2, long, .2, round(long / 3.6))
        it.line(way, leaf(.8), .8)
        for k, (a, b) in enumerate(way):
            a, size = a + (2.4 if k % 2 else -2.4), 4.2 - 2 * k / len(way)
            it.fill([(a - size, b - .4), (a, b - size * .6), (a + size, b - .4), (a + size * .5, b + size * .7),
                     (a, b + size * 1.3), (a - size * .5, b + size * .7)], leaf(it.dice.uniform(.8, 2.6)))


def roots(it):
    it.fill(it.lump(0, -29, 12, 7), wall(.9))
    for x, long in ((-6, 46), (6, 38), (0, 66)):
        it.root(x, -30, long, 4.6, wall, 2.3, pi / 2 - x * .03, .17)


def niche(it, outline=NICHE):
    recess(it, outline)
    surround(it, outline)


def candles(it):
    niche(it, LANCET)
    glow(it, 0, 2)
    for x, top in ((-6, 10), (0, 3), (6, 12)):
        it.line([(x, top), (x, 21)], wall(2.9), 3)
        flame(it, x, top - 4, .6)


def lantern(it):
    glow(it, 0, 2)
    it.line([(0, -26), (0, -8)], wall(.6), 1)
    it.stone(oval(0, -26, 2.6, 2.6), wall, 1.1)
    it.fill([(0, -11), (7, -5), (5, 10), (0, 13), (-5, 10), (-7, -5)], wall(.7))
    it.fill([(5, -4), (3.6, 8.6), (-3.6, 8.6), (-5, -4)], wall(3.2))
    flame(it, 0, 5, .9)


def banner(it):
    outline = [(-11, -24), (0, -21), (11, -24), (12, 32), (0, 23), (-12, 32)]
    it.line([(-11, -24), (0, -35), (11, -24)], wall(.8), .9)
    it.fill(shifted(outline, 2, 2), wall(.6), .4)
    it.fill(outline, cloth(2))
    it.fill([(5, -22), (11, -24), (12, 32), (6, 27.5)], cloth(1.3))
    for side in (-1, 1):
        it.line([(side * 8, -20), (side * 9, 25)], wall(2.8), .8)
    it.fill([(0, -10), (5.5, 0), (0, 10), (-5.5, 0)], wall(2.8), hole=[(0, -5), (2.6, 0), (0, 5), (-2.6, 0)])


def chains(it):
    for x, links in ((-8, 11), (8, 7)):
        it.stone(oval(x, -28, 3.6, 3.6), wall, 1.4)
        for k in range(links + 1):
            size = 4.6 if k == links else .5 if k % 2 else 2
            link = oval(x, -25 + 4.6 * k + (2 if k == links else 0), size, max(size, 3), 12)
            it.line(link + link[:1], wall(.7), 1.1)


def hollow(it):
    for by, step in ((4, 1.3), (3, 2.5), (0, 1.6)):
        it.fill(grown(oval(0, 0, 11, 22), by), wall(step))
    recess(it, oval(0, 0, 9, 19))


def glowworms(it):
    for x, long in ((-14, 26), (-5, 48), (5, 34), (13, 54)):
        top = -34 + it.dice.uniform(0, 10)
        it.line([(x, top), (x, top + long)], wall(2.9), .6)
        for radius in (8, 5, 3):
            it.fill(oval(x, top + long, radius, radius), wall(4), .2)
        flame(it, x, top + long + 1, .5)


def cleft(it):
    way = [(it.dice.uniform(-4, 4), y) for y in range(-36, 37, 9)]
    side = lambda wide: [(x + wide * sin(pi * k / 8) * it.dice.uniform(.7, 1.2), y) for k, (x, y) in enumerate(way)]
    left = side(-8)
    it.fill(left + side(12)[::-1], wall(2.5))
    it.fill(left + side(7)[::-1], wall(.85))


def geode(it):
    recess(it, it.lump(0, 0, 19, 26))
    glow(it, 0, 4)
    for turn, long in ((-.75, 18), (.7, 20), (-.3, 27), (.18, 33)):
        for side, step in ((-1, 3.3), (1, 2.3)):
            it.fill([(a * cos(turn) + b * sin(turn), 18 + a * sin(turn) - b * cos(turn))
                     for a, b in ((0, 0), (side * 2, 0), (side * 4, long - 6), (0, long))], wall(step))


def fan(it):
    it.stone(oval(0, 0, 22, 22), wall, 2.3)
    recess(it, oval(0, 0, 18, 18))
    for turn in np.arange(5) * 2 * pi / 5:
        it.fill(blunt([(0, 0), *((16 * cos(turn + part), 16 * sin(turn + part)) for part in (0, .4, .8))], 2), wall(2.1))
    it.stone(oval(0, 0, 4, 4), wall, 2.5)


def gauges(it):
    for x, y, radius in ((-7, -14, 12), (10, 12, 8)):
        it.line([(x, y), (x, 30), (2, 35)], wall(1.1), 3)
        it.stone(oval(x, y, radius, radius), wall, 1.3)
        it.fill(oval(x, y, radius - 2.6, radius - 2.6), wall(3))
        for turn in np.linspace(-3.8, .7, 7):
            it.fill(oval(x + (radius - 4.4) * cos(turn), y + (radius - 4.4) * sin(turn), .6, .6, 6), wall(1))
        it.line([(x, y), (x + radius * .35, y - radius * .4)], cloth(1), 1.1)


def window(it, outline=NICHE):
    pierce(it, outline)
    surround(it, outline)


def overgrown(it):
    window(it)
    ivy(it, -38)


def tracery(it):
    for way in ([(0, 30), (0, -6)], [(-13, -14), (-6, -14), (0, -6), (6, -14), (13, -14)], oval(0, -18, 5, 5) + [(5, -18)]):
        it.line(way, wall(1.6), 1.8)
    window(it, LANCET)


def breach(it):
    between = it.dice.uniform
    outline = [(-15, 28), (-16, 8), (-11, -4), (-14, -20), (-3, -31), (9, -27), (15, -12), (16, 10), (12, 30), (0, 26)]
    side = it.dice.choice((-1, 1))
    outline = [(side * x, y) for x, y in outline]
    pierce(it, outline)
    for x, y in grown(blunt(outline, 9), 6) + box(-18, -32, 36, 62):
        stone = it.lump(x + between(-1.5, 1.5), y, between(5, 8.5), between(4.5, 7))
        it.line(stone + stone[:1], wall(1.35), 1.2)
        it.stone(stone, wall, between(1.7, 2.2), .3)


def knothole(it):
    lean = it.dice.uniform(-.06, .06)
    outline = [(x * (.92 + y * .004) + y * lean, y) for x, y in oval(0, 0, 14, 28)]
    pierce(it, outline)
    for by, step in ((11.5, 1.4), (10.5, 2), (6.6, 1.4), (5.6, 2.5)):
        it.fill([(x * (1 + .12 * abs(y) / 28), y) for x, y in grown(outline, by)], wall(step), hole=outline)
    it.fill(grown(outline, .5), wall(.9), hole=[(x * .86 + 1.6, y * .94 + 1.2) for x, y in outline])


def porthole(it):
    it.line([(-9, 8), (9, -14)], wall(4), 5, .25)
    it.fill(blunt(box(-21, -36, 42, 72), 5), wall(1.2), hole=HATCH)
    it.fill(blunt(box(-20, -35, 40, 70), 5), wall(2.35), hole=HATCH)
    it.fill(HATCH, wall(.9), hole=[(x * .9 + 1.2, y * .95 + 1.2) for x, y in HATCH])
    for y in (-28, -10, 10, 28):
        for x in (-17.3, 17.3):
            it.fill(oval(x, y, 1, 1, 8), wall(1.2))


FACES = {   # the face, its ornaments, its openings
    'rubble': (rubble, (ivy, roots, lantern, ivy, roots), (window, overgrown, breach)),
    'wood': (wood, (hollow, lantern, glowworms, roots), (knothole, knothole)),
    'crag': (crag, (cleft, geode, cleft, lantern), (breach, breach)),
    'ashlar': (ashlar, (niche, ivy, lantern, chains), (window, window, overgrown)),
    'nave': (nave, (banner, candles, lambda it: niche(it, LANCET), banner, chains), (tracery,)),
    'panels': (panels, (fan, gauges, lantern, chains), (porthole,)),
}

# ---- frames --------------------------------------------------------------------------------------

# Which sides of each piece are open: left, above, right, below.
PIECES = {1: (0, 0, 0, 1), 2: (0, 0, 1, 1), 3: (1, 0, 0, 1), 4: (0, 0, 1, 0), 5: (1, 0, 0, 0), 6: (0, 1, 1, 0),
          7: (1, 1, 0, 0), 8: (0, 1, 0, 0)}
# How many stones each side has, how far they stick out at most, and how crooked they are.
FRAMES = {1: (3, 8, 1.2), 2: (2, 9, 2.4), 10: (3, 11, 3.4), 12: (2, 5, .2)}


def piece(open_sides, seed, count, reach, rough):
    """Stones that stick out of the cell, never into it: no sky may show between wall and ground."""
    it = Painting(seed)
    between, long = it.dice.uniform, CELL / count
    for side in (side for side, is_open in enumerate(open_sides) if is_open):
        for k in range(count):
            out, deep = between(2.5, reach) * (1.5 if side == 1 else 1), between(4, 11)
            slope = between(.15, .6) if side == 1 else between(.7, 1)       # a broken top doesn't look like a floor
            ends = it.dice.sample((out, max(1.5, out * slope)), 2)
            start, end = k * long + .3, (k + 1) * long - .3
            stone = [(start, -ends[0]), (start + long * between(.3, .7), -sum(ends) / 2 - between(0, rough)), (end, -ends[1]),
                     (end, deep + between(0, rough)), (start, deep + between(0, rough))]
            stone = blunt([((b, a), (a, b), (CELL - b, a), (a, CELL - b))[side] for a, b in stone], 1 + rough / 2)
            it.line(stone + stone[:1], wall(1.3), 1)
            it.stone(stone, wall, between(1.8, 2.3), .3)
    return it.picture(-16, -16, 64, 64)


def shadow(neighbours):
    """neighbours: a bit for each cell that has ground: left, above left, above, above right, right."""
    ground = np.zeros((3, 3))
    for bit, (row, column) in enumerate(((1, 0), (0, 0), (0, 1), (0, 2), (1, 2))):
        ground[row, column] = neighbours >> bit & 1
    ground[2] = ground[1]
    soft = ndimage.gaussian_filter(np.kron(ground, np.ones((CELL, CELL))), 8, mode='nearest')
    pixels = np.full((CELL, CELL, 4), (24, 16, 48, 0), np.uint8)
    pixels[..., 3] = soft[CELL - 7:2 * CELL - 7, CELL - 2:2 * CELL - 2] * 105
    return Image.fromarray(pixels)


def variants(name, painters):
    frames = []
    for seed, paint in enumerate(painters):
        it = Painting(seed)
        paint(it)
        frames.append(it.picture(-32, -48, 64, 96))
    strip.save('walls', name, frames, (16, 16), (0, 0, CELL, 2 * CELL), speed=0)


if __name__ == '__main__':
    for name in sys.argv[1:] or FACES:
        face, ornaments, openings = FACES[name]
        strip.save('walls', f'spr_{name}', [face().whole()], (0, 0), speed=0, density=3, colours=64)
        variants(f'spr_{name}ornament', ornaments)
        variants(f'spr_{name}opening', openings)
        print(f'walls: {name}', flush=True)
    for number, style in FRAMES.items():
        for k, open_sides in PIECES.items():
            strip.save(f'set{number}', f'spr_set{number}bg{k}', [piece(open_sides, k * 10 + seed, *style) for seed in range(5)],
                       (16, 16), (0, 0, CELL, CELL), speed=0)
    strip.save('walls', 'spr_wallshadow', [shadow(bits) for bits in range(32)], (0, 0), speed=0, density=1, colours=None)
