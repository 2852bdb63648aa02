"""The clover that the bees come for."""
from math import cos, sin

from landmark import angles, ramp, render, rotated, soft


def clover(it):
    bloom, leaf = ramp('plum', 'vfar', .5), ramp('grass', 'vfar', .45)
    it.line([(0, -20), (6, 60), (-2, 150)], leaf(1.5), 11)
    for angle, x, y in ((-.5, -52, 84), (.6, 56, 62)):
        it.line([(0, y + 40), (x, y)], leaf(1.5), 7)
        for turn in (-1.5, 0, 1.5):
            shape = rotated(soft((0, 0), (-25, -24), (-16, -50), (0, -42), (16, -50), (25, -24)), angle + turn)
            it.fill([(x + a, y + b) for a, b in shape], leaf(2.1))
            mark = rotated([(-12, -22), (0, -30), (12, -22)], angle + turn)
            it.line([(x + a, y + b) for a, b in mark], leaf(3), 4)
    for out, count, step in ((52, 15, 1.5), (36, 11, 2.1), (18, 7, 2.8)):
        for angle in angles(count, out * .1):
            x, y = out * cos(angle), -48 + out * .95 * sin(angle)
            it.fill(soft((x - 9, y + 8), (x - 6, y - 14), (x, y - 22), (x + 6, y - 14), (x + 9, y + 8)), bloom(step))


if __name__ == '__main__':
    render(clover)
