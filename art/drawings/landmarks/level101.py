"""The archer's target, and an apple that he hit."""
from landmark import ramp, render, soft
from mural import oval
from outlines import curve

STRAW, BLUE, WOOD, PALE = ramp('straw', 'sfar', .5), ramp('indigo', 'sfar', .35), ramp('leather', 'snear', .35), ramp('white', 'sfar', .3)
APPLE, LEAF = ramp('grass', 'sfar', .4), ramp('moss', 'sfar', .3)


def arrow(it, x, y, long):
    """It flies to the right; its point is at x, y."""
    it.line([(x - long, y), (x - 6, y)], WOOD(1.6), 6)
    it.fill([(x, y), (x - 22, y - 10), (x - 16, y), (x - 22, y + 10)], BLUE(1))
    for side in (-1, 1):
        it.fill([(x - long - 6, y + side * 14), (x - long + 20, y + side * 14), (x - long + 32, y), (x - long + 6, y)], PALE(1.8 + side * .4))


def archers_target(it):
    for x in (-52, 52):
        it.line([(x * .4, -40), (x * 1.2, 78)], WOOD(1.7), 12)
    it.fill(oval(0, -4, 76, 72, 40), STRAW(1.5))
    for size, paint in ((68, PALE(2.4)), (53, BLUE(2)), (38, PALE(2.4)), (23, BLUE(2)), (9, PALE(3))):
        it.fill(oval(0, -4, size, size * .95, 40), paint)
    for x, y in ((-52, -46), (-66, 34), (-30, 62)):                  # none has hit the middle
        arrow(it, x + 18, y, 62)


def shot_apple(it):
    arrow(it, 128, 4, 236)
    it.fill(soft((0, -44), (34, -56), (64, -28), (58, 26), (26, 62), (0, 56), (-26, 62), (-58, 26), (-64, -28), (-34, -56)), APPLE(2.4))
    it.fill(soft((-46, -20), (-30, -40), (-18, -34), (-34, -10), (-40, 10)), APPLE(3.4))
    it.line(curve([(0, -42), (2, -60), (12, -76)], 5), WOOD(1.3), 8)
    it.fill(soft((8, -62), (34, -82), (58, -72), (34, -56)), LEAF(2))
    it.fill(oval(-60, 4, 5, 12), WOOD(1.2))
    it.fill(oval(60, 4, 5, 12), WOOD(1.2))


if __name__ == '__main__':
    render(archers_target, shot_apple)
