"""A wave that froze as it broke, and the board of somebody who wanted to ride it."""
from landmark import ramp, render, soft
from mural import oval
from outlines import curve


def frozen_wave(it):
    water, snow = ramp('ice', 'mfar', .35), ramp('white', 'mfar', .25)
    back = [(176, 118), (150, 60), (112, 4), (66, -48), (10, -86), (-50, -98), (-104, -80), (-134, -40), (-138, -8)]
    hollow = [(-116, -26), (-86, -44), (-50, -40), (-30, -14), (-32, 24), (-54, 66), (-104, 118)]
    it.fill(curve(back, 5) + curve(hollow, 5), water(1.1))
    it.fill([(x * .94 + 2, y * .94 + 6) for x, y in curve(back, 5)] + curve(hollow, 5), water(2))
    for part, step in ((.3, 2.8), (.62, 1.4)):
        it.line(curve([(a * (1 - part) + b * part, c * (1 - part) + d * part) for (a, c), (b, d) in
                       zip(back[1:8], [(-60, 112), (-44, 74), (-24, 40), (-20, 6), (-36, -26), (-64, -46), (-94, -44)])], 5), water(step), 9)
    for x, y, long in ((-132, -14, 46), (-114, -28, 30), (-97, -38, 58), (-78, -44, 36), (-60, -42, 50), (-44, -34, 24)):
        it.fill([(x - 8, y - 4), (x + 8, y - 4), (x + 1, y + long)], water(1.3))
        it.fill([(x - 6, y - 4), (x + 3, y - 4), (x + 1, y + long * .8)], water(3.1))
    for x, y, size in ((-136, -28, 15), (-124, -54, 17), (-100, -76, 18), (-72, -92, 17), (-42, -98, 15), (-14, -92, 12)):
        it.fill(oval(x, y, size, size * .9), snow(2.4))


def surfboard(it):
    paint, stripe = ramp('gel', 'mfar', .45), ramp('cream', 'mfar', .35)
    board = lambda part: soft((0, -120), (34 * part, -60), (38 * part, 30), (26 * part, 116), (-26 * part, 116), (-38 * part, 30), (-34 * part, -60))
    it.fill(board(1), paint(1.2))
    it.fill([(x * .86 - 1, y * .95) for x, y in board(1)], paint(2.4))
    it.fill([(x, y * .95) for x, y in board(.3)], stripe(2.6))
    for y in (20, 42):
        it.line([(-30, y + 8), (0, y), (30, y + 8)], stripe(2.4), 9)


if __name__ == '__main__':
    render(frozen_wave, surfboard)
