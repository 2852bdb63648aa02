"""The mill's sails."""
from math import pi

from landmark import angles, ramp, render, rotated
from mural import box, oval


def mill_sails(it):
    wood, cloth = ramp('beam', 'bmid', .4), ramp('cream', 'bfar', .4)
    for k, angle in enumerate(angles(4, pi / 8)):
        it.fill(rotated(box(6, -296, 70, 226), angle), cloth(2.1 if k % 2 else 1.7))
        for y in range(-296, -60, 32):
            it.line(rotated([(2, y), (80, y)], angle), wood(1.5), 5)
        for x in (42, 78):
            it.line(rotated([(x, -296), (x, -70)], angle), wood(1.5), 5)
        it.fill(rotated(box(-8, -304, 16, 300), angle), wood(1.2))
        it.fill(rotated(box(-5, -304, 6, 300), angle), wood(2.3))
    it.fill(oval(0, 0, 25, 25), wood(1.1))
    it.fill(oval(-2, -2, 16, 16), wood(2.5))


if __name__ == '__main__':
    render(mill_sails)
