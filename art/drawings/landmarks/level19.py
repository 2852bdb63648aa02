"""The clock's dial, its hand and its pendulum."""

from landmark import angles, ramp, render, rotated
from mural import box, oval

# The strokes of Roman numerals: the x at which each begins at the top, and at which it ends at the bottom.
NUMERALS = {'I': [(0, 0)], 'V': [(0, 10), (20, 10)], 'X': [(0, 20), (20, 0)]}


def numeral(text):
    strokes, right = [], 0
    for letter in text:
        strokes += [(right + top, right + bottom) for top, bottom in NUMERALS[letter]]
        right = max(max(stroke) for stroke in strokes) + 13
    middle = (right - 13) / 2
    return [(top - middle, bottom - middle) for top, bottom in strokes]


def clock_dial(it):
    face, brass, ink = ramp('cream', 'hfar', .45), ramp('brass', 'hfar', .45), ramp('loam', 'hfar', .25)
    for size, paint, step in ((236, brass, 1.2), (226, brass, 2), (206, face, 2)):
        it.fill(oval(0, 0, size, size, 72), paint(step))
    for text, angle in zip('XII I II III IV V VI VII VIII IX X XI'.split(), angles(12)):
        for top, bottom in numeral(text):
            stroke = [(top - 4, -190), (top + 4, -190), (bottom + 4, -150), (bottom - 4, -150)]
            it.fill(rotated(stroke, angle), ink(1.5))
    for angle in angles(60):
        it.fill(rotated(box(-1.5, -202, 3, 6), angle), ink(1.5))


def clock_hand(it):
    ink = ramp('indigo', 'hfar', .3)
    it.fill([(-11, 44), (-7, -120), (-20, -128), (0, -190), (20, -128), (7, -120), (11, 44)], ink(1.3))
    it.fill(oval(0, 0, 21, 21), ink(1.3))
    it.fill(oval(0, 0, 10, 10), ink(3))


def pendulum(it):
    brass = ramp('brass', 'hfar', .4)
    it.fill(box(-6, 0, 12, 200), brass(1.3))
    it.fill(oval(0, 234, 56, 56, 36), brass(1.2))
    it.fill(oval(-3, 231, 46, 46, 36), brass(2))
    it.fill(oval(-18, 212, 13, 16), brass(2.8))


if __name__ == '__main__':
    render(clock_dial, clock_hand, pendulum)
