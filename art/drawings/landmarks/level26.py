"""The stranded ship's anchor and wheel."""
from math import cos, sin

from landmark import angles, ramp, render, rotated, soft
from mural import oval


def ships_anchor(it):
    iron, rope = ramp('steel', 'fmid', .45), ramp('cream', 'ffar', .4)
    for colour, width in ((iron(1.1), 27), (iron(2.2), 14)):
        it.line([(0, -92), (0, 118)], colour, width)
        it.line([(-54, -58), (54, -58)], colour, width * .8)
        it.line([(-98, 34), (-78, 84), (-34, 112), (0, 120), (34, 112), (78, 84), (98, 34)], colour, width)
    for side in (-1, 1):
        it.fill([(side * 98, 4), (side * 126, 50), (side * 66, 46)], iron(1.5))
    it.fill(oval(0, -116, 29, 29), iron(1.3), hole=oval(0, -116, 16, 16))
    it.line([(16, -116), (52, -92), (34, -30), (-26, 6), (26, 50), (60, 74)], rope(2), 9)


def ships_wheel(it):
    wood = ramp('bear', 'fmid', .45)
    for angle in angles(8):
        it.fill(rotated(soft((-6, 0), (-6, -104), (-11, -122), (0, -142), (11, -122), (6, -104), (6, 0)), angle), wood(1.6))
    for outer, inner, step in ((104, 76, 1.2), (98, 82, 2.3), (36, 0, 1.3)):
        it.fill(oval(0, 0, outer, outer, 40), wood(step), hole=oval(0, 0, inner, inner, 40) if inner else ())
    it.fill(oval(-2, -2, 22, 22), wood(2.5))
    for angle in angles(8):
        it.fill(oval(90 * sin(angle), -90 * cos(angle), 5, 5), wood(.8))


if __name__ == '__main__':
    render(ships_anchor, ships_wheel)
