"""A chandelier, and clothes that dance by themselves."""
from landmark import ramp, render, soft
from mural import blunt, box, oval
from outlines import curve

BRASS, WAX, FLAME, DROP = ramp('brass', 'snear', .4), ramp('white', 'sfar', .35), ramp('resin', 'cream', .4), ramp('ice', 'sfar', .4)
GOWN, COAT, LINEN = ramp('bat', 'sfar', .4), ramp('indigo', 'snear', .5), ramp('white', 'sfar', .3)


def great_chandelier(it):
    hub = 208                                                       # below 0,0, where it swings
    it.line([(0, -100), (0, hub + 32)], BRASS(1.6), 9)
    for far, low in ((112, hub + 14), (58, hub + 32)):
        for side in (-1, 1):
            it.line(curve([(0, hub + 4), (side * far * .5, low + 14), (side * far * .95, low), (side * far, low - 22)], 7), BRASS(1.8), 9)
            it.fill(blunt(box(side * far - 15, low - 30, 30, 9), 3), BRASS(2.3))
            it.fill(box(side * far - 7, low - 64, 14, 35), WAX(2.4))
            it.fill(soft((side * far, low - 92), (side * far + 9, low - 72), (side * far, low - 64), (side * far - 9, low - 72)), FLAME(3))
            it.fill(soft((side * far * .8, low + 14), (side * far * .8 + 7, low + 30), (side * far * .8, low + 38), (side * far * .8 - 7, low + 30)), DROP(2))
    it.fill(oval(0, hub, 19, 17), BRASS(2.2))
    it.fill(oval(0, hub + 38, 12, 11), BRASS(1.9))
    it.fill(soft((0, hub + 48), (10, hub + 66), (0, hub + 78), (-10, hub + 66)), DROP(2))


def dancing_clothes(it):
    it.fill(soft((6, 18), (36, -4), (64, 16), (112, 66), (104, 78), (-26, 78), (-18, 50)), GOWN(2))          # a gown
    for x in (6, 34, 64):
        it.line(curve([(36 + (x - 34) * .3, 12), (x, 46), (x - 4 + (x - 34) * .3, 74)], 5), GOWN(2.8), 6)
    it.fill(soft((14, -40), (24, -34), (44, -34), (56, -42), (50, 10), (24, 10)), GOWN(2.4))
    it.line(curve([(18, -32), (-6, -24), (-28, -34)], 5), GOWN(2.4), 13)
    it.fill(soft((-74, -46), (-30, -46), (-26, 20), (-42, 16), (-64, 62), (-92, 56), (-78, 6)), COAT(1.8))   # a tailcoat
    it.fill([(-54, -46), (-34, -46), (-38, -8)], LINEN(2.2))
    it.fill([(-46, -38), (-56, -44), (-56, -32), (-46, -38), (-36, -44), (-36, -32)], COAT(.8))
    it.line(curve([(-66, -34), (-40, -10), (18, -8)], 5), COAT(2.2), 14)
    it.fill(oval(24, -8, 9, 8), LINEN(2.4))
    for x in (-62, -40):
        it.line([(x + 6, 14), (x, 72)], COAT(1.2), 13)
        it.fill(soft((x - 8, 68), (x + 18, 70), (x + 18, 79), (x - 8, 79)), COAT(.6))
    it.fill(box(-74, -94, 42, 32), COAT(1.5))                       # and a hat with no head in it
    it.fill(blunt(box(-88, -66, 70, 9), 4), COAT(1.1))
    it.fill(box(-74, -74, 42, 8), LINEN(1.6))


if __name__ == '__main__':
    render(great_chandelier, dancing_clothes)
