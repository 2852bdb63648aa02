"""The villain doesn't walk up his stair. On its steps hang the lands that she has crossed."""
from math import cos, sin

from landmark import around, ramp, render, soft
from mural import blunt, box, oval

PLUSH, BRASS, WOOD = ramp('bat', 'sfar', .35), ramp('brass', 'snear', .4), ramp('leather', 'snear', .3)
SKY, LEAF, SNOW, STONE = ramp('bsky', 'sfar', .3), ramp('grass', 'sfar', .4), ramp('white', 'sfar', .25), ramp('mnear', 'sfar', .25)


def stair_lift(it):
    it.line([(-128, 84), (128, 20)], BRASS(1.5), 13)
    it.line([(-126, 80), (126, 17)], BRASS(2.8), 4)
    for x in (-100, 100):
        it.line([(x, 76 - x * .25 - 24), (x, 92)], BRASS(1.5), 9)
    it.fill(box(-16, 20, 32, 36), BRASS(1.9))
    it.fill(soft((-50, 12), (-58, -62), (-40, -82), (-20, -92), (0, -82), (20, -92), (36, -74), (30, 12)), PLUSH(1.7))
    it.fill(soft((-38, 4), (-44, -54), (-10, -70), (22, -56), (20, 4)), PLUSH(2.4))
    for x, y in ((-24, -46), (4, -46), (-10, -24)):
        it.fill(oval(x, y, 4, 4), PLUSH(1.1))
    it.fill(blunt(box(-54, 0, 108, 27), 9), PLUSH(2.1))
    it.line([(46, 4), (46, -24)], BRASS(1.7), 8)
    it.fill(oval(46, -30, 11, 10), BRASS(2.6))
    it.line([(50, 22), (56, 52), (84, 48)], BRASS(1.7), 9)


def framed(it, land):
    it.fill(blunt(box(-50, -50, 100, 100), 10), BRASS(1.4))
    it.fill(blunt(box(-46, -46, 92, 92), 9), BRASS(2.4))
    it.fill(box(-36, -36, 72, 72), SKY(2.4))
    land()


def framed_tree(it):
    framed(it, lambda: (it.fill(box(-36, 20, 72, 16), LEAF(1.7)), it.fill(box(-6, -4, 12, 30), WOOD(1.8)),
                        it.fill(soft((-28, 2), (-22, -24), (0, -32), (22, -24), (28, 2), (0, 8)), LEAF(2.3))))


def framed_peak(it):
    framed(it, lambda: (it.fill([(-36, 36), (-36, 14), (-18, -6), (-2, 12), (12, -30), (36, 8), (36, 36)], STONE(1.7)),
                        it.fill([(12, -30), (24, -10), (14, -4), (8, -12), (3, -6)], SNOW(3))))


def framed_castle(it):
    framed(it, lambda: (it.fill([(-26, 36), (-26, -18), (-18, -18), (-18, -10), (-10, -10), (-10, 6), (10, 6), (10, -10), (18, -10), (18, -18), (26, -18), (26, 36)], PLUSH(2)),
                        it.fill([(-28, -18), (-14, -34), (-6, -14)], PLUSH(1.3)), it.fill([(28, -18), (14, -34), (6, -14)], PLUSH(1.3)),
                        it.fill(soft((-8, 36), (-8, 20), (0, 14), (8, 20), (8, 36)), PLUSH(.8))))


def framed_cog(it):
    framed(it, lambda: it.fill([((30 if k % 4 < 2 else 22) * cos(a), (30 if k % 4 < 2 else 22) * sin(a)) for k, a in enumerate(around(32))], STONE(1.5), hole=oval(0, 0, 9, 9)))


if __name__ == '__main__':
    render(stair_lift, framed_tree, framed_peak, framed_castle, framed_cog)
