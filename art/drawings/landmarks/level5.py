"""A warning sign, and the eye of the wolf that it warns of."""
from landmark import ramp, render, soft
from mural import box, oval


def wolf_warning(it):
    wood, ink = ramp('thatch', 'bmid', .4), ramp('plum', 'bmid', .35)
    it.fill(box(-9, 0, 18, 118), wood(1.1))
    it.fill([(-96, -96), (64, -96), (112, -40), (64, 16), (-96, 16)], wood(1.2))
    it.fill([(-88, -88), (60, -88), (100, -40), (60, 8), (-88, 8)], wood(2.4))
    it.fill([(-58, -4), (-66, -42), (-62, -78), (-38, -56), (-18, -58), (2, -78), (6, -48), (46, -30), (42, -14), (0, -10), (-18, -2)], ink(1))
    it.fill([(-26, -42), (-8, -38), (-24, -32)], wood(3))
    for x in (14, 26, 38):
        it.fill([(x, -17), (x + 9, -19), (x + 5, -6)], wood(3))


def wolfs_eye(it):
    lid, ball = ramp('soil', 'bdark', .35), ramp('amber', 'bmid', .3)
    it.fill(soft((-78, -22), (-20, -36), (46, -14), (80, 24), (16, 30), (-46, 16)), lid(.4))
    it.fill(soft((-60, -14), (-18, -24), (38, -6), (62, 18), (14, 20), (-38, 8)), ball(2.4))
    it.fill(oval(4, 0, 9, 17), lid(0))


if __name__ == '__main__':
    render(wolf_warning, wolfs_eye)
