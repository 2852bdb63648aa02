"""Slippers, waste paper and a chewed pencil from under Veziviv's desk."""
from landmark import ramp, render, soft, tapered
from mural import oval
from outlines import curve

PLUSH, SOLE, PAPER, WIRE = ramp('furpale', 'lfar', .35), ramp('violet', 'lfar', .4), ramp('cream', 'lfar', .35), ramp('plate', 'lfar', .3)
WOOD = ramp('resin', 'lfar', .45)


def rabbit_slippers(it):
    for x in (-62, 58):
        for ear in (-20, 12):
            it.fill(tapered((x + ear, 10, 12), (x + ear * 1.5, -36, 15), (x + ear * 2.2 + 8, -66, 5)), PLUSH(2.1))
            it.fill(tapered((x + ear, 0, 5), (x + ear * 1.5, -34, 8), (x + ear * 2 + 6, -54, 2)), SOLE(3))
        it.fill(soft((x - 54, 72), (x - 56, 34), (x - 20, 0), (x + 26, 8), (x + 52, 40), (x + 50, 72)), PLUSH(2.5))
        it.fill(soft((x - 50, 66), (x + 48, 66), (x + 46, 78), (x - 48, 78)), SOLE(1.6))
        for eye in (-10, 22):
            it.fill(oval(x + eye, 30, 5, 7), SOLE(.6))
        it.fill(soft((x, 42), (x + 14, 42), (x + 7, 51)), SOLE(2.2))
        it.line(curve([(x - 4, 56), (x + 7, 51), (x + 18, 56)], 4), SOLE(1.4), 3)


def waste_paper(it):
    ball = lambda x, y, size: (it.fill(soft(*((x + a * size, y + b * size) for a, b in ((-1, .1), (-.6, -.8), (.2, -1), (.9, -.5), (1, .4), (.3, 1), (-.6, .8)))), PAPER(2.5)),
                               it.line([(x - size * .6, y), (x, y - size * .4), (x + size * .2, y + size * .4)], PAPER(1.5), 4),
                               it.line([(x, y - size * .4), (x + size * .6, y - size * .2)], PAPER(1.5), 4))
    for x, y, size in ((-24, -44, 26), (26, -42, 28), (2, -66, 24)):
        ball(x, y, size)
    it.fill([(-66, -34), (66, -34), (48, 78), (-48, 78)], WIRE(2), .55)
    for k in range(-3, 4):
        it.line([(k * 21, -34), (k * 15 + 14, 78 - 2 * abs(k))], WIRE(2.8), 4)
        it.line([(k * 21, -34), (k * 15 - 14, 78 - 2 * abs(k))], WIRE(2.8), 4)
    it.line([(-66, -34), (66, -34)], WIRE(1.6), 9)
    ball(92, 56, 22)


def chewed_pencil(it):
    it.fill([(-112, 66), (-78, 26), (-62, 50)], PAPER(2.5))
    it.fill([(-112, 66), (-101, 53), (-95, 60)], SOLE(.8))
    it.fill([(-78, 26), (72, -66), (88, -40), (-62, 50)], WOOD(2.3))
    it.fill([(-78, 26), (72, -66), (77, -57), (-73, 34)], WOOD(3.1))
    it.fill([(72, -66), (88, -76), (104, -50), (88, -40)], WIRE(2.8))
    it.fill(soft((88, -76), (104, -86), (120, -60), (104, -50)), SOLE(2.5))
    for x in (22, 46):
        it.fill(soft((x, -36 - (x - 22) * .6), (x + 10, -42 - (x - 22) * .6), (x + 8, -28 - (x - 22) * .6)), PAPER(2.2))


if __name__ == '__main__':
    render(rabbit_slippers, waste_paper, chewed_pencil)
