"""Leaves and acorns of a very old oak."""
from math import pi

from landmark import ramp, render, rotated, soft


def leaf(it, x, y, angle, size, paint):
    edge = []
    for side in (-1, 1):
        half = [(side * wide, along) for wide, along in ((8, 0), (30, -18), (20, -34), (44, -56), (26, -74), (42, -98), (20, -110), (0, -136))]
        edge += half if side < 0 else half[::-1]
    at = lambda points: [(x + a * size, y + b * size) for a, b in rotated(points, angle)]
    it.fill(soft(*at(edge)), paint(1.4))
    it.fill(soft(*at([(a * .82, b * .94 - 4) for a, b in edge])), paint(2.1))
    it.line(at([(0, 22), (0, -116)]), paint(1.1), 6)
    for along in (-30, -62, -92):
        it.line(at([(-24, along - 16), (0, along), (24, along - 16)]), paint(1.1), 4)


def oak_leaves(it):
    green, cup, nut = ramp('grass', 'bmid', .5), ramp('beam', 'bmid', .35), ramp('bear', 'bfar', .45)
    it.line([(-40, -150), (-10, -96), (0, -40)], cup(1.4), 13)
    leaf(it, -6, -64, pi * .72, 1.1, green)
    leaf(it, -2, -50, -pi * .74, 1.05, green)
    leaf(it, 0, -40, pi, .95, green)
    for x, y in ((-54, -28), (58, -30)):
        it.line([(0, -52), (x * .7, y - 26), (x, y - 12)], cup(1.4), 6)
        it.fill(soft((x - 20, y), (x - 17, y + 34), (x, y + 54), (x + 17, y + 34), (x + 20, y)), nut(1.9))
        it.fill(soft((x - 25, y + 6), (x - 20, y - 14), (x, y - 20), (x + 20, y - 14), (x + 25, y + 6)), cup(1.8))


if __name__ == '__main__':
    render(oak_leaves)
