"""A hearth with stockings, and the chair in front of it."""
from landmark import ramp, render, soft
from mural import blunt, box, oval

STONE, DARK, WOOD = ramp('sandrock', 'snear', .4), ramp('marble', 'snear', .3), ramp('leather', 'snear', .3)
FLAME, WOOL, LINEN, HIDE = ramp('resin', 'sfar', .3), ramp('indigo', 'sfar', .35), ramp('white', 'sfar', .3), ramp('moss', 'sfar', .35)


def hearth(it):
    it.fill(box(-92, -50, 184, 128), STONE(1.7))
    for y in range(-34, 78, 22):
        for x in (-92 + (y // 22 % 2) * 8, 66 + (y // 22 % 2) * 6):
            it.fill(blunt(box(x + 3, y, 20, 18), 4), STONE(2.3))
    it.fill([(-62, 78), (-62, 6), (-36, -18), (36, -18), (62, 6), (62, 78)], DARK(.9))
    it.fill(soft((-38, 66), (-34, 30), (-18, 44), (-4, 4), (14, 40), (28, 22), (38, 66)), FLAME(2.3))
    it.fill(soft((-20, 68), (-14, 44), (0, 32), (14, 50), (20, 68)), FLAME(3.2))
    for ax, bx in ((-44, 34), (44, -34)):
        it.line([(ax, 72), (bx, 60)], WOOD(1.8), 13)
    it.fill(blunt(box(-106, -64, 212, 18), 5), WOOD(2))
    for x, paint in ((-70, WOOL), (-22, HIDE), (30, WOOL)):
        it.fill(soft((x - 11, -46), (x + 11, -46), (x + 12, -12), (x + 32, 2), (x + 24, 14), (x - 4, 10), (x - 12, -8)), paint(2.1))
        it.fill(blunt(box(x - 14, -50, 28, 13), 4), LINEN(2.2))


def reading_chair(it):
    for x in (-58, 58):
        it.line([(x, 60), (x * 1.1, 78)], WOOD(1.2), 11)
    it.fill(soft((-58, 30), (-66, -50), (-34, -80), (34, -80), (66, -50), (58, 30)), HIDE(1.7))
    it.fill(soft((-44, 20), (-50, -44), (-26, -66), (26, -66), (50, -44), (44, 20)), HIDE(2.2))
    for x, y in ((-20, -42), (20, -42), (0, -20), (-24, 0), (24, 0)):
        it.fill(oval(x, y, 4, 4), HIDE(1.1))
    it.fill(soft((-54, 12), (54, 12), (58, 64), (-58, 64)), HIDE(2.6))
    for x in (-68, 68):
        it.fill(soft((x - 20, -4), (x, -18), (x + 20, -4), (x + 15, 68), (x - 15, 68)), HIDE(1.9))
        it.fill(oval(x, -2, 11, 10), HIDE(2.8))
    it.fill([(-38, 14), (0, 24), (0, -14), (-34, -24)], LINEN(2.3))                 # an open book
    it.fill([(38, 14), (0, 24), (0, -14), (34, -24)], LINEN(1.9))
    for y in (-8, 0, 8):
        it.line([(-29, y - 6), (-7, y)], WOOD(2), 2.5)
        it.line([(29, y - 6), (7, y)], WOOD(2), 2.5)


if __name__ == '__main__':
    render(hearth, reading_chair)
