"""A stone spider as big as a house, with moss on its back. Two of its eyes watch anyone who comes near."""
from landmark import ramp, render, soft
from mural import oval
from outlines import curve


def stone_spider(it):
    stone, moss, eye = ramp('stone', 'fmid', .35), ramp('moss', 'fmid', .4), ramp('lichen', 'ffar', .3)
    for side in (-1, 1):
        for knee, high, foot in ((64, -56, 82), (90, -64, 114), (116, -52, 146), (138, -28, 178)):
            leg = [(side * 34, 6), (side * knee, high), (side * foot, 84)]
            it.line(leg, stone(1.2), 20)
            it.line([(x - 2, y - 2) for x, y in leg], stone(2), 12)
    it.fill(soft((-58, 12), (-50, -40), (0, -66), (50, -40), (58, 12), (34, 52), (-34, 52)), stone(1.2))
    it.fill(soft((-54, 6), (-47, -38), (-4, -61), (42, -38), (48, 8), (26, 42), (-34, 42)), stone(2.2))
    it.fill(soft((-46, -36), (-20, -56), (4, -64), (34, -50), (46, -32), (30, -36), (18, -26), (2, -38), (-14, -24), (-26, -36)), moss(2.4))
    it.line(curve([(34, -14), (40, 4), (30, 14), (36, 28)], 3), stone(1.1), 3)
    for x, y, size in ((-22, 2, 17), (22, 2, 17), (-44, -8, 7), (44, -8, 7), (-8, -20, 7), (8, -20, 7)):
        it.fill(oval(x, y, size + 3, size + 3), stone(.9))
        it.fill(oval(x, y, size, size), eye(3))
        it.fill(oval(x + size * .2, y + size * .2, size * .5, size * .6), stone(.2))
    for side in (-1, 1):
        it.fill(soft((side * 20, 30), (side * 22, 52), (side * 10, 68), (side * 6, 34)), stone(3))


def spider_eyes(it):
    rim, ball, iris = ramp('crock', 'fmid', .35), ramp('lichen', 'ffar', .4), ramp('crystal', 'fmid', .3)
    for x in (-96, 96):
        it.fill(oval(x, 0, 50, 50), rim(.8))
        it.fill(oval(x, 0, 42, 42), ball(2.6))
        it.fill(oval(x + 6, 10, 23, 25), iris(1.2))
        it.fill(oval(x + 6, 10, 11, 15), rim(0))
        it.fill(oval(x - 8, -10, 8, 8), ball(4))


if __name__ == '__main__':
    render(stone_spider, spider_eyes)
