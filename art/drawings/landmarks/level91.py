"""Half an octopus: a boiler with four pipes for arms."""
from landmark import ramp, render, soft, tapered
from mural import box, oval
from outlines import curve

HIDE, EYE, STEEL = ramp('bat', 'lfar', .4), ramp('cream', 'lfar', .35), ramp('steel', 'xfar', .35)


def arm(it, points):
    it.fill(tapered(*points), HIDE(1.6))
    for x, y, half in curve(points, 3)[1:-2:2]:
        it.fill(oval(x, y, half * .5, half * .5), HIDE(3))


def half_octopus(it):
    for side in (-1, 1):
        arm(it, [(side * 26, 34, 17), (side * 74, 66, 15), (side * 120, 46, 11), (side * 124, 10, 8), (side * 100, 4, 4)])
        arm(it, [(side * 16, 40, 16), (side * 34, 66, 13), (side * 62, 76, 8), (side * 78, 74, 3)])
    it.fill(soft((-54, 36), (-66, -22), (-40, -70), (0, -80), (40, -70), (66, -22), (54, 36), (0, 56)), HIDE(2.1))
    it.fill(soft((-50, -28), (-34, -60), (-4, -70), (-24, -46)), HIDE(3))
    for x in (-26, 26):
        it.fill(oval(x, -8, 19, 21), EYE(2.7))
        it.fill(oval(x + 5, -4, 8, 11), HIDE(.3))
    it.line(curve([(-16, 27), (0, 34), (16, 27)], 5), HIDE(.8), 5)
    it.line([(-24, -76), (24, -76)], STEEL(1.6), 13)                # the valve on its head
    it.fill(box(-5, -78, 10, 16), STEEL(1.3))


def arm_with_a_cup(it):
    arm(it, [(66, 80, 20), (60, 20, 17), (20, -10, 14), (-22, 8, 10), (-34, -18, 7), (-14, -28, 3)])
    it.fill(soft((-92, -56), (-34, -56), (-40, -16), (-62, -6), (-84, -16)), EYE(2.4))
    it.fill(oval(-63, -56, 29, 7), EYE(1.3))
    it.fill(oval(-32, -34, 14, 14), EYE(2), hole=oval(-32, -34, 7, 8))
    for x in (-76, -54):
        it.line(curve([(x, -72), (x + 8, -84), (x, -96), (x + 8, -108)], 5), EYE(3.2), 6, .7)


def arm_with_a_spanner(it):
    it.fill(tapered((104, -34, 7), (120, -8, 8), (136, 22, 7)), STEEL(1.7))
    for x, y in ((98, -42), (140, 32)):
        it.fill(oval(x, y, 16, 16), STEEL(1.7))
        it.fill(box(x - 6, y - 18 if y < 0 else y, 12, 18), HIDE(1.2))
    arm(it, [(-150, 14, 24), (-90, -12, 21), (-24, 12, 17), (44, -8, 13), (96, 14, 10), (126, 2, 8), (122, -14, 4)])
    it.fill(box(-168, -18, 30, 64), STEEL(1.4))


if __name__ == '__main__':
    render(half_octopus, arm_with_a_cup, arm_with_a_spanner)
