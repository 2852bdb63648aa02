"""The wave's inside, and what somebody left who wanted to ride it."""
from math import cos, pi, sin

from landmark import ramp, render, soft, tapered
from mural import oval


def wave_curl(it):
    water = ramp('ice', 'mfar', .5)
    for start, wide, step in ((0, 20, 1.4), (.5, 13, 2.4), (1, 8, 3)):
        it.fill(tapered(*((168 * (1 - k / 22) * cos(start + k * pi / 7), 136 * (1 - k / 22) * sin(start + k * pi / 7), wide * min(1, k / 4) * (1 - k / 26))
                          for k in range(20))), water(step))
    for x, y, size in ((-150, -98, 13), (-120, -128, 8), (-178, -66, 7), (150, 104, 10)):
        it.fill(oval(x, y, size, size), water(2.8))


def surfboard(it):
    paint, stripe = ramp('gel', 'mfar', .45), ramp('cream', 'mfar', .35)
    board = lambda part: soft((0, -120), (34 * part, -60), (38 * part, 30), (26 * part, 116), (-26 * part, 116), (-38 * part, 30), (-34 * part, -60))
    it.fill(board(1), paint(1.2))
    it.fill([(x * .86 - 1, y * .95) for x, y in board(1)], paint(2.4))
    it.fill([(x, y * .95) for x, y in board(.3)], stripe(2.6))
    for y in (20, 42):
        it.line([(-30, y + 8), (0, y), (30, y + 8)], stripe(2.4), 9)


if __name__ == '__main__':
    render(wave_curl, surfboard)
