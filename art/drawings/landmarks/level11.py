"""A sheaf of wheat and a sack of grain."""
from landmark import ramp, render, soft


def wheat_sheaf(it):
    straw, band = ramp('straw', 'hfar', .45), ramp('loam', 'hfar', .35)
    for k in range(-6, 7):
        top, foot = k * 17, k * 11
        it.line([(foot, 118), (k * 3, 20), (top, -66)], straw(1.3 + k % 2 * .6), 8)
        for row in range(4):
            y = -62 - row * 17
            for side in (-1, 1):
                it.fill(soft((top * 1.05 + side * 2, y), (top * 1.08 + side * 13, y - 12), (top * 1.1 + side * 3, y - 22)), straw(2.2 + row % 2 * .5))
    it.fill(soft((-34, 8), (34, 8), (36, 30), (-36, 30)), band(1.5))
    it.fill(soft((-30, 11), (26, 11), (26, 20), (-30, 20)), band(2.5))


def grain_sack(it):
    cloth, seam = ramp('cream', 'hnear', .5), ramp('loam', 'hfar', .35)
    it.fill(soft((-44, -70), (-66, 0), (-72, 78), (-30, 94), (30, 94), (72, 78), (66, 0), (44, -70)), cloth(1.3))
    it.fill(soft((-36, -62), (-56, 2), (-60, 70), (16, 80), (44, 60), (42, 0), (26, -62)), cloth(2.1))
    it.fill(soft((-34, -70), (-60, -98), (0, -90), (58, -100), (34, -70)), cloth(1.8))
    it.line([(-40, -68), (40, -68)], seam(1.4), 8)
    it.line([(0, 46), (0, -20)], seam(1.5), 5)
    for y in (-18, -2, 14):
        it.line([(-20, y), (0, y + 15), (20, y)], seam(1.5), 5)


if __name__ == '__main__':
    render(wheat_sheaf, grain_sack)
