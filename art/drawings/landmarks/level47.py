"""The stone eagle's head, and the beak that hangs from its rock."""
from landmark import ramp, render, soft
from mural import oval


def eagles_beak(it):
    horn = ramp('amber', 'mrock', .45)
    it.fill(soft((-112, -52), (-20, -60), (60, -30), (112, 40), (110, 100), (70, 44), (-20, 22), (-112, 22)), horn(1.2))
    it.fill(soft((-104, -46), (-20, -52), (54, -24), (98, 36), (60, 22), (-20, 0), (-104, 0)), horn(2))
    it.fill(soft((-62, -26), (-30, -34), (-10, -22), (-36, -14)), horn(.4))


def stone_eagle(it):
    stone, horn, eye = ramp('mrock', 'mfar', .5), ramp('amber', 'mrock', .3), ramp('amber', 'mfar', .2)
    it.fill(soft((-30, -76), (28, -84), (74, -62), (96, -14), (100, 40), (124, 100), (-60, 100), (-46, 60), (-58, 18), (-56, -40)), stone(1.3))
    it.fill(soft((-28, -70), (26, -78), (68, -58), (88, -14), (90, 40), (110, 100), (-46, 100), (-38, 60), (-50, 18), (-48, -38)), stone(2.4))
    for row, y in enumerate((26, 52, 78)):
        for k in range(6):
            x = -34 + k * 26 + row % 2 * 13 + row * 2
            if x < 88 + row * 8:
                it.fill(soft((x - 13, y - 10), (x - 9, y + 12), (x, y + 26), (x + 10, y + 10), (x + 13, y - 10)), stone(1.7 + (k + row) % 2 * .35))
    for x, y in ((86, -38), (100, -12), (106, 16)):
        it.fill([(x - 18, y - 14), (x + 22, y - 2), (x - 12, y + 16)], stone(1.3))
    it.fill(soft((-40, -34), (-92, -30), (-128, 0), (-124, 40), (-106, 20), (-74, 18), (-40, 22)), horn(1.4))
    it.fill(soft((-40, -28), (-90, -24), (-118, 2), (-116, 22), (-96, 6), (-40, 4)), horn(2.4))
    it.line([(-96, 10), (-44, 12)], horn(.8), 4)
    it.fill(oval(-6, -20, 19, 17), stone(.8))
    it.fill(oval(-7, -18, 15, 13), eye(3))
    it.fill(oval(-11, -17, 6, 8), stone(.1))
    it.fill([(-44, -38), (-40, -46), (24, -44), (26, -34), (10, -30)], stone(1))


if __name__ == '__main__':
    render(eagles_beak, stone_eagle)
