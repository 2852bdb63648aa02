"""The throne of a king who has only gone out for a moment."""
from landmark import ramp, render, soft
from mural import blunt, box, oval


def empty_throne(it):
    gold, velvet, wood = ramp('brass', 'kfar', .5), ramp('plum', 'kfar', .35), ramp('beam', 'knear', .3)
    it.fill(soft((-62, 40), (-66, -82), (-40, -120), (0, -138), (40, -120), (66, -82), (62, 40)), gold(1.3))
    it.fill(soft((-50, 36), (-52, -76), (-30, -106), (0, -118), (30, -106), (52, -76), (50, 36)), velvet(1.7))
    for x in (-24, 0, 24):
        for y in (-78, -44, -10):
            it.fill(oval(x, y, 4, 4), gold(2.4))
    it.fill(blunt(box(-74, 26, 148, 32), 10), velvet(2.2))
    for x in (-84, 64):
        it.fill(box(x, -14, 20, 90), gold(1.5))
        it.fill(box(x + 4, -14, 7, 90), gold(2.5))
        it.fill(oval(x + 10, -20, 17, 15), gold(2))
    it.fill(box(-74, 58, 148, 18), wood(1.3))
    it.fill([(-26, 26), (-32, -2), (-15, 10), (0, -10), (15, 10), (32, -2), (26, 26)], gold(2.3))


if __name__ == '__main__':
    render(empty_throne)
