"""Iron soup: the pot, the ladle, and something to season it with."""
from math import cos, sin

from landmark import angles, ramp, render, soft
from mural import blunt, box, oval
from outlines import curve

POT, SOUP, BOLT, STEAM = ramp('indigo', 'lfar', .4), ramp('resin', 'cream', .4), ramp('steel', 'xfar', .35), ramp('white', 'lfar', .4)


def nut(it, x, y, size, lean=0.):
    it.fill([(x + size * cos(a), y + size * sin(a)) for a in angles(6, lean)], BOLT(2.3), hole=oval(x, y, size * .45, size * .45))


def bolt(it, x, y, lean):
    it.line([(x, y), (x + 50 * sin(lean), y - 50 * cos(lean))], BOLT(1.8), 15)
    x, y = x + 54 * sin(lean), y - 54 * cos(lean)
    it.line([(x - 14 * cos(lean), y - 14 * sin(lean)), (x + 14 * cos(lean), y + 14 * sin(lean))], BOLT(2.5), 15)


def soup_pot(it):
    for x in (-50, -4, 44):
        it.line(curve([(x, -52), (x + 12, -64), (x, -77), (x + 12, -90)], 6), STEAM(2.6), 9, .6)
    for side in (-1, 1):
        it.fill(oval(side * 100, 0, 22, 16), POT(1.2), hole=oval(side * 100, 0, 12, 8))
    it.fill(soft((-96, -22), (96, -22), (90, 36), (62, 58), (-62, 58), (-90, 36)), POT(1.8))
    it.fill(soft((-84, -6), (-66, -6), (-62, 32), (-50, 48), (-77, 34)), POT(2.7))
    it.fill(oval(0, -28, 98, 20), POT(1.2))
    it.fill(oval(0, -28, 86, 14), SOUP(2.4))
    bolt(it, -36, -14, -.6)
    bolt(it, 40, -14, .5)
    nut(it, 4, -32, 16)


def iron_ladle(it):
    it.line(curve([(86, -94), (70, -104), (58, -88), (46, -10), (40, 30)], 7), BOLT(1.9), 12)
    it.fill(soft((-62, 16), (50, 16), (34, 62), (-6, 74), (-46, 62)), BOLT(1.6))
    it.fill(soft((-50, 24), (-30, 24), (-22, 56), (-38, 56)), BOLT(2.6))
    it.fill(oval(-6, 16, 56, 13), SOUP(2.4))
    nut(it, -26, 4, 17, .4)
    nut(it, 12, 8, 15, .1)
    it.fill(soft((-30, 80), (-22, 94), (-30, 104), (-38, 94)), SOUP(2.6))


def oil_can(it):
    it.line([(22, -10), (106, -64)], BOLT(1.8), 10)
    it.fill(soft((104, -50), (116, -34), (106, -22), (96, -34)), SOUP(2.6))
    it.line(curve([(-52, 20), (-92, 6), (-84, 56), (-52, 56)], 7), POT(1.4), 10)
    it.fill([(-16, -42), (16, -42), (56, 20), (-56, 20)], POT(2.4))
    it.fill(blunt(box(-58, 18, 116, 60), 10), POT(1.8))
    it.fill(blunt(box(-20, -56, 40, 18), 5), BOLT(2.3))
    it.fill(soft((0, 26), (15, 50), (0, 66), (-15, 50)), SOUP(2.8))


if __name__ == '__main__':
    render(soup_pot, iron_ladle, oil_can)
