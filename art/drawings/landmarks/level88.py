"""Biscuits that look like robots, and milk to go with them."""
from landmark import ramp, render, soft
from mural import blunt, box, oval
from outlines import curve

DOUGH, ICING, GLASS = ramp('bear', 'lfar', .25), ramp('white', 'lfar', .35), ramp('lsky', 'white', .3)


def biscuit_robots(it):
    for x, whole in ((-96, 1), (0, 0), (96, 1)):
        it.fill(soft((x - 34, 74), (x - 30, 22), (x - 46, 30), (x - 50, 4), (x - 26, -10), (x + 26, -10), (x + 50, 4), (x + 46, 30), (x + 30, 22),
                     (x + 34, 74), (x + 6, 74), (x, 50), (x - 6, 74)), DOUGH(2.3))
        if whole:
            it.line([(x, -50), (x, -70)], DOUGH(2.3), 8)
            it.fill(oval(x, -72, 8, 8), DOUGH(2.3))
            it.fill(blunt(box(x - 32, -56, 64, 52), 14), DOUGH(2.3))
            it.line([(x - 25, -49), (x + 25, -49), (x + 25, -12), (x - 25, -12), (x - 25, -49)], ICING(2), 4)
            it.fill(oval(x - 11, -35, 6, 6), ICING(2))
            it.fill(oval(x + 11, -35, 6, 6), ICING(2))
            it.line(curve([(x - 12, -23), (x, -18), (x + 12, -23)], 4), ICING(2), 4)
        else:                                                       # somebody was hungry
            it.fill([(x - 32, -6), (x - 32, -26), *curve([(x - 32, -26), (x - 20, -14), (x - 10, -28), (x + 2, -16), (x + 12, -30), (x + 24, -20), (x + 32, -36)], 5),
                     (x + 32, -6)], DOUGH(2.3))
        for y in (10, 28):
            it.fill(oval(x, y, 6, 6), ICING(2))
        for side in (-1, 1):
            it.line([(x + side * 12, 64), (x + side * 20, 59), (x + side * 27, 64)], ICING(2), 4)
            it.line([(x + side * 36, 4), (x + side * 42, 16)], ICING(2), 4)


def glass_of_milk(it):
    it.line([(14, 20), (34, -92), (58, -100)], DOUGH(3), 9)
    it.fill([(-50, -72), (50, -72), (38, 76), (-38, 76)], GLASS(3), .6)
    it.fill([(-45, -40), (45, -40), (36, 70), (-36, 70)], ICING(2.4))
    it.fill(oval(0, -40, 45, 8), ICING(3))
    it.line([(-36, -60), (-28, 58)], GLASS(4), 6, .8)


if __name__ == '__main__':
    render(biscuit_robots, glass_of_milk)
