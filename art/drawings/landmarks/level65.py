"""Smaller bells, for smaller occasions."""
from landmark import ramp, render, soft
from mural import box, oval


def chimes(it):
    bronze, wood = ramp('brass', 'wallpale', .5), ramp('beam', 'wallpale', .35)
    it.fill(box(-134, -100, 268, 18), wood(1.5))
    for x, size in ((-84, 1.15), (8, .9), (84, .7)):
        at = lambda *points: soft(*((x + a * size, -74 + b * size) for a, b in points))
        it.line([(x, -84), (x, -70)], wood(1.2), 9)
        it.fill(oval(x, -74 + 104 * size, 13 * size, 13 * size), bronze(.9))
        it.fill(at((-20, 0), (20, 0), (34, 36), (38, 78), (54, 98), (-54, 98), (-38, 78), (-34, 36)), bronze(1.3))
        it.fill(at((-14, 6), (6, 6), (14, 36), (16, 76), (20, 90), (-42, 90), (-29, 76), (-26, 36)), bronze(2.2))


if __name__ == '__main__':
    render(chimes)
