"""A weathercock is out on the roofs, too."""
from landmark import ramp, render, soft, tapered
from mural import oval


def weathercock(it):
    copper, dark, comb = ramp('gel', 'vnear', .25), ramp('pool', 'vnear', .3), ramp('bear', 'vfar', .3)
    it.line([(0, 24), (0, 110)], dark(1.1), 10)
    it.line([(-104, 52), (92, 52)], dark(1.1), 8)
    it.fill([(86, 36), (118, 52), (86, 68)], dark(1.1))
    it.line([(-108, 38), (-92, 52), (-108, 66)], dark(1.1), 8)
    for bend, step in ((-72, 1.3), (-54, 1.8), (-34, 1.3)):
        it.fill(tapered((-34, 2, 12), (-70, bend * .5, 15), (-92, bend, 10), (-112, bend + 34, 2)), copper(step))
    it.fill(soft((-56, -8), (-20, -14), (20, -26), (46, -6), (36, 24), (2, 38), (-34, 26)), copper(1.7))
    it.fill(tapered((24, 0, 28), (38, -20, 19), (46, -40, 15)), copper(1.7))
    it.fill(oval(46, -44, 14, 15), copper(1.7))
    it.fill(soft((-34, -2), (4, -6), (22, 6), (-2, 24), (-30, 14)), copper(2.5))
    for x, y in ((30, -60), (44, -66), (58, -60)):
        it.fill(oval(x, y, 9, 11), comb(1.9))
    it.fill([(56, -50), (86, -38), (56, -30)], comb(2.9))
    it.fill(oval(60, -22, 7, 11), comb(1.9))
    it.fill(oval(48, -44, 4.5, 4.5), dark(0))


if __name__ == '__main__':
    render(weathercock)
