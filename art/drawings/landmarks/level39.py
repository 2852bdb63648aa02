"""What belongs to a needle as tall as a mountain."""
from math import pi, sin

from landmark import ramp, render, soft
from mural import box


def yarn_spool(it):
    wood, yarn = ramp('beam', 'mstorm', .35), ramp('indigo', 'mfar', .45)
    it.fill(box(-62, -62, 124, 124), yarn(1.3))
    for y in range(-58, 62, 12):
        it.fill(soft((-74, y + 4), (-62, y - 3), (62, y - 9), (74, y - 2), (62, y + 5), (-62, y + 10)), yarn(2.2))
        it.line([(-62, y + 1), (60, y - 6)], yarn(3), 2.5)
    for top in (-92, 62):
        it.fill(soft((-88, top), (88, top), (92, top + 15), (88, top + 30), (-88, top + 30), (-92, top + 15)), wood(1.2))
        it.fill(soft((-84, top + 3), (80, top + 3), (80, top + 20), (-84, top + 20)), wood(2.3))


def yarn(it):
    paint = ramp('indigo', 'mfar', .45)
    way = [(26 * sin(k * pi / 9), -288 + 18 * k) for k in range(33)]
    it.line(way, paint(1.2), 25)
    it.line([(x - 1, y) for x, y in way], paint(2.1), 19)
    for x, y in way[1:-1]:
        it.line([(x - 8, y - 7), (x + 7, y + 4)], paint(2.9), 3.5)


if __name__ == '__main__':
    render(yarn_spool, yarn)
