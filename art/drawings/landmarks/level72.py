"""Pillars, and the cat who thinks that the broken one is hers."""
from landmark import ramp, render, soft, tapered
from mural import box, oval

STONE, COAT = ramp('flag', 'kfar', .4), ramp('plum', 'knear', .3)


def pillar(it, x, top):
    it.fill(box(x - 27, top + 10, 54, 110 - top), STONE(1.2))
    for k in range(3):
        it.fill(box(x - 23 + 16 * k, top + 10, 12, 110 - top), STONE(2))
    it.fill(box(x - 42, 68, 84, 50), STONE(1.6))
    if top < -100:
        return
    it.fill(box(x - 40, top, 80, 15), STONE(1.9))
    for side in (-1, 1):
        it.fill(oval(x + side * 34, top + 18, 14, 14), STONE(1.3))
        it.fill(oval(x + side * 34, top + 18, 7, 7), STONE(2.3))


def pillars_and_cat(it):
    pillar(it, -108, -130)
    pillar(it, 108, -130)
    pillar(it, 0, 22)
    it.fill(tapered((24, 18, 8), (48, 28, 8), (52, 58, 7), (42, 74, 5)), COAT(2))
    it.fill(soft((-26, 24), (-28, -8), (-6, -24), (26, -12), (34, 24)), COAT(2))
    it.fill(oval(-18, -26, 23, 19), COAT(2.2))
    for x in (-31, -6):
        it.fill([(x - 8, -34), (x, -58), (x + 8, -36)], COAT(2.2))
        it.line([(x + 1, -28), (x + 9, -26)], COAT(3.4), 3.5)


if __name__ == '__main__':
    render(pillars_and_cat)
