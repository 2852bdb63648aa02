"""A roast and a pie for the banquet."""
from landmark import ramp, render, soft, tapered
from mural import oval


def platter(it, long):
    silver = ramp('steel', 'kfar', .45)
    it.fill(soft((-long, 50), (0, 42), (long, 50), (long * .7, 76), (-long * .7, 76)), silver(1.5))
    it.line([(-long, 50), (long, 50)], silver(2.8), 7)


def roast(it):
    meat, bone, leaf = ramp('bear', 'kfar', .35), ramp('cream', 'kfar', .35), ramp('moss', 'kfar', .4)
    platter(it, 150)
    for x in (-112, -78, 74, 108):
        it.fill(soft((x - 26, 48), (x - 12, 26), (x, 40), (x + 12, 24), (x + 26, 48)), leaf(1.9))
    it.fill(tapered((66, -26, 22), (106, -62, 13), (128, -82, 9)), meat(1.5))
    it.fill(oval(128, -94, 13, 12), bone(2.4))
    it.fill(oval(142, -80, 13, 12), bone(2.4))
    it.fill(soft((-98, 44), (-94, -14), (-44, -62), (30, -60), (84, -16), (88, 44)), meat(1.4))
    it.fill(soft((-84, 34), (-80, -10), (-38, -50), (20, -48), (50, -12), (40, 24)), meat(2.2))
    it.fill(soft((-56, -12), (-34, -36), (-6, -38), (-24, -18)), meat(3.2))


def steaming_pie(it):
    crust, steam = ramp('straw', 'kfar', .45), ramp('smoke', 'kfar', .35)
    for x, high in ((-40, .8), (2, 1), (44, .75)):
        it.fill(tapered(*((x + a, -50 + b * high, half) for a, b, half in ((0, 0, 4), (11, -22, 8), (-9, -46, 8), (8, -72, 2)))), steam(2.8), .75)
    platter(it, 124)
    it.fill([(-94, 4), (94, 4), (78, 54), (-78, 54)], crust(1.3))
    it.fill(soft((-108, 10), (-88, -26), (0, -48), (88, -26), (108, 10)), crust(2))
    for x in range(-88, 89, 22):
        it.fill(oval(x, 8, 13, 9), crust(2.5))
    for x in (-38, 0, 38):
        it.fill(soft((x - 5, -24), (x, -34), (x + 5, -24), (x, -10)), crust(.7))


if __name__ == '__main__':
    render(roast, steaming_pie)
