"""Three arches look like croquet hoops, so there are a mallet and a ball."""
from landmark import ramp, render, rotated
from mural import blunt, box, oval


def croquet(it):
    wood, blue, pale = ramp('beam', 'vfar', .35), ramp('indigo', 'vfar', .4), ramp('cream', 'vfar', .35)
    it.fill(rotated(box(-8, -90, 16, 200), .5), wood(1.4))
    it.fill(rotated(box(-5, -90, 7, 200), .5), wood(2.5))
    head = lambda points: [(x + 50, y - 92) for x, y in rotated(points, .5)]
    it.fill(head(blunt(box(-76, -30, 152, 56), 12)), wood(1.4))
    it.fill(head(blunt(box(-68, -24, 136, 24), 9)), wood(2.4))
    for x in (-60, 44):
        it.fill(head(box(x, -30, 16, 56)), blue(1.8))
    it.fill(oval(78, 62, 52, 52, 36), blue(1.3))
    it.fill(oval(74, 58, 43, 43, 36), blue(2.1))
    it.fill([(32, 52), (124, 44), (127, 66), (30, 76)], pale(1.9))
    it.fill(oval(56, 34, 10, 8), pale(3))


if __name__ == '__main__':
    render(croquet)
