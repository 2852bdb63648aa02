"""The inside of the ground, one large picture for each art set: spr_setNfifteen.

It stays darker than the crust and than any back wall, so that nobody mistakes solid for free.
"""
import sys
from math import cos, pi, sin

import strip
from mural import HIGH, WIDE, Mural, blunt, box, oval, shifted, tone


def paints(deep, crust):
    """The dark ramp, which continues into the crust's colours above its glint."""
    return lambda step: tone(deep, step) if step <= 4 else tone(deep, 4, crust, min(1, (step - 4) / 6))


def strata(mural, paint, tilt):
    """Beds that swell and thin out, some of them of gravel."""
    between, fold = mural.dice.uniform, mural.wave(WIDE, tilt, tilt * .5)
    xs = range(-8, WIDE + 9, 4)
    for k, (y, thick) in enumerate(mural.cuts(HIGH, 34, 62)):
        upper, lower = mural.wave(WIDE, 3, 4, 2.4, 1, .5), mural.wave(WIDE, 4, 5, 2, 1.2, .5)
        top = [(x, y + fold(x) + upper(x)) for x in xs]
        low = [(x, max(b + 2, y + thick * .5 + fold(x) + lower(x))) for x, b in top]
        mural.fill(top + low[::-1], paint((3.2, .8, 2.8, 1)[k % 4]))
        mural.line(top, paint((4, .5)[k % 2]), 1.1)
        for _ in range(7):
            at = mural.dice.randrange(len(top) - 12)
            mural.line(shifted(top[at:at + mural.dice.randint(4, 11)], 0, between(thick * .6, thick * .9)), paint(3), 1)
        for (x, a), (_, b) in list(zip(top, low))[2:-3] if k % 3 == 1 else ():
            if mural.dice.random() < .55 and b - a > 7:
                size = between(1.4, 3.4)
                mural.stone(mural.lump(x, between(a + 3, b - 3), size, size * .7), paint, between(2.6, 4), .6, .6)


def shell(mural, x, y, paint):
    way = [(x + 1.2 * 1.17**turn * cos(turn), y + 1.2 * 1.17**turn * sin(turn)) for turn in (k * .3 for k in range(46))]
    for k in range(45):
        mural.line(way[k:k + 2], paint(5), 1 + k * k / 420)
    for a, b in way[22::2]:
        mural.line([(x + (a - x) * .78, y + (b - y) * .78), (x + (a - x) * 1.22, y + (b - y) * 1.22)], paint(2), .6)


def fishbone(mural, x, y, paint):
    mural.line([(x - 14, y + 3), (x, y), (x + 10, y)], paint(5), 1.4)
    mural.fill(blunt([(x + 8, y - 6), (x + 20, y + 1), (x + 8, y + 6)], 2), paint(5))
    mural.fill(oval(x + 12, y - 1, 1.3, 1.3), paint(1))
    mural.fill([(x - 13, y + 3), (x - 21, y - 1), (x - 18, y + 4), (x - 19, y + 9)], paint(5))
    for k in range(4):
        a, b, rib = x + 4 - 4.2 * k, y + .5 * k, 6 - k * .9
        mural.line([(a - 2, b - rib), (a, b), (a - 1.5, b + rib)], paint(5), 1.1)


def crystals(mural, x, y, ramp, deep):
    for turn, long in ((-.9, 10), (.8, 12), (-.35, 15), (.2, 19)):
        turn += mural.dice.uniform(-.15, .15)
        for side, part in ((-1, .3), (1, .16)):
            mural.fill([(x + a * cos(turn) + b * sin(turn), y + a * sin(turn) - b * cos(turn))
                        for a, b in ((0, 0), (side * 2, 0), (side * 3, long - 4), (0, long))], tone(deep, 2, ramp, part))


def soil(seed, deep, crust, stone, roots=0, gems=None, tilt=9):
    paint = paints(deep, crust)
    mural = Mural(seed, paint(2))
    between = mural.dice.uniform
    rock = lambda step: tone(deep, step, stone, .22)
    strata(mural, paint, tilt)
    for x, y in mural.scattered(16, 12):
        size = between(.7, 1.7)
        mural.fill(mural.lump(x, y, size, size * .7), paint(mural.dice.choice((.6, 3.6, 4))))
    for k, (x, y) in enumerate(mural.scattered(7, 6)):
        if k < 2:
            (shell, fishbone)[k](mural, x, y, paint)
        elif k < 2 + roots:
            mural.root(x, y - 25, between(55, 95), between(3.4, 5.6), paint, 4.2, between(.9, 2.2), swells=True)
        elif k > 37 and gems:
            crystals(mural, x, y + 8, gems, deep)
        elif k > 33 and not roots:
            mural.line(mural.wander(x, y, between(.7, 2.4), 60, .7, 7), paint(.3), 1.2)
        else:
            size = between(5, 15)
            for dx, dy, part in ((0, 0, 1), (1.1, .45, .42), (-1.1, .5, .3))[:mural.dice.randint(1, 3)]:
                outline = mural.lump(x + dx * size, y + dy * size, size * part, size * part * .72)
                mural.fill(shifted(outline, .8, 1.6), paint(.4))
                mural.stone(outline, rock, between(1.7, 2.3), .7, 1 + size * part / 12)
    return mural


