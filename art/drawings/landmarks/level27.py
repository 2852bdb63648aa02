"""What is left of the railway: a fallen wagon and a signal."""
from landmark import ramp, render, rotated
from mural import blunt, box, oval


def fallen_wagon(it):
    paint, iron, glass = ramp('moss', 'fmid', .4), ramp('steel', 'fmid', .4), ramp('ice', 'ffar', .5)
    tilted = lambda points: rotated(points, -.34)
    it.fill(tilted(blunt(box(-150, -84, 300, 130), 16)), paint(1.3))
    it.fill(tilted(blunt(box(-158, -98, 316, 24), 10)), iron(1.3))
    for x in (-124, -52, 20, 92):
        it.fill(tilted(box(x, -58, 44, 44)), iron(1))
        it.fill(tilted(box(x + 5, -53, 34, 34)), glass(2.2 if x != 20 else .4))
    it.fill(tilted(box(-150, 4, 300, 11)), paint(2.6))
    it.fill(tilted(box(-140, 44, 280, 16)), iron(1))
    for x in (-96, -44, 52, 104):
        it.fill(tilted(oval(x, 66, 27, 27)), iron(1))
        it.fill(tilted(oval(x, 66, 17, 17)), iron(2.2))


def railway_signal(it):
    post, arm, lamp = ramp('steel', 'fmid', .4), ramp('cream', 'ffar', .35), ramp('amber', 'ffar', .35)
    it.fill(box(-9, -134, 18, 260), post(1.1))
    it.fill(box(-5, -134, 7, 260), post(2.3))
    it.fill([(-4, -118), (94, -60), (84, -38), (-10, -92)], arm(1.9))
    it.fill([(60, -80), (78, -69), (66, -47), (50, -57)], post(1))
    it.fill(oval(-24, -104, 17, 17), post(1))
    it.fill(oval(-24, -104, 10, 10), lamp(2.6))
    it.fill(box(-28, 112, 56, 14), post(1))


if __name__ == '__main__':
    render(fallen_wagon, railway_signal)
