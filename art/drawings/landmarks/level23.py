"""The face of the stone king."""
from math import cos, sin

from landmark import angles, ramp, render, soft
from mural import box, oval, shifted
from outlines import curve


def kings_eye(it):
    stone, ball, iris = ramp('fnear', 'bdark', .5), ramp('bmid'), ramp('bnear')
    upper, lower = [(-92, 14), (-56, -38), (0, -58), (56, -38), (92, 14)], [(92, 14), (52, 46), (0, 58), (-52, 46), (-92, 14)]
    it.fill(curve(upper, 6) + curve(lower, 6), stone(1.6))
    it.fill([(x * .87, y * .82 + 5) for x, y in curve(upper, 6) + curve(lower, 6)], ball(3))
    for radius, paint, step in ((45, stone, 1.6), (41, iris, 2), (31, iris, 3), (20, stone, 1)):
        it.fill(oval(0, 2, radius, radius, 36), paint(step))
    for angle in angles(16):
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


if __name__ == '__main__':
    render(kings_eye, kings_crown, kings_teeth)
