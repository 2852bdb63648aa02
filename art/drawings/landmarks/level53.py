"""What the ice left of the mammoth."""
from landmark import ramp, render, soft, tapered
from outlines import curve


def tusks(it):
    ivory = ramp('cream', 'mnear', .3)
    for dx, dy, size, dull in ((44, -22, .86, .6), (0, 0, 1, 0)):
        points = [(dx + x * size, dy + y * size, half * size) for x, y, half in
                  ((236, -118, 29), (190, -8, 29), (92, 66, 25), (-34, 70, 20), (-136, 8, 13), (-176, -74, 2))]
        it.fill(tapered(*points), ivory(1 - dull * .3))
        it.fill(tapered(*((x - 2, y - 5, half * .74) for x, y, half in points)), ivory(2 - dull))
        it.fill(tapered(*((x - 3, y - 10, half * .3) for x, y, half in points)), ivory(2.8 - dull))
        for x, y, half in curve(points, 4)[2:12:2]:
            it.line([(x - half * .5, y - half * .9), (x + half * .1, y), (x + half * .2, y + half * .8)], ivory(1 - dull * .3), 2.4)


def mammoths_foot(it):
    fur, nail = ramp('leather', 'mnear', .66), ramp('cream', 'mnear', .25)
    it.fill(soft((-98, -110), (-98, 20), (-112, 70), (-104, 100), (104, 100), (112, 70), (98, 20), (98, -110)), fur(1.5))
    for row, y in enumerate(range(-112, 66, 25)):
        for k in range(-4, 5):
            x = k * 23 + row % 2 * 11
            if abs(x) < 92:
                it.fill(soft((x - 12, y), (x - 9, y + 24), (x + 2, y + 42), (x + 10, y + 22), (x + 12, y)), fur(1.8 + (k + row) % 3 * .18))
    for x in (-72, -24, 24, 72):
        it.fill(soft((x - 22, 100), (x - 19, 68), (x, 56), (x + 19, 68), (x + 22, 100)), nail(1))
        it.fill(soft((x - 17, 100), (x - 15, 72), (x - 1, 62), (x + 13, 72), (x + 15, 100)), nail(2))


def ribs(it):
    bone = ramp('cream', 'mnear', .35)
    for k in range(6):
        x, long = -160 + k * 64, 1 - .05 * abs(k - 2)
        rib = [(x + 34, -104, 12), (x - 8, -70, 11), (x - 26, 0, 10), (x - 12, 62 * long, 8), (x + 22, 104 * long, 4)]
        it.fill(tapered(*rib), bone(.9))
        it.fill(tapered(*((a - 2, b - 2, half * .62) for a, b, half in rib)), bone(2))
    for x in range(-176, 215, 32):
        it.fill(soft((x - 17, -112), (x - 12, -128), (x + 12, -128), (x + 17, -112), (x + 11, -94), (x - 11, -94)), bone(.9))
        it.fill(soft((x - 14, -113), (x - 10, -125), (x + 9, -125), (x + 13, -113), (x + 8, -98), (x - 9, -98)), bone(2.2))


if __name__ == '__main__':
    render(tusks, mammoths_foot, ribs)
