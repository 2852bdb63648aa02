"""A fishmonger's sign, and today's catch."""
from landmark import ramp, render, soft
from mural import box, oval


def fish(it, x, y, size, scales, upright=False):
    turn = (lambda a, b: (x - b * size, y + a * size)) if upright else (lambda a, b: (x + a * size, y + b * size))
    at = lambda *points: [turn(a, b) for a, b in points]
    it.fill(at((70, 0), (118, -38), (104, 0), (118, 38)), scales(1.5))
    it.fill(soft(*at((-96, 4), (-60, -30), (0, -42), (52, -22), (84, 0), (52, 24), (0, 42), (-60, 34))), scales(1.5))
    it.fill(soft(*at((-82, 2), (-52, -20), (0, -30), (44, -14), (66, 0), (0, 16), (-52, 18))), scales(2.4))
    it.line(at((-44, -26), (-34, 2), (-44, 30)), scales(1), 6 * size)
    it.fill(soft(*at((-6, -40), (20, -62), (46, -26))), scales(1.7))
    cx, cy = turn(-64, -8)
    it.fill(oval(cx, cy, 9 * size, 9 * size), scales(4))
    it.fill(oval(cx, cy, 5 * size, 5 * size), scales(0))


def fish_sign(it):
    wood, scales = ramp('beam', 'vnear', .3), ramp('pool', 'vfar', .4)
    it.fill(box(-104, -96, 14, 230), wood(1.2))
    it.fill(box(-104, -96, 222, 13), wood(1.6))
    for x in (-34, 58):
        it.line([(x, -84), (x, -44)], wood(2.4), 5)
    fish(it, 12, -14, 1, scales)


def hung_fish(it):
    rope = ramp('beam', 'wallpale', .4)
    it.line([(-150, -96), (150, -96)], rope(1.3), 9)
    for x, colour, size in ((-104, 'pool', .8), (-34, 'plum', .95), (38, 'bear', .85), (108, 'pool', .95)):
        it.line([(x, -96), (x, -72)], rope(2), 5)
        fish(it, x, 14 + 96 * (size - .85), size, ramp(colour, 'wallpale', .64), True)


if __name__ == '__main__':
    render(fish_sign, hung_fish)
