"""One of the worms that gnawed the three holes."""
from landmark import ramp, render, tapered
from mural import box, oval


def stump_worm(it):
    skin, hat = ramp('cream', 'fmid', .45), ramp('indigo', 'fmid', .35)
    way = ((-96, 126, 40), (-84, 40, 42), (-20, -8, 41), (46, -30, 40), (64, -58, 39))
    it.fill(tapered(*way), skin(1.2))
    it.fill(tapered(*((x - 3, y - 4, half * .8) for x, y, half in way)), skin(2))
    for x, y, dx, dy in ((-88, 84, 36, 6), (-74, 30, 32, 18), (-36, 0, 18, 32), (10, -20, 12, 34)):
        it.line([(x - dx, y + dy), (x, y), (x + dx, y - dy)], skin(1.2), 6)
    it.fill(oval(66, -60, 46, 44), skin(2.1))
    for x in (50, 84):
        it.fill(oval(x, -68, 12, 14), skin(4))
        it.fill(oval(x + 3, -66, 6, 8), skin(0))
    it.line([(46, -40), (66, -30), (88, -42)], skin(.4), 6)
    it.fill(box(26, -112, 82, 13), hat(1.4))
    it.fill(box(42, -158, 50, 50), hat(1.8))
    it.fill(box(42, -124, 50, 11), skin(2.4))


if __name__ == '__main__':
    render(stump_worm)
