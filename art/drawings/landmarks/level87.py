"""A toy ray gun, and what it says."""
from math import cos, sin

from landmark import angles, ramp, render, soft
from mural import box, oval

SHELL, TRIM, PALE = ramp('bat', 'lfar', .4), ramp('brass', 'lfar', .55), ramp('cream', 'lfar', .4)


def toy_ray_gun(it):
    it.fill(soft((-70, 10), (-36, 10), (-44, 76), (-92, 76), (-88, 50)), TRIM(1.3))
    it.fill(oval(-24, 30, 22, 20), SHELL(1.2), hole=oval(-24, 30, 14, 13))
    it.line([(-22, 16), (-28, 34)], TRIM(2.3), 6)
    it.fill([(-108, -30), (-62, -78), (-40, -44), (-84, -6)], SHELL(1.3))                  # a fin
    it.fill(box(20, -22, 78, 20), PALE(2))
    it.fill(soft((-98, -12), (-60, -46), (0, -44), (40, -12), (0, 20), (-60, 22)), SHELL(2))
    it.fill(soft((-80, -18), (-56, -37), (-6, -36), (16, -22), (-30, -26)), SHELL(3))
    for x, high in ((42, 34), (60, 27), (78, 20)):
        it.fill(oval(x, -12, 7, high), TRIM(1.8))
        it.fill(oval(x - 2, -15, 3, high * .7), TRIM(3))
    it.fill(oval(108, -12, 16, 16), PALE(3))
    it.fill([(-24, -34), (-58, -8), (-36, -8), (-50, 14), (-8, -16), (-30, -16)], PALE(2.9))


def zap(it):
    star = lambda far, near: [((far if k % 2 else near) * 1.35 * cos(a), (far if k % 2 else near) * .85 * sin(a)) for k, a in enumerate(angles(22, .1))]
    it.fill(star(88, 60), SHELL(2))
    it.fill(star(76, 53), PALE(3))
    for way in ([(-62, -26), (-26, -26), (-62, 24), (-26, 24)], [(-16, 24), (2, -28), (20, 24)], [(-8, 8), (12, 8)],
                [(34, 26), (34, -24), (54, -24), (60, -10), (54, 2), (36, 2)]):
        it.line(way, SHELL(1.5), 11)


def ray(it):
    way = [(-140, 0), (-84, -18), (-92, 6), (-28, -16), (-38, 10), (28, -14), (18, 12), (84, -12), (74, 10), (136, 0)]
    it.line(way, SHELL(2.4), 16)
    it.line(way, PALE(3), 7)


if __name__ == '__main__':
    render(toy_ray_gun, zap, ray)
