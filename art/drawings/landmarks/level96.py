"""The hamster that drives the reactor."""
from math import cos, sin

from landmark import angles, ramp, render, soft
from mural import oval
from outlines import curve

WIRE, FUR, BELLY, SEED = ramp('steel', 'xfar', .35), ramp('bear', 'lfar', .35), ramp('cream', 'lfar', .35), ramp('indigo', 'lfar', .4)


def hamster_wheel(it):
    it.fill(oval(0, 0, 78, 78, 48), WIRE(3.2), hole=oval(0, 0, 62, 62, 48))
    for a in angles(24):
        it.line([(60 * cos(a), 60 * sin(a)), (80 * cos(a), 80 * sin(a))], WIRE(1.4), 7)
    for a in angles(5):
        it.line([(0, 0), (64 * cos(a), 64 * sin(a))], WIRE(2.7), 8)
    it.fill(oval(0, 0, 13, 13), WIRE(1.4))


def hamster(it):
    for x, y in ((-34, 40), (-16, 46), (24, 46), (40, 36)):
        it.fill(oval(x, y, 13, 7), BELLY(1.7))
    it.fill(soft((-62, 8), (-44, -30), (0, -40), (34, -36), (60, -8), (54, 24), (20, 42), (-34, 38)), FUR(2.2))
    it.fill(soft((-30, 34), (0, 16), (44, 12), (52, 24), (20, 41)), BELLY(2.6))
    for x in (14, 36):
        it.fill(oval(x, -38, 11, 12), FUR(1.7))
        it.fill(oval(x, -36, 6, 7), BELLY(2.2))
    it.fill(oval(42, 6, 17, 14), BELLY(2.6))
    it.fill(oval(36, -12, 6, 7), FUR(.2))
    it.fill(oval(61, -6, 5, 4), FUR(.8))
    it.line([(52, 4), (76, 0)], BELLY(3.2), 2)
    it.line([(52, 8), (76, 12)], BELLY(3.2), 2)


def hamsters_dinner(it):
    for x, y, lean in ((-62, 40, -.5), (-8, 44, .3), (56, 42, .9), (-34, -6, .8), (28, -4, -.3), (0, -48, .5)):
        at = lambda points: [(x + a * cos(lean) - b * sin(lean), y + a * sin(lean) + b * cos(lean)) for a, b in points]
        it.fill(at(soft((0, -38), (18, 0), (14, 24), (0, 32), (-14, 24), (-18, 0))), SEED(1.7))
        for k in (-8, 0, 8):
            it.line(at(curve([(k * .2, -28), (k, 0), (k * .7, 24)], 4)), BELLY(2.7), 4)


if __name__ == '__main__':
    render(hamster_wheel, hamster, hamsters_dinner)
