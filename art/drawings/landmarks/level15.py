"""A chick waiting for supper in its nest."""
from landmark import ramp, render, soft
from mural import oval


def hungry_chick(it):
    down, beak, throat = ramp('straw', 'hnear', .4), ramp('amber', 'hnear', .3), ramp('blush', 'hnear', .4)
    it.fill(soft((-66, 96), (-72, 30), (-44, -8), (44, -8), (72, 30), (66, 96)), down(1.7))
    it.fill(soft((-54, 10), (-58, -32), (-28, -66), (28, -66), (58, -32), (54, 10), (0, 30)), down(2.2))
    for x, tall in ((-12, 22), (2, 30), (14, 20)):
        it.line([(x * .6, -62), (x, -62 - tall)], down(1.5), 6)
    it.fill([(-40, -10), (0, -62), (40, -10), (0, 34)], beak(1.8))
    it.fill([(-27, -9), (0, -44), (27, -9), (0, 22)], throat(1.4))
    it.fill(soft((-11, 12), (0, -8), (11, 12), (0, 17)), throat(2.6))
    for side in (-1, 1):
        it.fill(oval(side * 40, -34, 8, 9), down(0))
        it.fill(soft((side * 60, 30), (side * 100, 12), (side * 92, 48), (side * 62, 62)), down(1.4))


if __name__ == '__main__':
    render(hungry_chick)
