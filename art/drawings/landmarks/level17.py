"""Petals, seeds and leaves."""
from math import cos, sin

from landmark import angles, ramp, render, rotated, soft
from mural import oval, shifted
from outlines import curve


def sunflower_seeds(it):
    seed = ramp('hnear')
    it.fill(oval(0, 0, 142, 142, 48), seed(1.2))
    for k in range(1, 210):
        angle, out = k * 2.39996, 9.6 * k**.5
        it.fill(shifted(oval(0, 0, 5.5, 5.5, 8), out * cos(angle), out * sin(angle)), seed(2.2 if k % 3 else 3))


def sunflower(it):
    petal = ramp('straw', 'hsky', .35)
    for count, start, long, steps in ((15, .2, 248, (1.3, 1.6)), (15, 0, 226, (2.1, 2.5))):
        for k, angle in enumerate(angles(count, start)):
            high = long * (1 - .07 * (k % 3))
            shape = soft((-20, -110), (-33, -high * .68), (-9, -high * .95), (0, -high), (9, -high * .95), (33, -high * .68), (20, -110))
            it.fill(rotated(shape, angle), petal(steps[0]))
            it.fill(rotated([(x * .82 - 4, y) for x, y in shape], angle), petal(steps[1]))
            it.line(rotated([(0, -120), (0, -high * .86)], angle), petal(steps[0]), 3)
    sunflower_seeds(it)


def sunflower_leaves(it):
    green = ramp('moss', 'hmid', .4)
    for side in (-1, 1):
        leaf = [(side * x, y) for x, y in curve([(0, 30), (50, -34), (120, -46), (188, -14), (222, 50), (150, 44), (70, 48), (0, 30)], 6)]
        it.fill(leaf, green(1.3))
        it.fill([(x * .96 - 2, y * .84 - 3) for x, y in leaf], green(2.1))
        it.line([(side * x, y) for x, y in curve([(0, 28), (70, 0), (150, 6), (214, 44)], 6)], green(1.2), 4)
        for x, y in ((52, 5), (96, 0), (140, 4), (176, 18)):
            it.line([(side * x, y), (side * (x + 18), y - 28 + x * .05)], green(1.4), 2.4)
            it.line([(side * x, y), (side * (x + 26), y + 24)], green(1.4), 2.4)


if __name__ == '__main__':
    render(sunflower_seeds, sunflower, sunflower_leaves)
