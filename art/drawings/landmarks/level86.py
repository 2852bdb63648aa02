"""A lift that shut its doors too early, and the pulley that it hangs from."""
from math import cos, pi, sin

from landmark import angles, ramp, render, soft
from mural import box, oval

IRON, PALE, BRASS, WOOL = ramp('plate', 'lnear', .4), ramp('plate', 'lfar', .45), ramp('brass', 'lfar', .45), ramp('plum', 'lfar', .35)


def lift_doors(it):
    it.fill([(40 * cos(a), -22 + 40 * sin(a)) for a in [pi + pi * k / 16 for k in range(17)]], BRASS(1.3))
    it.fill([(32 * cos(a), -24 + 32 * sin(a)) for a in [pi + pi * k / 16 for k in range(17)]], PALE(3.6))
    for k in range(1, 6):
        a = pi + pi * k / 6
        it.line([(22 * cos(a), -24 + 22 * sin(a)), (28 * cos(a), -24 + 28 * sin(a))], IRON(1), 4)
    it.line([(0, -27), (18, -42)], IRON(.8), 5)
    it.fill(box(-84, -20, 168, 96), BRASS(1.5))
    it.fill(box(-73, -9, 146, 85), IRON(.8))
    for x in (-73, 5):
        it.fill(box(x, -9, 68, 85), PALE(2.6))
        it.fill(box(x + 4, -9, 56, 85), PALE(3.1))
        it.fill(box(x + 17, 1, 30, 28), PALE(2.2))
    it.fill(soft((-4, 22), (34, 16), (56, 34), (60, 66), (34, 68), (32, 46), (-4, 44)), WOOL(2))       # somebody's scarf
    for x, y in ((14, 20), (36, 26)):
        it.line([(x, y), (x - 2, y + 20)], WOOL(3.2), 7)
    it.line([(36, 53), (57, 49)], WOOL(3.2), 7)
    for x in (38, 46, 54):
        it.line([(x, 66), (x, 73)], WOOL(1.4), 4)
    it.fill(box(94, 2, 32, 60), BRASS(1.5))
    it.fill([(99, 26), (110, 8), (121, 26)], PALE(3.6))
    it.fill([(99, 37), (110, 55), (121, 37)], PALE(3.6))


def lift_pulley(it):
    for x in (-58, 58):
        it.line([(x, 0), (x, 84)], BRASS(1), 7)
    it.fill(oval(0, 0, 66, 66), IRON(1.2))
    it.fill(oval(0, 0, 52, 52), PALE(2), hole=oval(0, 0, 38, 38))
    for a in angles(5, .3):
        it.line([(0, 0), (44 * cos(a), 44 * sin(a))], PALE(2), 11)
    it.fill(oval(0, 0, 14, 14), BRASS(1.8))
    it.fill([(40, 76), (76, 76), (90, 142), (26, 142)], IRON(1.8))
    it.fill([(44, 80), (68, 80), (76, 138), (34, 138)], IRON(2.2))


if __name__ == '__main__':
    render(lift_doors, lift_pulley)
