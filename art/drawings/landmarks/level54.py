"""Skis, and what the judges thought."""
from landmark import ramp, render, rotated
from mural import box, oval


def crossed_skis(it):
    wood, band, cord = ramp('bear', 'mgloom', .35), ramp('cream', 'mfar', .3), ramp('ash', 'mgloom', .3)
    for angle in (-.24, .24):
        ski = [(-13, 150), (-13, -116), (-10, -142), (0, -156), (10, -142), (13, -116), (13, 150)]
        it.fill(rotated(ski, angle), wood(1.1))
        it.fill(rotated([(x * .6 - 1, y * .97) for x, y in ski], angle), wood(2.2))
        for y in (-96, -80, 60):
            it.fill(rotated(box(-13, y, 26, 8), angle), band(2.4))
        it.line(rotated([(0, 140), (0, -110)], angle * 2.6), cord(1.6), 6)
        it.fill(rotated(oval(0, 106, 17, 6), angle * 2.6), cord(2.4))


def judges_boards(it):
    wood, board, ink = ramp('beam', 'mgloom', .3), ramp('white', 'mfar', .35), ramp('indigo', 'mgloom', .2)
    digits = {'9': [[(20, 2), (4, 2), (4, 22), (20, 22), (20, 2)], [(20, 22), (18, 44), (5, 44)]],
              '8': [[(4, 2), (20, 2), (20, 44), (4, 44), (4, 2)], [(4, 22), (20, 22)]],
              '2': [[(4, 6), (12, 0), (20, 8), (18, 20), (4, 44), (21, 44)]]}
    for x, high, mark in ((-96, 0, '9'), (0, -22, '8'), (96, 8, '2')):
        it.fill(box(x - 6, high, 12, 96 - high), wood(1.5))
        it.fill(box(x - 40, high - 66, 80, 76), wood(1.1))
        it.fill(box(x - 35, high - 61, 70, 66), board(1.9))
        for way in digits[mark]:
            it.line([(x - 15 + a * 1.2, high - 53 + b * 1.1) for a, b in way], ink(1.4), 9)


if __name__ == '__main__':
    render(crossed_skis, judges_boards)
