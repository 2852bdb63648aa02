"""The cart and the picks that the miners left behind."""
from landmark import ramp, render, soft
from mural import blunt, box, oval


def mine_cart(it):
    iron, ore, wood = ramp('steel', 'fmid', .4), ramp('crystal', 'ffar', .5), ramp('beam', 'fmid', .3)
    for x, y, size in ((-66, -44, 34), (-18, -62, 42), (38, -52, 38), (76, -40, 26)):
        it.fill(blunt([(x - size, y), (x - size * .4, y - size * .9), (x + size * .5, y - size * .8), (x + size, y), (x, y + size)], 8), ore(1.6))
        it.fill([(x - size * .7, y - 2), (x - size * .3, y - size * .7), (x + size * .1, y - size * .2)], ore(2.8))
    it.fill([(-118, -36), (118, -36), (88, 60), (-88, 60)], iron(1.2))
    it.fill([(-106, -26), (106, -26), (80, 50), (-80, 50)], iron(2))
    for x in (-84, 0, 84):
        it.fill([(x - 6, -30), (x + 6, -30), (x * .8 + 5, 54), (x * .8 - 5, 54)], iron(1.2))
    it.fill(box(-124, -46, 248, 16), iron(1))
    for x in (-54, 54):
        it.fill(oval(x, 72, 28, 28), iron(.9))
        it.fill(oval(x, 72, 17, 17), iron(2.2))
    it.fill(box(-150, 98, 300, 9), wood(1.5))


def crossed_picks(it):
    wood, iron = ramp('beam', 'fmid', .35), ramp('steel', 'fmid', .4)
    for side in (-1, 1):
        it.line([(side * -78, 104), (side * 74, -74)], wood(1.2), 19)
        it.line([(side * -80, 102), (side * 71, -74)], wood(2.3), 9)
        it.fill(soft((side * 2, -112), (side * 60, -106), (side * 100, -68), (side * 120, -8), (side * 78, -48), (side * 44, -78)), iron(1.7))


if __name__ == '__main__':
    render(mine_cart, crossed_picks)
