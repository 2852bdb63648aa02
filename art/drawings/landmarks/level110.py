"""The villain doesn't climb his own stair. Anyone who does can read how much of it is left."""
from landmark import ramp, render, soft
from mural import blunt, box, oval

PLUSH, BRASS, CARD = ramp('bat', 'sfar', .35), ramp('brass', 'snear', .4), ramp('cream', 'sfar', .35)
DIGITS = {1: [[(5, 10), (13, 0), (13, 44)]],
          2: [[(3, 8), (12, 0), (22, 8), (19, 20), (3, 44), (23, 44)]],
          3: [[(3, 3), (21, 2), (11, 17), (22, 27), (18, 41), (3, 43)]],
          4: [[(16, 44), (16, 0), (1, 30), (24, 30)]],
          5: [[(21, 0), (5, 0), (4, 19), (18, 18), (22, 30), (16, 42), (2, 44)]]}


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


def steps_left(it, count):
    """A board on the wall: a man climbing, and a number."""
    it.fill(blunt(box(-66, -50, 132, 100), 10), BRASS(1.4))
    it.fill(blunt(box(-60, -44, 120, 88), 9), CARD(2.4))
    it.fill([(-52, 38), (-52, 26), (-34, 26), (-34, 12), (-16, 12), (-16, -2), (4, -2), (4, 38)], PLUSH(2))
    it.fill(oval(-24, -31, 8, 8), PLUSH(1.3))
    for limb in ([(-26, -18), (-30, 0)], [(-30, 0), (-42, 8), (-44, 22)], [(-30, 0), (-20, 0), (-22, 9)], [(-26, -16), (-12, -8)], [(-26, -16), (-40, -8)]):
        it.line(limb, PLUSH(1.3), 7)
    for way in DIGITS[count]:
        it.line([(16 + x * 1.35, -30 + y * 1.35) for x, y in way], PLUSH(1.3), 10)


def five_steps_left(it):
    steps_left(it, 5)


def four_steps_left(it):
    steps_left(it, 4)


def three_steps_left(it):
    steps_left(it, 3)


def two_steps_left(it):
    steps_left(it, 2)


def one_step_left(it):
    steps_left(it, 1)


if __name__ == '__main__':
    render(stair_lift, five_steps_left, four_steps_left, three_steps_left, two_steps_left, one_step_left)
