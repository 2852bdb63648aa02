"""The willow's curtain, and what blooms on the pond."""
from math import sin

from landmark import ramp, render, soft
from mural import oval


def willow_curtain(it):
    leaf = ramp('lichen', 'ffar', .45)
    for k in range(13):
        x, long = -174 + 29 * k, 210 + 60 * sin(k * 2.1)
        way = [(x + 7 * sin(y / 44 + k), -150 + y) for y in range(0, int(long), 14)]
        it.line(way, leaf(1.2), 4)
        for i, (a, b) in enumerate(way[1:]):
            side = 1 if i % 2 else -1
            it.fill(soft((a, b - 4), (a + side * 15, b + 8), (a + side * 13, b + 25), (a, b + 12)), leaf(1.6 + (k + i) % 3 * .35))


def water_lily(it):
    petal, pad, heart = ramp('white', 'ffar', .4), ramp('lichen', 'fmid', .4), ramp('amber', 'ffar', .4)
    it.fill(soft((-120, 62), (0, 44), (120, 62), (0, 84)), pad(1.5))
    for angle, high, step in ((-1.15, 92, 1.4), (1.15, 92, 1.4), (-.72, 112, 1.8), (.72, 112, 1.8), (-.32, 124, 2.2), (.32, 124, 2.2), (0, 116, 2.8)):
        x, y = sin(angle) * high, 56 - high * (1.2 - abs(angle) * .42)
        it.fill(soft((0, 64), (x * .4 - 24, y * .4 + 36), (x, y), (x * .4 + 24, y * .4 + 36)), petal(step))
    it.fill(oval(0, 50, 15, 9), heart(2.2))


if __name__ == '__main__':
    render(willow_curtain, water_lily)
