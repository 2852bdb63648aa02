"""A hammer, the nail it missed, and what it hit instead."""
from landmark import ramp, render, soft, tapered
from mural import blunt, box

IRON, WOOD, SKIN, LINEN = ramp('steel', 'xfar', .35), ramp('leather', 'lfar', .4), ramp('skin', 'lfar', .4), ramp('white', 'lfar', .35)


def great_hammer(it):
    it.fill([(-2, -40), (24, -40), (31, 64), (-9, 64)], WOOD(2))
    it.fill([(2, -40), (10, -40), (7, 64), (-4, 64)], WOOD(2.7))
    it.fill(tapered((20, -46, 18), (62, -44, 14), (98, -16, 4)), IRON(1.8))
    it.fill(box(-44, -62, 78, 34), IRON(2.2))
    it.fill(blunt(box(-88, -70, 46, 52), 8), IRON(1.7))
    it.fill(blunt(box(-88, -70, 39, 45), 8), IRON(2.6))
    it.fill(box(-40, -58, 66, 9), IRON(3))


def bent_nail(it):
    for step, off, wide in ((1.6, 0, 17), (3, -4, 5)):
        it.line([(-30 + off, 54), (-26 + off, 0), (32 + off, -32 + off)], IRON(step), wide)
    it.line([(21, -57), (47, -9)], IRON(2.2), 13)
    for x, y in ((-58, -8), (-46, -34), (-14, -50)):
        it.line([(x, y), (x * 1.25 - 4, y * 1.25)], LINEN(2.4), 6)


def sore_thumb(it):
    it.fill(soft((-58, 84), (-46, 10), (-50, -40), (-30, -78), (14, -78), (38, -40), (36, 10), (48, 84)), SKIN(2))
    it.fill(soft((-30, -70), (8, -70), (20, -44), (8, -22), (-28, -22), (-38, -46)), SKIN(3))
    it.fill(soft((-54, -26), (42, -34), (44, 14), (-54, 22)), LINEN(1.9))
    for y in (-14, 2):
        it.line([(-50, y + 6), (40, y - 4)], LINEN(1.1), 4)
    it.fill(soft((36, -18), (72, -40), (76, -22), (44, -8)), LINEN(1.7))
    it.fill(soft((36, -12), (74, 2), (64, 16), (40, 0)), LINEN(1.5))


if __name__ == '__main__':
    render(great_hammer, bent_nail, sore_thumb)
