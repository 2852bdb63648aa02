"""The millstone that the wheel turns."""

from landmark import angles, ramp, render, rotated
from mural import box, oval


def millstone(it):
    stone = ramp('stone', 'ffar', .4)
    it.fill(oval(10, 4, 132, 132, 44), stone(.9))
    it.fill(oval(0, 0, 132, 132, 44), stone(1.5))
    it.fill(oval(-2, -2, 120, 120, 44), stone(2.2))
    for angle in angles(8):
        it.line(rotated([(0, -30), (14, -112)], angle), stone(1.3), 7)
        for out in (62, 88):
            it.line(rotated([(out * .13, -out), (out * .13 + 34, -out - 12)], angle), stone(1.4), 5)
    it.fill(oval(0, 0, 27, 27), stone(1))
    it.fill(box(-15, -15, 30, 30), stone(0))


if __name__ == '__main__':
    render(millstone)
