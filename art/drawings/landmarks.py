"""What a room is the picture of, as large as it is: an eye, a tusk, a wheel. 0,0 is the middle of each.

Behind the action, so without ink, in few tones of the zone's own ramps, and at half the usual density.
"""
import sys
from math import cos, hypot, pi, sin

import strip
from mural import Painting, blunt, box, oval, shifted, tone
from outlines import curve

DENSITY = 2


def ramp(name, other=None, part=0.):
    return lambda step: tone(name, step, other, part)


def soft(*points):
    """A closed outline without corners."""
    return curve([points[-1], *points, points[0], points[1]], 6)[6:-6]


def around(count, start=0.):
    return [start + 2 * pi * k / count for k in range(count)]


def turned(points, angle, out=0.):
    """The same, drawn upright, at an angle to the middle."""
    return [(x * cos(angle) - (y - out) * sin(angle), x * sin(angle) + (y - out) * cos(angle)) for x, y in points]


def tapered(*points):
    """A horn along points (x, y, half its thickness there)."""
    way, sides = curve(points, 8), []
    for k, (x, y, half) in enumerate(way):
        (ax, ay, _), (bx, by, _) = way[max(k - 1, 0)], way[min(k + 1, len(way) - 1)]
        long = hypot(bx - ax, by - ay) or 1
        sides.append((x, y, half * (by - ay) / long, half * (ax - bx) / long))
    return [(x + a, y + b) for x, y, a, b in sides] + [(x - a, y - b) for x, y, a, b in sides[::-1]]


# ---- the landmarks -------------------------------------------------------------------------------


def sunflower_seeds(it):
    seed = ramp('hnear')
    it.fill(oval(0, 0, 142, 142, 48), seed(1.2))
    for k in range(1, 210):
        angle, out = k * 2.39996, 9.6 * k**.5
        it.fill(shifted(oval(0, 0, 5.5, 5.5, 8), out * cos(angle), out * sin(angle)), seed(2.2 if k % 3 else 3))


def sunflower(it):
    petal = ramp('straw', 'hsky', .35)
    for count, start, long, steps in ((15, .2, 248, (1.3, 1.6)), (15, 0, 226, (2.1, 2.5))):
        for k, angle in enumerate(around(count, start)):
            high = long * (1 - .07 * (k % 3))
            shape = soft((-20, -110), (-33, -high * .68), (-9, -high * .95), (0, -high), (9, -high * .95), (33, -high * .68), (20, -110))
            it.fill(turned(shape, angle), petal(steps[0]))
            it.fill(turned([(x * .82 - 4, y) for x, y in shape], angle), petal(steps[1]))
            it.line(turned([(0, -120), (0, -high * .86)], angle), petal(steps[0]), 3)
    sunflower_seeds(it)


def sunflower_leaves(it):
    green = ramp('moss', 'hmid', .4)
    for side in (-1, 1):
        leaf = [(side * x, y) for x, y in curve([(0, 30), (50, -34), (120, -46), (188, -14), (222, 50), (150, 44), (70, 48), (0, 30)], 6)]
        it.fill(leaf, green(1.3))
        it.fill([(x * .96 - 2, y * .84 - 3) for x, y in leaf], green(2.1))
        it.line([(side * x, y) for x, y in curve([(0, 28), (70, 0), (150, 6), (214, 44)], 6)], green(1.2), 4)
        for x, y in ((52, 5), (96, 0), (140, 4), (176, 18)):
            it.line([(side * x, y), (side * (x + 18), y - 28 + x * .05)], green(1.4), 2.4)
            it.line([(side * x, y), (side * (x + 26), y + 24)], green(1.4), 2.4)


def kings_eye(it):
    stone, ball, iris = ramp('fnear', 'bdark', .5), ramp('bmid'), ramp('bnear')
    upper, lower = [(-92, 14), (-56, -38), (0, -58), (56, -38), (92, 14)], [(92, 14), (52, 46), (0, 58), (-52, 46), (-92, 14)]
    it.fill(curve(upper, 6) + curve(lower, 6), stone(1.6))
    it.fill([(x * .87, y * .82 + 5) for x, y in curve(upper, 6) + curve(lower, 6)], ball(3))
    for radius, paint, step in ((45, stone, 1.6), (41, iris, 2), (31, iris, 3), (20, stone, 1)):
        it.fill(oval(0, 2, radius, radius, 36), paint(step))
    for angle in around(16):
        it.line([(23 * cos(angle), 2 + 23 * sin(angle)), (37 * cos(angle), 2 + 37 * sin(angle))], iris(1), 2.4)
    it.fill(oval(-13, -8, 6, 6), ball(4))
    it.fill(curve(upper, 6) + curve([(92, 14), (54, -16), (0, -30), (-54, -16), (-92, 14)], 6), stone(2.4))


