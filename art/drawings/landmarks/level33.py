"""Banners with one stroke and with two, so that nobody mixes up the towers."""
from landmark import ramp, render
from mural import box


def tower_banner(it, cloth, strokes):
    paint, wood = ramp(cloth, 'fmid', .45), ramp('beam', 'fnear', .3)
    gold = ramp('cream', 'ffar', .4)
    it.fill([(-66, -118), (66, -118), (66, 108), (0, 70), (-66, 108)], paint(1.2))
    it.fill([(-57, -112), (57, -112), (57, 90), (0, 58), (-57, 90)], paint(2))
    it.fill(box(-78, -130, 156, 16), wood(1.3))
    for x in strokes:
        it.fill(box(x - 8, -76, 16, 92), gold(2.4))
    for y in (-90, 16):
        it.fill(box(strokes[0] - 22, y, strokes[-1] - strokes[0] + 44, 14), gold(2.4))


def first_tower(it):
    tower_banner(it, 'plum', [0])


def second_tower(it):
    tower_banner(it, 'gel', [-19, 19])


if __name__ == '__main__':
    render(first_tower, second_tower)
