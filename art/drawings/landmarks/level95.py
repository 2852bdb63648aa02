"""A magnet, and two poles that make the room itself one."""
from math import cos, pi, sin

from landmark import ramp, render
from mural import blunt, box, tone
from outlines import curve


def pole(it, letter):
    paint = ramp('coat', 'platedeep', .68)
    it.fill(blunt(box(-72, -72, 144, 144), 14), paint(1.6))
    it.fill(blunt(box(-67, -67, 134, 134), 12), paint(2.1))
    for way in letter:
        it.line(way, tone('platedeep', 4, 'lfar', .45), 21)


def north_pole(it):
    pole(it, [[(-32, 46), (-32, -46), (32, 46), (32, -46)]])


def south_pole(it):
    pole(it, [curve([(36, -32), (12, -48), (-22, -44), (-34, -22), (-14, -4), (16, 6), (34, 24), (22, 45), (-12, 49), (-36, 34)], 5)])


def magnet(it):
    red, tip, glow = ramp('coat', 'lnear', .6), ramp('plate', 'lfar', .3), ramp('lsky')
    for k, deep in enumerate((22, 42, 64)):
        it.line([((49 + 7 * k) * cos(a), 88 + deep * sin(a)) for a in [pi * part / 24 for part in range(25)]], glow(3.4), 5 - k, .8)
    bow = lambda out: [(-out, 84), *((out * cos(a), -8 + out * sin(a)) for a in [pi + pi * k / 20 for k in range(21)]), (out, 84)]
    it.fill(bow(72) + bow(26)[::-1], red(1.2))
    it.fill(bow(68) + bow(34)[::-1], red(2))
    for x in (-72, 26):
        it.fill(box(x, 50, 46, 36), tip(1.6))
        it.fill(box(x + 4, 50, 36, 33), tip(2.9))


if __name__ == '__main__':
    render(north_pole, south_pole, magnet)