def footings(seed, deep, crust, roots=0):
    """Huge blocks, and the arches that carry them."""
    paint = paints(deep, crust)
    mural = Mural(seed, paint(.7))
    mural.masonry(paint, 16, 24, 52, 2, .55, .5, .7)
    for x, y in mural.scattered(2, 2):
        y = y // 16 * 16
        on_arch = lambda turn, radius: (x + radius * cos(turn), y - radius * sin(turn))
        mural.fill([on_arch(pi * k / 24, 45) for k in range(25)], paint(.7))
        for row in range(4):
            for k in range(-2, 3):
                a = x + 14 * k - 7 * (row % 2)
                if (abs(a + 7 - x) + 4)**2 + (8 * row + 4)**2 < 38**2:
                    mural.fill(box(a + .5, y - 8 * row - 7.5, 13, 7), paint(mural.dice.uniform(.9, 1.6)))
        for k in range(11):
            a, b = pi * (k + .04) / 11, pi * (k + .96) / 11
            mural.stone(blunt([on_arch(a, 30), on_arch(a, 44), on_arch(b, 44), on_arch(b, 30)], 1), paint, 3.2, .7)
    for k, (x, y) in enumerate(mural.scattered(4, 4)):
        if k < roots:
            mural.root(x, y, 70, 4, paint, 4, swells=True)
        else:
            mural.line(mural.wander(x, y, 1.5, 30, .8, 6), paint(.4), .9)
    return mural


def works(seed, deep, crust):
    """Plates, with pipes and wheels set into them."""
    paint = paints(deep, crust)
    mural = Mural(seed, paint(.6))
    for y in range(0, HIGH, 32):
        for x, wide in mural.cuts(WIDE, 40, 90):
            mural.stone(blunt(box(x + .5, y + .5, wide - 1, 31), 1.5), paint, mural.dice.uniform(1.3, 2.5), .6)
            for a, b in box(x + 4.5, y + 4.5, wide - 9, 23):
                mural.fill(oval(a, b, 1, 1, 8), paint(3.6))
            for k in range(5) if mural.dice.random() < .15 else ():
                mural.line([(x + wide / 2 - 10 + 5 * k, y + 10), (x + wide / 2 - 10 + 5 * k, y + 22)], paint(.4), 2)
    for k, (x, y) in enumerate(mural.scattered(4, 3)):
        if k < 4:
            mural.fill(oval(x, y, 23, 23), paint(.4))
            mural.fill([(x + radius * cos(pi * (n + part) / 5), y + radius * sin(pi * (n + part) / 5)) for n in range(10)
                        for radius, part in ((15, 0), (20, .12), (20, .42), (15, .54))], paint(3.2))
            mural.fill(oval(x, y, 10, 10), paint(1.2))
            mural.stone(oval(x, y, 4.5, 4.5), paint, 3.4)
            continue
        run, drop = mural.dice.choice((-1, 1)) * mural.dice.uniform(30, 55), mural.dice.uniform(24, 44)
        way = [(x - run, y - drop), (x - run, y - 6), (x - run * .86, y), (x + run * .86, y), (x + run, y + 6), (x + run, y + drop)]
        for end in (way[0], way[-1]):
            mural.stone(oval(*end, 7.5, 7.5), paint, 2.8, .8)
        for aside, step, width in ((1.2, .4, 9), (0, 3, 8), (-1.6, 4, 2.2)):
            mural.line(shifted(way, aside, aside), paint(step), width)
        mural.stone(box(x - 2.5, y - 6, 5, 12), paint, 3.4, .6, .8)
    return mural


SETS = {
    1: (soil, dict(deep='soildeep', crust='soil', stone='stone', roots=14)),
    2: (soil, dict(deep='loamdeep', crust='loam', stone='bear', roots=20)),
    3: (soil, dict(deep='crockdeep', crust='crock', stone='stone', roots=12, gems='lichen')),
    4: (soil, dict(deep='mrockdeep', crust='mrock', stone='mrock', tilt=24)),
    5: (footings, dict(deep='sanddeep', crust='sandrock', roots=5)),
    6: (footings, dict(deep='brickdeep', crust='brick')),
    7: (works, dict(deep='platedeep', crust='plate')),
    8: (footings, dict(deep='marbdeep', crust='marble')),
    9: (soil, dict(deep='umberdeep', crust='umber', stone='stone', roots=16)),
    10: (soil, dict(deep='violdeep', crust='violet', stone='violet', gems='crystal', tilt=18)),
    12: (works, dict(deep='rustdeep', crust='rust')),
}

if __name__ == '__main__':
    for number in map(int, sys.argv[1:] or SETS):
        paint, style = SETS[number]
        strip.save(f'set{number}', f'spr_set{number}fifteen', [paint(number, **style).whole()], (0, 0), speed=0,
                   density=3, colours=96)
        print(f'set{number}: earth', flush=True)