def kings_crown(it):
    gold, jewel = ramp('brass', 'bfar', .42), ramp('gel', 'bmid', .4)
    for x, high in ((-252, 118), (-126, 100), (0, 140), (126, 100), (252, 118)):
        top = 70 - high
        it.fill([(x - 62, 96), (x - 50, 22), (x, top), (x + 50, 22), (x + 62, 96)], gold(2))
        it.fill([(x, top), (x + 50, 22), (x + 62, 96), (x, 96)], gold(1.6))
        it.fill(oval(x, top - 8, 12, 12), gold(1.4))
        it.fill(oval(x - 2, top - 10, 8, 8), gold(2.8))
        it.fill([(x, 4), (x + 13, 22), (x, 40), (x - 13, 22)], jewel(1.6))
        it.fill([(x, 4), (x - 13, 22), (x, 40)], jewel(2.8))
    it.fill(box(-314, 52, 628, 44), gold(1.2))
    for x in range(-294, 295, 42):
        it.fill([(x, 60), (x + 14, 74), (x, 88), (x - 14, 74)], gold(.8))


def kings_teeth(it):
    tooth = ramp('wallpale', 'fmid', .45)
    for side in (-1, 1):
        for k, (wide, high) in enumerate(((52, 66), (44, 58), (40, 60), (34, 48))):
            x = side * (98 + 41 * k)
            for top, long, foot in ((-78, high + 6, 1), (74, high * .62, -1)):
                shape = soft((-wide / 2 + 3, 0), (-wide / 2, long * .7), (-wide * .3, long), (wide * .3, long), (wide / 2, long * .7), (wide / 2 - 3, 0))
                shape = shifted([(a * .94, b * foot) for a, b in shape], x, top)
                it.fill(shape, tooth(1.2))
                it.fill([(x + (a - x) * .84 - 2, top + (b - top) * .93) for a, b in shape], tooth(2.1))


def tusks(it):
    ivory = ramp('cream', 'mnear', .3)
    for dx, dy, size, dull in ((44, -22, .86, .6), (0, 0, 1, 0)):
        points = [(dx + x * size, dy + y * size, half * size) for x, y, half in
                  ((236, -118, 29), (190, -8, 29), (92, 66, 25), (-34, 70, 20), (-136, 8, 13), (-176, -74, 2))]
        it.fill(tapered(*points), ivory(1 - dull * .3))
        it.fill(tapered(*((x - 2, y - 5, half * .74) for x, y, half in points)), ivory(2 - dull))
        it.fill(tapered(*((x - 3, y - 10, half * .3) for x, y, half in points)), ivory(2.8 - dull))
        for x, y, half in curve(points, 4)[2:12:2]:
            it.line([(x - half * .5, y - half * .9), (x + half * .1, y), (x + half * .2, y + half * .8)], ivory(1 - dull * .3), 2.4)


def mammoths_foot(it):
    fur, nail = ramp('leather', 'mnear', .66), ramp('cream', 'mnear', .25)
    it.fill(soft((-98, -110), (-98, 20), (-112, 70), (-104, 100), (104, 100), (112, 70), (98, 20), (98, -110)), fur(1.5))
    for row, y in enumerate(range(-112, 66, 25)):
        for k in range(-4, 5):
            x = k * 23 + row % 2 * 11
            if abs(x) < 92:
                it.fill(soft((x - 12, y), (x - 9, y + 24), (x + 2, y + 42), (x + 10, y + 22), (x + 12, y)), fur(1.8 + (k + row) % 3 * .18))
    for x in (-72, -24, 24, 72):
        it.fill(soft((x - 22, 100), (x - 19, 68), (x, 56), (x + 19, 68), (x + 22, 100)), nail(1))
        it.fill(soft((x - 17, 100), (x - 15, 72), (x - 1, 62), (x + 13, 72), (x + 15, 100)), nail(2))


def ribs(it):
    bone = ramp('cream', 'mnear', .35)
    for k in range(6):
        x, long = -160 + k * 64, 1 - .05 * abs(k - 2)
        rib = [(x + 34, -104, 12), (x - 8, -70, 11), (x - 26, 0, 10), (x - 12, 62 * long, 8), (x + 22, 104 * long, 4)]
        it.fill(tapered(*rib), bone(.9))
        it.fill(tapered(*((a - 2, b - 2, half * .62) for a, b, half in rib)), bone(2))
    for x in range(-176, 215, 32):
        it.fill(soft((x - 17, -112), (x - 12, -128), (x + 12, -128), (x + 17, -112), (x + 11, -94), (x - 11, -94)), bone(.9))
        it.fill(soft((x - 14, -113), (x - 10, -125), (x + 9, -125), (x + 13, -113), (x + 8, -98), (x - 9, -98)), bone(2.2))


