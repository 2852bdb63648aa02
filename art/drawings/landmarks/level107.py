"""On these scales, an elephant weighs less than a feather."""
from landmark import ramp, render, soft, tapered
from mural import blunt, box, oval
from outlines import curve

BRASS, HIDE, PLUME, DARK = ramp('brass', 'snear', .4), ramp('fur', 'sfar', .35), ramp('ice', 'sfar', .3), ramp('marble', 'snear', .3)


def elephant(it, x, y):
    for leg in (-34, -16, 10, 26):
        it.fill(box(x + leg, y - 26, 14, 26), HIDE(1.8))
    it.fill(soft((x - 40, y - 20), (x - 40, y - 50), (x - 8, y - 62), (x + 30, y - 54), (x + 42, y - 20)), HIDE(2.2))
    it.fill(oval(x - 42, y - 50, 22, 21), HIDE(2.3))
    it.fill(tapered((x - 58, y - 44, 9), (x - 74, y - 26, 7), (x - 80, y - 40, 5), (x - 76, y - 50, 4)), HIDE(2.3))
    it.fill(soft((x - 40, y - 66), (x - 18, y - 68), (x - 16, y - 40), (x - 32, y - 34)), HIDE(1.6))
    it.fill(oval(x - 50, y - 54, 3, 4), DARK(.4))
    it.line(curve([(x + 40, y - 44), (x + 50, y - 34), (x + 48, y - 24)], 4), HIDE(1.8), 4)


def feather(it, x, y):
    it.fill(soft((x - 44, y), (x - 26, y - 20), (x + 16, y - 30), (x + 44, y - 28), (x + 30, y - 12), (x - 4, y - 2)), PLUME(1.8))
    it.line(curve([(x - 52, y + 1), (x - 10, y - 11), (x + 38, y - 26)], 5), PLUME(3.4), 4)


def unfair_scales(it):
    it.fill([(-8, -72), (8, -72), (12, 66), (-12, 66)], BRASS(1.8))
    it.fill(blunt(box(-46, 62, 92, 16), 6), BRASS(1.5))
    it.line([(-98, -76), (98, -52)], BRASS(2.1), 11)
    it.fill(oval(0, -64, 14, 14), BRASS(2.8))
    for x, top, pan in ((-98, -76, 20), (98, -52, 56)):
        for side in (-46, 46):
            it.line([(x, top), (x + side, pan)], BRASS(1.4), 4)
        it.fill([(x - 54, pan), (x + 54, pan), (x + 34, pan + 15), (x - 34, pan + 15)], BRASS(1.9))
    elephant(it, -92, 20)
    feather(it, 98, 54)


def brass_weights(it):
    for x, size in ((-62, 1.1), (14, .82), (70, .6)):
        it.fill(oval(x, 76 - 104 * size, 17 * size, 16 * size), BRASS(2.3))
        it.fill(box(x - 8 * size, 76 - 94 * size, 16 * size, 16 * size), BRASS(1.5))
        it.fill(soft((x - 38 * size, 76), (x - 40 * size, 76 - 66 * size), (x - 20 * size, 76 - 82 * size), (x + 20 * size, 76 - 82 * size),
                     (x + 40 * size, 76 - 66 * size), (x + 38 * size, 76)), BRASS(1.9))
        it.fill(soft((x - 30 * size, 70), (x - 31 * size, 76 - 60 * size), (x - 18 * size, 76 - 72 * size), (x - 18 * size, 70)), BRASS(2.9))
    it.line([(-68, 16), (-56, 6), (-56, 52)], DARK(1.6), 9)


if __name__ == '__main__':
    render(unfair_scales, brass_weights)
