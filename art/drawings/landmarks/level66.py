"""The wheel that once turned the mill."""
from math import pi

from landmark import angles, ramp, render, rotated
from mural import box, oval


def mill_wheel(it):
    wood = ramp('thatch', 'vfar', .4)
    for angle in angles(16):
        it.fill(rotated([(-20, 0), (-26, -34), (26, -34), (20, 0)], angle, 206), wood(1.1))
        it.fill(rotated([(-15, -3), (-20, -29), (16, -29), (14, -3)], angle, 206), wood(1.7))
    for angle in angles(8):
        it.fill(rotated(box(-11, -205, 22, 205), angle), wood(1.2))
        it.fill(rotated(box(-8, -205, 13, 205), angle), wood(2))
    for outer, inner, step in ((216, 178, 1.1), (212, 182, 2.1), (126, 106, 1.1), (123, 109, 2)):
        it.fill(oval(0, 0, outer, outer, 64), wood(step), hole=oval(0, 0, inner, inner, 64))
    for angle in angles(16, pi / 16):
        it.line(rotated([(0, -181), (0, -213)], angle), wood(1.1), 3)
        it.fill(rotated(oval(0, -197, 4, 4, 10), angle, 0), wood(.8))
    for radius, step in ((52, 1), (48, 2.2), (30, 1.2), (26, 2.6), (10, .8)):
        it.fill(oval(0, 0, radius, radius, 32), wood(step))


if __name__ == '__main__':
    render(mill_wheel)
