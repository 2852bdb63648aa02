"""Three, two, one, and the rocket."""
from math import cos, sin

from landmark import angles, ramp, render, soft
from mural import oval
from outlines import curve

SHELL, FIN, GLASS, FLAME = ramp('cream', 'lfar', .35), ramp('indigo', 'lfar', .35), ramp('lsky'), ramp('resin', 'lsky', .4)


def toy_rocket(it):
    it.fill(soft((-22, 40), (22, 40), (30, 66), (14, 62), (0, 92), (-14, 62), (-30, 66)), FLAME(3))
    it.fill(soft((-10, 40), (10, 40), (8, 58), (0, 70), (-8, 58)), FLAME(3.8))
    for side in (-1, 1):
        it.fill(soft((side * 30, 2), (side * 66, 30), (side * 70, 66), (side * 30, 44)), FIN(1.9))
    it.fill(soft((0, -92), (34, -46), (42, 0), (28, 46), (-28, 46), (-42, 0), (-34, -46)), SHELL(2.3))
    it.fill(soft((-6, -80), (-26, -44), (-32, 0), (-20, 40), (-10, 40), (-18, -10)), SHELL(3.2))
    it.fill(soft((0, -94), (27, -56), (0, -50), (-27, -56)), FIN(2.2))
    it.fill(oval(0, -14, 21, 21), FIN(1.9))
    it.fill(oval(0, -14, 14, 14), GLASS(3.6))
    it.fill(soft((-5, 20), (5, 20), (6, 66), (0, 74), (-6, 66)), FIN(1.6))


def count(it, way):
    star = lambda far: [(far * (1 if k % 2 else .82) * cos(a), far * (1 if k % 2 else .82) * sin(a)) for k, a in enumerate(angles(20, .13))]
    it.fill(star(54), FIN(2.2))
    it.fill(star(47), SHELL(2.8))
    it.line([(x * .62, y * .62) for x, y in way], FIN(1.5), 12)


def count_three(it):
    count(it, curve([(-24, -32), (0, -42), (22, -28), (18, -8), (-4, 0), (20, 8), (26, 28), (2, 42), (-26, 32)], 6))


def count_two(it):
    count(it, [*curve([(-24, -22), (-12, -40), (14, -40), (24, -20), (8, 8), (-26, 40)], 6), (28, 40)])


def count_one(it):
    count(it, [(-20, -20), (4, -42), (4, 42)])


if __name__ == '__main__':
    render(toy_rocket, count_three, count_two, count_one)
