"""A giant's breakfast: the egg, the toast and the fork."""
from landmark import ramp, render, soft, tapered
from mural import oval
from outlines import curve

SHELL, YOLK, CUP = ramp('skin', 'snear', .4), ramp('resin', 'cream', .35), ramp('indigo', 'sfar', .4)
CRUST, CRUMB, BUTTER, SILVER = ramp('leather', 'sfar', .3), ramp('straw', 'snear', .55), ramp('straw', 'cream', .5), ramp('steel', 'snear', .35)


def boiled_egg(it):
    it.line([(14, -50), (84, -84)], SILVER(2), 10)
    it.fill(soft((-46, 14), (-48, -22), (-36, -52), (36, -52), (48, -22), (46, 14), (0, 34)), SHELL(2.4))
    it.fill([(-38, -44), (-28, -64), (-16, -48), (-2, -68), (10, -50), (24, -66), (38, -44), (0, -34)], SHELL(3))
    it.fill(oval(0, -46, 27, 9), YOLK(2.6))
    it.fill(soft((-22, -42), (-8, -42), (-8, -18), (-15, -8), (-21, -20)), YOLK(2.6))
    it.fill(soft((-52, 8), (52, 8), (44, 38), (12, 50), (14, 62), (40, 78), (-40, 78), (-14, 62), (-12, 50), (-44, 38)), CUP(1.9))
    it.line(curve([(-44, 20), (-22, 26), (0, 20), (22, 26), (44, 20)], 5), SHELL(3), 6)


def bitten_toast(it):
    bread = lambda s: [(x * s, y * s) for x, y in (*soft((-62, 70), (-64, 0), (-84, -34), (-60, -72), (0, -80), (20, -78))[:26],
                       *curve([(18, -79), (22, -52), (44, -46), (48, -20), (72, -12)], 5), (64, 10), (62, 70))]
    it.fill(bread(1), CRUST(2))
    it.fill(bread(.87), CRUMB(2.8))
    it.fill(soft((-40, -8), (-10, -26), (24, -4), (36, 30), (8, 42), (-12, 28), (-36, 36)), BUTTER(3))
    it.fill([(-20, -8), (10, -12), (16, 14), (-14, 18)], BUTTER(2.2))


def breakfast_fork(it):
    it.fill(tapered((-124, 10, 13), (-60, 4, 9), (10, 0, 7), (40, 0, 14)), SILVER(1.9))
    it.fill(soft((24, -14), (50, -36), (66, -36), (66, 36), (50, 36), (24, 14)), SILVER(2.2))
    for y in (-30, -10, 10, 30):
        it.fill(tapered((58, y, 7), (100, y, 6), (130, y * .96, 2)), SILVER(2.2))
    it.line([(-116, 6), (0, -3)], SILVER(3.2), 4)


if __name__ == '__main__':
    render(boiled_egg, bitten_toast, breakfast_fork)
