"""Who else is out on the roofs."""
from landmark import ramp, render, soft, tapered
from mural import box, oval


def weathercock(it):
    brass, comb = ramp('gel', 'vfar', .45), ramp('bear', 'vfar', .4)
    it.fill(box(-5, 30, 10, 104), brass(1.1))
    for side, mark in ((-1, [(-90, 76), (-84, 100), (-77, 84), (-70, 100), (-64, 76)]), (1, [(84, 76), (70, 76), (70, 88), (82, 88), (70, 88), (70, 100), (84, 100)])):
        it.line([(0, 88), (side * 58, 88)], brass(1.1), 7)
        it.line(mark, brass(1.1), 6)
    it.fill(tapered((-36, 10, 18), (-92, -22, 22), (-106, -70, 10), (-92, -92, 2)), brass(1.4))
    it.fill(tapered((-40, 4, 10), (-80, -10, 12), (-124, -38, 2)), brass(2))
    it.fill(soft((-62, 0), (-24, -24), (30, -34), (58, -4), (26, 34), (-34, 32)), brass(1.6))
    it.fill(tapered((36, -10, 25), (54, -50, 18), (62, -74, 17)), brass(1.6))
    it.fill([(74, -84), (108, -72), (76, -62)], comb(2.4))
    for x, y in ((46, -94), (60, -100), (74, -94)):
        it.fill(oval(x, y, 10, 12), comb(1.7))
    it.fill(oval(66, -78, 5, 5), brass(0))
    it.fill(soft((-30, 0), (8, -10), (24, 8), (-8, 20)), brass(2.3))


if __name__ == '__main__':
    render(weathercock)
