"""A tin frog that no longer hops, and its young."""
from landmark import ramp, render, soft, tapered
from mural import oval
from outlines import curve

TIN, KEY, EYE = ramp('grass', 'lfar', .58), ramp('brass', 'lfar', .55), ramp('cream', 'lfar', .35)


def winding_key(it, x, y, size=1.):
    it.line([(x, y), (x + 34 * size, y - 10 * size)], KEY(1.2), 9 * size)
    for up in (-24, 6):
        it.fill(oval(x + 42 * size, y + up * size, 17 * size, 17 * size), KEY(1.7), hole=oval(x + 42 * size, y + up * size, 7 * size, 7 * size))


def tin_frog(it):
    winding_key(it, 84, -4)
    for x in (-84, 84):
        it.fill(oval(x, 34, 40, 38), TIN(1.2))
        it.fill(oval(x - 4, 31, 31, 29), TIN(1.6))
    it.fill(soft((-94, 8), (-70, -42), (0, -54), (70, -42), (94, 8), (66, 66), (-66, 66)), TIN(2))
    it.fill(soft((-54, 30), (0, 16), (54, 30), (44, 68), (-44, 68)), TIN(3))
    for x in (-46, 46):
        it.fill(oval(x, -54, 30, 28), TIN(2))
        it.fill(oval(x, -56, 20, 19), EYE(2.6))
        it.fill(oval(x + 5, -55, 8, 12), TIN(.3))
        for toe in (-16, 0, 16):
            it.fill(oval(x * 1.9 + toe, 70, 11, 7), TIN(2.2))
            it.fill(oval(x * .75 + toe * .8, 70, 9, 7), TIN(2.5))
    it.line(curve([(-68, -18), (-34, -2), (0, 3), (34, -2), (68, -18)], 6), TIN(.7), 5)
    for x, y in ((-78, 8), (78, 8), (-62, 44), (62, 44), (0, -40)):
        it.fill(oval(x, y, 4, 4), TIN(1))


def tin_tadpoles(it):
    for x, y, size in ((-46, -28, 1), (44, 26, .8)):
        it.fill(tapered((x + 20 * size, y, 18 * size), (x + 56 * size, y - 12 * size, 10 * size), (x + 84 * size, y + 8 * size, 2)), TIN(1.4))
        winding_key(it, x + 4 * size, y - 28 * size, .7 * size)
        it.fill(oval(x, y, 40 * size, 34 * size), TIN(2))
        it.fill(oval(x - 14 * size, y - 8 * size, 13 * size, 13 * size), EYE(2.6))
        it.fill(oval(x - 17 * size, y - 7 * size, 5 * size, 7 * size), TIN(.3))
        it.line(curve([(x - 30 * size, y + 10 * size), (x - 16 * size, y + 17 * size), (x, y + 12 * size)], 5), TIN(.7), 4 * size)


if __name__ == '__main__':
    render(tin_frog, tin_tadpoles)
