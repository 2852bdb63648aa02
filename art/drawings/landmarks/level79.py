"""The family portraits. They all had that nose."""
from landmark import ramp, render, soft
from mural import blunt, box, oval


def frame(it, wide, high):
    gold, back = ramp('brass', 'kfar', .55), ramp('kdark')
    it.fill(blunt(box(-wide - 16, -high - 16, 2 * wide + 32, 2 * high + 32), 12), gold(1.2))
    it.fill(box(-wide - 9, -high - 9, 2 * wide + 18, 2 * high + 18), gold(2.2))
    it.fill(box(-wide, -high, 2 * wide, 2 * high), back(1.2))


def great_uncle(it):
    frame(it, 72, 92)
    skin, hair, coat = ramp('skin', 'kfar', .45), ramp('smoke', 'kfar', .4), ramp('moss', 'knear', .45)
    it.fill([(-68, 90), (-52, 44), (0, 28), (52, 44), (68, 90)], coat(1.7))
    it.fill(soft((-36, -48), (0, -66), (36, -48), (38, 6), (0, 44), (-38, 6)), skin(2))
    for side in (-1, 1):
        it.fill(soft((side * 28, -58), (side * 56, -34), (side * 50, 8), (side * 34, -8)), hair(1.8))
        it.fill(soft((0, 12), (side * 24, 6), (side * 52, 18), (side * 60, 0), (side * 48, 30), (side * 14, 26)), hair(2.3))
        it.fill(oval(side * 16, -22, 5, 6), skin(0))
        it.line([(side * 28, -38), (side * 8, -32)], hair(1.2), 7)
    it.fill(soft((-8, -20), (8, -20), (17, 8), (0, 16), (-17, 8)), skin(1.4))


def great_aunt(it):
    frame(it, 72, 92)
    skin, hair, dress, pearl = ramp('skin', 'kfar', .45), ramp('plum', 'kfar', .4), ramp('indigo', 'knear', .45), ramp('cream', 'kfar', .3)
    it.fill(oval(0, -62, 33, 25), hair(1.7))
    it.fill(soft((-50, -34), (0, -62), (50, -34), (52, 12), (-52, 12)), hair(1.7))
    it.fill([(-68, 90), (-48, 50), (0, 38), (48, 50), (68, 90)], dress(1.8))
    it.fill(soft((-34, -34), (0, -46), (34, -34), (34, 10), (0, 44), (-34, 10)), skin(2.2))
    for side in (-1, 1):
        it.line([(side * 24, -16), (side * 16, -12), (side * 8, -16)], skin(0), 5)
    it.fill(soft((-6, -16), (6, -16), (15, 9), (0, 16), (-15, 9)), skin(1.5))
    it.line([(-10, 26), (0, 23), (10, 26)], skin(.4), 5)
    for x in range(-28, 29, 14):
        it.fill(oval(x, 58 - abs(x) * .25, 6, 6), pearl(2.5))


if __name__ == '__main__':
    render(great_uncle, great_aunt)
