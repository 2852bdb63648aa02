"""A giant smith's tools, each on its hook."""
from math import cos, pi, sin

from landmark import ramp, render
from mural import blunt, box, oval


def forge_hammer(it):
    wood, iron = ramp('beam', 'mnear', .3), ramp('steel', 'mnear', .4)
    it.fill(box(-13, -40, 26, 150), wood(1.3))
    it.fill(box(-8, -40, 11, 146), wood(2.3))
    it.fill(blunt([(-92, -92), (66, -92), (98, -70), (98, -48), (66, -26), (-92, -26)], 14), iron(1))
    it.fill(blunt([(-84, -85), (60, -85), (86, -66), (86, -58), (56, -46), (-84, -46)], 10), iron(2))
    it.fill(box(-58, -92, 12, 66), iron(.8))


def forge_tongs(it):
    iron = ramp('steel', 'mnear', .45)
    for side in (-1, 1):
        for colour, width in ((iron(1), 17), (iron(2.2), 9)):
            it.line([(side * 30, 112), (side * 34, 40), (0, -32), (-side * 44, -64), (-side * 38, -104), (-side * 8, -122)], colour, width)
    it.fill(oval(0, -32, 15, 15), iron(.8))
    it.fill(oval(-2, -34, 8, 8), iron(3))


def horseshoe(it):
    iron = ramp('steel', 'mnear', .4)
    arc = lambda out: [(out * cos(a), -16 + out * 1.08 * sin(a)) for a in [pi * .78 + 1.44 * pi * k / 24 for k in range(25)]]
    it.fill(arc(92) + arc(52)[::-1], iron(1))
    it.fill(arc(86) + arc(60)[::-1], iron(2.1))
    for x, y in arc(73)[2::4]:
        it.fill(oval(x, y, 6, 6), iron(.5))


def bellows(it):
    wood, hide = ramp('beam', 'mnear', .3), ramp('leather', 'mnear', .5)
    it.fill([(-92, -10), (-40, -62), (70, -66), (70, 66), (-40, 62), (-92, 10)], hide(1.4))
    for k in range(4):
        it.line([(-40 + 32 * k, -60), (-24 + 32 * k, 0), (-40 + 32 * k, 60)], hide(2.3), 6)
    for side in (-1, 1):
        it.fill([(-104, side * 4), (-44, side * 54), (58, side * 62), (150, side * 56), (152, side * 74), (60, side * 84), (-52, side * 74), (-108, side * 18)], wood(1.2))
        it.fill([(-98, side * 9), (-46, side * 60), (58, side * 68), (144, side * 62), (144, side * 66), (58, side * 75), (-50, side * 67)], wood(2.3))
    it.fill([(-98, -17), (-172, -7), (-172, 7), (-98, 17)], ramp('steel', 'mnear', .4)(1.8))


if __name__ == '__main__':
    render(forge_hammer, forge_tongs, horseshoe, bellows)
