"""Ripe apples, one of them bitten."""
from landmark import ramp, render, soft
from mural import oval


def apple(it, bitten=False):
    skin, stalk, leaf = ramp('venom', 'hfar', .64), ramp('loam', 'hfar', .3), ramp('moss', 'hfar', .35)
    it.line([(0, -98), (-6, -52)], stalk(1.3), 9)
    it.fill(soft((4, -78), (34, -102), (70, -92), (40, -70)), leaf(2))
    round_ = soft((0, -50), (40, -64), (78, -30), (74, 34), (36, 78), (0, 70), (-36, 78), (-74, 34), (-78, -30), (-40, -64))
    it.fill(round_, skin(1.4))
    it.fill([(x * .84 - 6, y * .86 - 3) for x, y in round_], skin(2.1))
    it.fill(oval(-38, -20, 11, 20), skin(3.2))
    if bitten:
        flesh = ramp('cream', 'hfar', .25)
        for x, y, size in ((76, -14, 32), (82, 22, 28)):
            it.fill(oval(x - 9, y, size, size), flesh(2.4))
        it.fill(soft((38, -2), (50, -10), (52, 6), (42, 10)), stalk(1))


def bitten_apple(it):
    apple(it, True)


if __name__ == '__main__':
    render(apple, bitten_apple)
