"""The first hill again, in cardboard."""
from math import cos, sin

from landmark import around, ramp, render, soft
from mural import blunt, box, oval
from outlines import curve

LEAF, BARK, CARD, SUN = ramp('grass', 'sfar', .45), ramp('leather', 'sfar', .35), ramp('loam', 'cream', .5), ramp('straw', 'cream', .4)
CLOTH, DARK = ramp('plum', 'snear', .3), ramp('marble', 'snear', .35)


def cardboard_tree(it):
    it.line([(30, -20), (104, 76)], CARD(1.6), 11)                    # what holds it up
    it.line([(22, 66), (104, 74)], CARD(1.6), 9)
    crown = ((-70, -10), (-84, -46), (-48, -64), (-30, -92), (10, -88), (34, -72), (72, -56), (74, -14), (40, 2), (0, -4), (-36, 6))
    it.fill([(x + 7, y + 5) for x, y in soft(*crown)], CARD(2.5))
    it.fill([(-13, -10), (25, -10), (33, 78), (-17, 78)], CARD(2.5))
    it.fill([(-20, -10), (16, -10), (24, 78), (-26, 78)], BARK(2))
    it.fill(soft(*crown), LEAF(2))
    for x, y in ((-48, -34), (-8, -62), (30, -34), (-16, -24)):
        it.line(curve([(x - 14, y), (x, y + 9), (x + 14, y)], 4), LEAF(3), 6)
    for x, y in ((-5, 8), (0, 62)):
        it.fill(oval(x, y, 5, 5), DARK(1))


def cardboard_sun(it):
    for x in (-26, 26):
        it.line([(x, -120), (x, -50)], DARK(2), 3)
    ray = lambda dx, dy: [(dx + (72 if k % 2 else 50) * cos(a), dy + (72 if k % 2 else 50) * sin(a)) for k, a in enumerate(around(24))]
    it.fill(ray(6, 5), CARD(2.2))
    it.fill(ray(0, 0), SUN(2.5))
    it.fill(oval(0, 0, 42, 42), SUN(3.2))
    for x in (-14, 14):
        it.fill(oval(x, -8, 5, 7), DARK(1))
    it.line(curve([(-20, 10), (0, 22), (20, 10)], 5), DARK(1), 5)


def stage_curtain(it):
    for k in range(5):
        x = -70 + 25 * k
        it.fill(soft((x, -80), (x + 28, -80), (x + 22 - k * 7, 10), (x + 26 - k * 3, 78), (x - 2 - k * 3, 78), (x - 2 - k * 6, 10)), CLOTH(1.8 + k % 2 * .6))
    it.line(curve([(-82, 6), (-40, 20), (20, 2)], 6), SUN(2), 10)
    it.fill(soft((14, 0), (28, 8), (24, 44), (8, 44), (6, 10)), SUN(2))


if __name__ == '__main__':
    render(cardboard_tree, cardboard_sun, stage_curtain)
