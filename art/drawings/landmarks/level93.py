"""A mousetrap: the cheese, the trap, and what is left of the cheese."""
from landmark import ramp, render, soft
from mural import oval
from outlines import curve

CHEESE, WOOD, WIRE = ramp('straw', 'lsky', .2), ramp('leather', 'lfar', .4), ramp('steel', 'xfar', .35)


def bait_cheese(it):
    it.fill([(-100, 4), (84, -70), (96, -2)], CHEESE(3.2))
    it.fill([(-100, 4), (96, -2), (96, 72), (-100, 72)], CHEESE(2.4))
    for x, y, wide in ((-58, 42, 17), (-8, 22, 12), (34, 48, 20), (74, 14, 11), (-26, 62, 8), (40, -30, 12), (-4, -18, 7)):
        it.fill(oval(x, y, wide, wide * .85), CHEESE(1.5))
        it.fill(oval(x + 3, y + 3, wide * .75, wide * .62), CHEESE(1.9))


def mousetrap(it):
    it.fill([(-128, 42), (104, 42), (124, 70), (-128, 70)], WOOD(1.5))
    it.fill([(-128, 42), (104, 42), (113, 55), (-128, 55)], WOOD(2.4))
    it.line([(16, 46), (-4, -56), (76, -62), (92, 44)], WIRE(2.2), 10)
    for x in range(16, 90, 13):                                      # its spring
        it.line(curve([(x, 50), (x + 4, 26), (x + 12, 32), (x + 8, 52)], 4), WIRE(2.9), 6)
    it.fill([(-118, 0), (-18, -42), (-10, -4)], CHEESE(3.2))
    it.fill([(-118, 0), (-10, -4), (-10, 44), (-118, 44)], CHEESE(2.4))
    for x, y, wide in ((-92, 24, 10), (-56, 14, 8), (-34, 30, 11), (-44, -18, 7)):
        it.fill(oval(x, y, wide, wide * .85), CHEESE(1.6))


def cheese_rind(it):
    bite = curve([(96, -30), (70, -6), (78, 20), (44, 18), (30, 44), (0, 34), (-18, 56), (-48, 46), (-64, 62)], 6)
    it.fill([(96, 72), *bite, (-100, 56), (-100, 72)], CHEESE(2.4))
    it.fill(oval(64, 46, 13, 11), CHEESE(1.5))
    for x, y in ((-40, 22), (-6, 4), (30, -12), (-80, 34)):
        it.fill(soft((x - 8, y), (x, y - 7), (x + 8, y + 1), (x, y + 7)), CHEESE(2.7))


if __name__ == '__main__':
    render(bait_cheese, mousetrap, cheese_rind)
