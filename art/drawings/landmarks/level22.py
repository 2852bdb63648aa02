"""A tombstone with a skull and crossbones."""
from landmark import ramp, render, soft
from mural import box, oval


def tombstone(it):
    stone, moss = ramp('stone', 'fmid', .45), ramp('lichen', 'fmid', .4)
    it.fill(soft((-78, 118), (-80, -30), (-62, -88), (0, -112), (62, -88), (80, -30), (78, 118)), stone(1.2))
    it.fill(soft((-68, 110), (-70, -28), (-54, -80), (0, -102), (34, -90), (56, -30), (54, 110)), stone(2))
    skull = stone(3.2)
    it.fill(soft((-30, -34), (-24, -64), (0, -72), (24, -64), (30, -34), (18, -18), (-18, -18)), skull)
    it.fill(box(-14, -22, 28, 17), skull)
    for x in (-12, 12):
        it.fill(oval(x, -40, 8, 9), stone(.8))
    for side in (-1, 1):
        it.line([(side * -40, 2), (side * 40, 26)], skull, 9)
    for y, wide in ((50, 36), (68, 44), (86, 26)):
        it.line([(-wide, y), (wide, y)], stone(1), 6)
    it.fill(soft((-96, 118), (-84, 96), (-52, 104), (-20, 112), (30, 108), (66, 96), (98, 118)), moss(1.7))


if __name__ == '__main__':
    render(tombstone)
