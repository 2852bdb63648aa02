"""The brush and the sock that a chimney sweep left behind."""
from math import cos, sin

from landmark import angles, ramp, render, soft
from mural import box, oval


def sweeps_brush(it):
    pole, bristle = ramp('beam', 'mnear', .3), ramp('ash', 'mnear', .45)
    it.fill(box(-8, 0, 16, 210), pole(1.1))
    it.fill(box(-5, 0, 7, 210), pole(2.1))
    for long, start, step in ((104, 0, 1.4), (92, .1, 2), (70, .05, 2.6)):
        for angle in angles(30, start):
            it.line([(20 * cos(angle), -96 + 20 * sin(angle)), (long * cos(angle), -96 + long * sin(angle))], bristle(step), 6)
    it.fill(oval(0, -96, 24, 24), pole(1.2))
    it.fill(oval(-3, -99, 15, 15), pole(2.5))


def drying_sock(it):
    wool, stripe = ramp('indigo', 'mnear', .4), ramp('cream', 'mnear', .4)
    it.line([(0, -132), (0, -100)], stripe(2), 5)
    leg = soft((-34, -100), (-32, 10), (-30, 60), (8, 84), (74, 82), (90, 52), (66, 34), (38, 24), (32, -100))
    it.fill(leg, wool(1.2))
    it.fill([(x * .9 - 1, y * .95 - 1) for x, y in leg], wool(2))
    for y in (-62, -30, 2):
        it.fill(box(-30, y, 59, 13), stripe(2))
    it.fill(box(-40, -104, 78, 22), stripe(2.6))


if __name__ == '__main__':
    render(sweeps_brush, drying_sock)
