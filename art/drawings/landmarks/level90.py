"""An alarm clock, and a robot that doesn't hear it."""
from math import cos, sin

from landmark import angles, ramp, render, soft
from mural import blunt, box, oval
from outlines import curve

BRASS, FACE, INK = ramp('brass', 'cream', .4), ramp('cream', 'lfar', .35), ramp('indigo', 'lfar', .3)
TIN, CLOTH, LINEN = ramp('plate', 'lfar', .4), ramp('bat', 'lfar', .4), ramp('white', 'lfar', .35)


def alarm_clock(it):
    for side in (-1, 1):
        it.line([(side * 30, 50), (side * 48, 78)], BRASS(1.2), 13)
        it.fill([(side * 40 + 34 * cos(a + side * .55), -58 + 26 * sin(a + side * .55)) for a in [3.14 + 3.14 * k / 12 for k in range(13)]], BRASS(1.8))
    it.line([(0, -60), (0, -78)], BRASS(1.1), 7)
    it.fill(oval(0, -80, 11, 8), BRASS(1.4))
    it.fill(oval(0, 6, 68, 68), BRASS(1.5))
    it.fill(oval(0, 6, 55, 55), FACE(2.8))
    for k, a in enumerate(angles(12)):
        near = 40 if k % 3 else 36
        it.line([(near * cos(a), 6 + near * sin(a)), (47 * cos(a), 6 + 47 * sin(a))], INK(1.6), 4 if k % 3 else 7)
    it.line([(-22, -16), (0, 6), (6, -28)], INK(1.2), 7)
    for side in (-1, 1):
        for far in (90, 106):
            it.line(curve([(side * (far - 8), -58), (side * far, -36), (side * (far - 4), -12)], 5), LINEN(2.2), 6)


def sleeping_robot(it):
    it.fill(blunt(box(-104, 10, 16, 66), 4), INK(1.6))
    it.fill(soft((-86, 24), (-80, -4), (-30, -4), (-22, 26)), LINEN(2.3))
    it.fill(blunt(box(-76, -36, 56, 48), 12), TIN(2.5))
    it.fill(soft((-80, -32), (-48, -62), (0, -58), (22, -36), (-16, -36)), CLOTH(2.2))
    it.fill(oval(24, -32, 11, 11), LINEN(2.4))
    for x in (-62, -38):
        it.line(curve([(x - 8, -16), (x, -11), (x + 8, -16)], 4), INK(.8), 4)
    it.fill(soft((-28, 18), (10, -8), (70, 0), (104, 22), (104, 76), (-86, 76), (-86, 30)), CLOTH(1.8))
    for x in (-50, -14, 22, 58):
        it.line([(x, 32), (x + 10, 70)], CLOTH(2.7), 8)
    for x, y, size in ((40, -34, 8), (64, -48, 11), (98, -62, 15)):
        it.line([(x - size, y - size), (x + size, y - size), (x - size, y + size), (x + size, y + size)], LINEN(2.7), size * .5)


if __name__ == '__main__':
    render(alarm_clock, sleeping_robot)
