"""A lifebuoy and the funnel from the ferry."""
from math import pi

from landmark import angles, ramp, render, rotated
from mural import box, oval


def lifebuoy(it):
    white, blue, rope = ramp('white', 'vfar', .4), ramp('indigo', 'vfar', .4), ramp('beam', 'vfar', .35)
    it.fill(oval(0, 0, 108, 108, 44), white(1), hole=oval(0, 0, 56, 56, 44))
    it.fill(oval(-2, -3, 99, 99, 44), white(1.8), hole=oval(-2, -3, 64, 64, 44))
    for angle in angles(4, pi / 4):
        it.fill(rotated([(-25, -55), (25, -55), (38, -104), (0, -110), (-38, -104)], angle), blue(1.7))
    it.line([(118 * x, 118 * y) for x, y in ((.71, -.71), (1, 0), (.71, .71), (0, 1), (-.71, .71), (-1, 0), (-.71, -.71), (0, -1), (.71, -.71))], rope(2.2), 6)


def ferry_funnel(it):
    paint, band, smoke = ramp('indigo', 'vfar', .4), ramp('white', 'vfar', .35), ramp('smoke', 'vfar', .4)
    for x, y, size in ((26, -150, 26), (64, -172, 34), (112, -182, 25)):
        it.fill(oval(x, y, size, size * .8), smoke(2.6), .8)
    it.fill([(-62, 150), (-52, -118), (52, -118), (62, 150)], paint(1.3))
    it.fill([(-54, 150), (-44, -112), (10, -112), (14, 150)], paint(2))
    for y in (-64, 0):
        it.fill([(-55, y), (55, y), (57, y + 36), (-57, y + 36)], band(1.8))
    it.fill(box(-60, -130, 120, 18), paint(.9))


if __name__ == '__main__':
    render(lifebuoy, ferry_funnel)
