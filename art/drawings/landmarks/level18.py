"""A cup to go with the teapot, and the flower painted on the pot."""
from landmark import angles, ramp, render, rotated, soft, tapered
from mural import oval


def steaming_cup(it):
    china, rim, steam = ramp('white', 'hfar', .5), ramp('indigo', 'hfar', .45), ramp('cream', 'hfar', .35)
    for x, high in ((-34, .8), (6, 1), (44, .75)):
        it.fill(tapered(*((x + a, -46 + b * high, half) for a, b, half in ((0, 0, 4), (12, -26, 9), (-10, -56, 9), (8, -88, 2)))), steam(3), .7)
    it.fill(soft((-134, 72), (-70, 98), (70, 98), (134, 72), (0, 62)), china(1.2))
    it.fill(soft((-126, 70), (-60, 84), (60, 84), (126, 70), (0, 62)), rim(2.3))
    it.fill(oval(88, 4, 34, 30), china(1.3), hole=oval(88, 4, 20, 17))
    it.fill(soft((-84, -40), (-74, 34), (-34, 74), (34, 74), (74, 34), (84, -40)), china(1.3))
    it.fill(soft((-76, -34), (-66, 30), (-30, 66), (6, 66), (40, 30), (46, -34)), china(2))
    it.fill(oval(0, -40, 85, 14), rim(2))
    it.fill(oval(0, -39, 74, 9), ramp('bear', 'hfar', .3)(2))


def painted_flower(it):
    blue, heart = ramp('indigo', 'hnear', .5), ramp('cream', 'hfar', .35)
    it.line([(0, 40), (-14, 90), (4, 132)], blue(1.8), 9)
    for side, y in ((1, 84), (-1, 108)):
        it.fill(soft((-6, y), (side * 34, y - 26), (side * 66, y - 18), (side * 32, y + 8)), blue(2.1))
    for angle in angles(6):
        it.fill(rotated(soft((-13, -22), (-27, -62), (0, -86), (27, -62), (13, -22)), angle), blue(2))
        it.fill(rotated(soft((-6, -26), (-14, -56), (0, -70), (14, -56), (6, -26)), angle), blue(2.8))
    it.fill(oval(0, 0, 24, 24), heart(2.2))


if __name__ == '__main__':
    render(steaming_cup, painted_flower)