def mill_wheel(it):
    wood = ramp('beam', 'vnear', .36)
    for angle in around(16):
        it.fill(turned([(-20, 0), (-26, -34), (26, -34), (20, 0)], angle, 206), wood(1.1))
        it.fill(turned([(-15, -3), (-20, -29), (16, -29), (14, -3)], angle, 206), wood(1.7))
    for angle in around(8):
        it.fill(turned(box(-11, -205, 22, 205), angle), wood(1.2))
        it.fill(turned(box(-8, -205, 13, 205), angle), wood(2))
    for outer, inner, step in ((216, 178, 1.1), (212, 182, 2.1), (126, 106, 1.1), (123, 109, 2)):
        it.fill(oval(0, 0, outer, outer, 64), wood(step), hole=oval(0, 0, inner, inner, 64))
    for angle in around(16, pi / 16):
        it.line(turned([(0, -181), (0, -213)], angle), wood(1.1), 3)
        it.fill(turned(oval(0, -197, 4, 4, 10), angle, 0), wood(.8))
    for radius, step in ((52, 1), (48, 2.2), (30, 1.2), (26, 2.6), (10, .8)):
        it.fill(oval(0, 0, radius, radius, 32), wood(step))


def pole(it, letter):
    paint = ramp('coat', 'platedeep', .68)
    it.fill(blunt(box(-72, -72, 144, 144), 14), paint(1.6))
    it.fill(blunt(box(-67, -67, 134, 134), 12), paint(2.1))
    for way in letter:
        it.line(way, tone('platedeep', 4, 'lfar', .45), 21)


def north_pole(it):
    pole(it, [[(-32, 46), (-32, -46), (32, 46), (32, -46)]])


def south_pole(it):
    pole(it, [curve([(36, -32), (12, -48), (-22, -44), (-34, -22), (-14, -4), (16, 6), (34, 24), (22, 45), (-12, 49), (-36, 34)], 5)])


def magnet(it):
    red, tip, glow = ramp('coat', 'lnear', .6), ramp('plate', 'lfar', .3), ramp('lsky')
    for k, deep in enumerate((22, 42, 64)):
        it.line([((49 + 7 * k) * cos(a), 88 + deep * sin(a)) for a in [pi * part / 24 for part in range(25)]], glow(3.4), 5 - k, .8)
    bow = lambda out: [(-out, 84), *((out * cos(a), -8 + out * sin(a)) for a in [pi + pi * k / 20 for k in range(21)]), (out, 84)]
    it.fill(bow(72) + bow(26)[::-1], red(1.2))
    it.fill(bow(68) + bow(34)[::-1], red(2))
    for x in (-72, 26):
        it.fill(box(x, 50, 46, 36), tip(1.6))
        it.fill(box(x + 4, 50, 36, 33), tip(2.9))


def organ_pipes(it):
    tin, case = ramp('brass', 'snear', .62), ramp('snear', 'marble', .55)
    it.fill(box(-168, -64, 336, 214), case(1))
    for k, long in enumerate((276, 248, 226, 210, 226, 248, 276)):
        x, top = k * 48 - 144, 150 - long
        it.fill([(x - 21, top), (x + 21, top), (x + 21, 112), (x + 7, 150), (x - 7, 150), (x - 21, 112)], tin(1.1))
        it.fill([(x - 19, top), (x + 11, top), (x + 11, 112), (x + 3, 150), (x - 5, 150), (x - 19, 112)], tin(2.1))
        it.fill(box(x - 13, top, 8, long - 40), tin(3.1))
        it.fill(oval(x, top, 21, 6), case(.4))
        it.fill([(x - 12, 98), (x, 62), (x + 12, 98)], tin(1.3))
        it.fill(box(x - 13, 98, 26, 8), case(.2))
    it.fill(box(-172, 2, 344, 12), case(.8))


def organ_keys(it):
    ivory, ebony = ramp('marble', 'cream', .45), ramp('marbdeep')
    it.fill(box(-112, -32, 224, 66), ebony(.4))
    for k in range(7):
        it.fill(box(-110 + 32 * k, -32, 28, 62), ivory(1.9))
        it.fill(box(-110 + 32 * k, 22, 28, 8), ivory(1.3))
    for k in (0, 1, 3, 4, 5):
        it.fill(box(-88 + 32 * k, -32, 16, 36), ebony(.2))


PICTURES = (sunflower, sunflower_seeds, sunflower_leaves, kings_eye, kings_crown, kings_teeth, tusks, mammoths_foot, ribs, mill_wheel,
            north_pole, south_pole, magnet, organ_pipes, organ_keys)

if __name__ == '__main__':
    for paint in PICTURES:
        if not sys.argv[1:] or paint.__name__ in sys.argv:
            painting = Painting(1)
            paint(painting)
            strip.save('landmarks', f'spr_{paint.__name__}', [painting.picture(-336, -272, 672, 544, DENSITY)], (336, 272),
                       speed=0, density=DENSITY, colours=64)
