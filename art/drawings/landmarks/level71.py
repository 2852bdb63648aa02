"""The drawbridge's chain, and the knocker for visitors."""
from math import cos, pi, sin

from landmark import ramp, render, rotated, soft
from mural import oval


def bridge_chain(it):
    iron = ramp('steel', 'vfar', .45)
    for k in range(8):
        x, y = -196 + 56 * k, 92 - 27 * k
        link = rotated(oval(0, 0, 36, 19 if k % 2 else 9, 24), -.45)
        hole = rotated(oval(0, 0, 23, 8 if k % 2 else 1, 24), -.45)
        it.fill([(x + a, y + b) for a, b in link], iron(1.2 if k % 2 else 1.8), hole=[(x + a, y + b) for a, b in hole])


def lion_knocker(it):
    brass, mane = ramp('brass', 'kfar', .5), ramp('bear', 'kfar', .5)
    for k in range(12):
        angle = 2 * pi * k / 12
        it.fill(oval(66 * cos(angle), -36 + 62 * sin(angle), 24, 24), mane(1.7))
    it.fill(soft((-58, -60), (0, -86), (58, -60), (60, -8), (34, 30), (-34, 30), (-60, -8)), brass(1.9))
    for side in (-1, 1):
        it.fill(oval(side * 26, -42, 9, 10), brass(.3))
        it.line([(side * 42, -60), (side * 14, -56)], brass(.8), 7)
    it.fill(soft((-16, -22), (16, -22), (0, 2)), brass(.6))
    it.fill(oval(0, 56, 58, 56), brass(1.1), hole=oval(0, 56, 41, 39))
    it.fill(oval(-2, 54, 53, 51), brass(2.3), hole=oval(0, 56, 45, 43))
    it.fill(soft((-32, 4), (0, 16), (32, 4), (24, 26), (-24, 26)), brass(2.4))


if __name__ == '__main__':
    render(bridge_chain, lion_knocker)
