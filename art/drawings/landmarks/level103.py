"""A barber's tools, for a head as bald as a dome."""
from math import cos, sin

from landmark import ramp, render, rotated, tapered
from mural import blunt, box, oval

STEEL, HORN, BLUE, PALE = ramp('steel', 'snear', .35), ramp('leather', 'sfar', .35), ramp('indigo', 'sfar', .3), ramp('white', 'sfar', .3)
BRASS = ramp('brass', 'sfar', .45)


def barbers_comb(it):
    for k in range(15):
        it.fill(rotated([(-112 + 16 * k, 0), (-102 + 16 * k, 0), (-105 + 16 * k, 50), (-109 + 16 * k, 50)], -.75), HORN(1.9))
    it.fill(rotated(blunt(box(-122, -34, 244, 42), 14), -.75), HORN(1.7))
    it.fill(rotated(blunt(box(-116, -30, 232, 15), 6), -.75), HORN(2.7))


def barbers_scissors(it):
    for side in (-1, 1):
        at = lambda points: [(x * cos(.36 * side) - y * sin(.36 * side), x * sin(.36 * side) + y * cos(.36 * side)) for x, y in points]
        it.fill(at([(-9, 12), (-7, -96), (4, -80), (9, 12)]), STEEL(2.2 + .4 * side))
        it.fill(at(tapered((0, 0, 8), (0, 34, 6), (side * 5, 50, 6))), STEEL(1.5))
        it.fill(at(oval(side * 8, 64, 24, 26)), BLUE(1.9), hole=at(oval(side * 8, 64, 13, 15)))
    it.fill(oval(0, 0, 7, 7), BRASS(2.6))


def barbers_pole(it):
    it.fill(box(-26, -58, 52, 116), PALE(2.3))
    for y in range(-58, 44, 34):
        it.fill([(-26, y + 14), (26, y - 8 if y > -58 else y), (26, y + 8), (-26, y + 30)], BLUE(2))
    it.fill(box(-26, -58, 9, 116), PALE(4), .35)
    for y in (-68, 56):
        it.fill(blunt(box(-34, y, 68, 14), 4), BRASS(1.8))
    it.fill(oval(0, -80, 17, 16), BRASS(2.3))


if __name__ == '__main__':
    render(barbers_comb, barbers_scissors, barbers_pole)
