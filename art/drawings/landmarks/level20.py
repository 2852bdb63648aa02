"""The elder's face, and his walking stick."""
from landmark import ramp, render, soft, tapered
from mural import oval


def elders_face(it):
    bark, moss, glass = ramp('crock', 'fmid', .25), ramp('lichen', 'fmid', .35), ramp('brass', 'ffar', .5)
    for side in (-1, 1):
        x = side * 52
        it.fill(oval(x, -14, 32, 26), bark(3.4))
        it.fill(oval(x - 4, -8, 10, 11), bark(0))
        it.fill(oval(x, -14, 42, 38), glass(2), hole=oval(x, -14, 35, 31))
        it.fill(tapered((x - side * 34, -62, 3), (x, -74, 12), (x + side * 44, -52, 4)), moss(2.3))
    it.line([(-12, -20), (0, -27), (12, -20)], glass(2), 7)
    it.fill(soft((-13, -2), (0, -16), (13, -2), (17, 20), (-17, 20)), bark(2.4))
    for side in (-1, 1):
        it.fill(tapered((0, 30, 10), (side * 44, 38, 17), (side * 96, 26, 10), (side * 118, 4, 2)), moss(1.9))
        it.fill(tapered((0, 28, 5), (side * 42, 34, 8), (side * 90, 24, 5)), moss(2.8))


def walking_stick(it):
    wood = ramp('beam', 'ffar', .35)
    for colour, width, off in ((wood(1.1), 24, 0), (wood(2.3), 12, -3)):
        it.line([(44 + off, 140), (10 + off, -40), (0 + off, -96), (-28 + off, -128), (-64 + off, -112), (-66 + off, -80)], colour, width)


if __name__ == '__main__':
    render(elders_face, walking_stick)
