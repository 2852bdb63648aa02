"""The cat that wears the bell, and the mouse that thought of it."""
from landmark import ramp, render, soft
from mural import oval
from outlines import curve

FUR, PALE, EYE = ramp('fur', 'snear', .5), ramp('cream', 'sfar', .3), ramp('venom', 'cream', .5)
STRAP, BELL, MOUSE = ramp('indigo', 'sfar', .25), ramp('brass', 'sfar', .35), ramp('furpale', 'snear', .3)


def round_bell(it, x, y, size):
    it.fill(oval(x, y, size, size), BELL(2))
    it.fill(oval(x - size * .3, y - size * .35, size * .35, size * .28), BELL(3.2))
    it.line([(x - size * .9, y), (x + size * .9, y)], BELL(1), size * .14)
    it.line([(x, y + size * .35), (x, y + size * .9)], BELL(.6), size * .18)
    it.fill(oval(x, y + size * .35, size * .16, size * .16), BELL(.6))


def belled_cat(it):
    it.fill(soft((-74, 78), (-54, 20), (54, 20), (74, 78)), FUR(1.7))
    for side in (-1, 1):
        it.fill([(side * 70, -20), (side * 66, -82), (side * 18, -56)], FUR(2))
        it.fill([(side * 60, -34), (side * 59, -66), (side * 34, -52)], PALE(1.4))
    it.fill(soft((-78, -10), (-56, -50), (0, -58), (56, -50), (78, -10), (48, 28), (0, 36), (-48, 28)), FUR(2.2))
    for x in (-32, 32):
        it.fill(oval(x, -16, 17, 15), EYE(2.9))
        it.fill(oval(x, -16, 4.5, 13), FUR(.2))
    it.fill(soft((-26, 10), (0, 2), (26, 10), (18, 26), (-18, 26)), PALE(2.2))
    it.fill(soft((-8, 3), (8, 3), (0, 11)), STRAP(1.4))
    for side in (-1, 1):
        for y in (6, 15):
            it.line([(side * 30, y + 2), (side * 84, y - 6 + (y > 9) * 10)], PALE(3), 3)
    it.line(curve([(-54, 32), (0, 46), (54, 32)], 6), STRAP(2), 13)
    round_bell(it, 0, 62, 22)


def clever_mouse(it):
    it.line(curve([(-40, 60), (-84, 70), (-96, 36), (-112, 40)], 6), MOUSE(1.4), 7)
    it.fill(soft((-48, 72), (-44, 14), (-10, -8), (22, 16), (28, 72)), MOUSE(2))
    it.fill(soft((-22, 68), (-16, 28), (6, 22), (16, 68)), PALE(2.3))
    for x in (-38, 14):
        it.fill(oval(x, -50, 26, 26), MOUSE(1.7))
        it.fill(oval(x, -48, 16, 17), PALE(1.5))
    it.fill(soft((-34, -22), (-10, -44), (22, -36), (54, -8), (20, 8), (-20, 6)), MOUSE(2.3))
    it.fill(oval(14, -20, 5, 6), MOUSE(.1))
    it.fill(oval(54, -9, 7, 6), MOUSE(.6))
    it.line([(12, 26), (66, 6)], MOUSE(2.2), 11)
    it.line([(66, 6), (72, 24)], STRAP(1.8), 5)
    round_bell(it, 74, 48, 25)


if __name__ == '__main__':
    render(belled_cat, clever_mouse)
