"""A cannon that hasn't been fired since the wall was built."""
from landmark import angles, ramp, render, rotated
from mural import box, oval


def old_cannon(it):
    iron, wood = ramp('steel', 'vfar', .4), ramp('beam', 'vfar', .35)
    tube = lambda a, b, half: [(a, -a * .3 - half), (b, -b * .3 - half * .9), (b, -b * .3 + half * .9), (a, -a * .3 + half)]
    it.fill([(-112, 62), (16, -14), (46, 26), (-84, 84)], wood(1.5))
    it.fill(tube(-70, 118, 33), iron(1.3))
    it.fill([(x, y - 7) for x, y in tube(-66, 112, 17)], iron(2.3))
    for a in (-70, -10, 52, 106):
        it.fill(tube(a, a + 14, 38), iron(1.6))
    it.fill(oval(-80, 26, 14, 14), iron(1.3))
    it.fill(oval(10, 42, 50, 50), wood(1.1), hole=oval(10, 42, 35, 35))
    for angle in angles(8):
        it.fill([(x + 10, y + 42) for x, y in rotated(box(-4, -42, 8, 42), angle)], wood(1.6))
    it.fill(oval(10, 42, 12, 12), iron(2))
    for x, y in ((110, 76), (142, 76), (126, 50)):
        it.fill(oval(x, y, 16, 16), iron(1.2))
        it.fill(oval(x - 4, y - 5, 5, 5), iron(2.8))


if __name__ == '__main__':
    render(old_cannon)
