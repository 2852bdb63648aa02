"""The clock's dial, its hand and its pendulum."""

from landmark import angles, ramp, render, rotated
from mural import box, oval


def clock_dial(it):
    face, brass, ink = ramp('cream', 'hfar', .45), ramp('brass', 'hfar', .45), ramp('loam', 'hfar', .25)
    for size, paint, step in ((236, brass, 1.2), (226, brass, 2), (206, face, 2)):
        it.fill(oval(0, 0, size, size, 72), paint(step))
    for k, angle in enumerate(angles(12)):
        strokes = ((-14, 0, 14), (0,), (-8, 8))[k % 3]
        for x in strokes:
            it.fill(rotated(box(x - 4, -194, 8, 40), angle), ink(1.5))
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
