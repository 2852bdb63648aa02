"""The eagle's beak, and the feathers of its neck."""
from landmark import ramp, render, soft


def eagles_beak(it):
    horn = ramp('amber', 'mrock', .45)
    it.fill(soft((-112, -52), (-20, -60), (60, -30), (112, 40), (110, 100), (70, 44), (-20, 22), (-112, 22)), horn(1.2))
    it.fill(soft((-104, -46), (-20, -52), (54, -24), (98, 36), (60, 22), (-20, 0), (-104, 0)), horn(2))
    it.fill(soft((-62, -26), (-30, -34), (-10, -22), (-36, -14)), horn(.4))


def eagles_feathers(it):
    plume = ramp('mrock', 'mfar', .5)
    for row in range(5):
        for k in range(6):
            x, y = -145 + 58 * k + row % 2 * 29 - 14, -112 + 44 * row
            if abs(x) < 150:
                it.fill(soft((x - 30, y - 22), (x - 27, y + 34), (x, y + 62), (x + 27, y + 34), (x + 30, y - 22)), plume(1.2))
                it.fill(soft((x - 25, y - 22), (x - 23, y + 30), (x - 2, y + 54), (x + 20, y + 30), (x + 23, y - 22)), plume(2 + (k + row) % 3 * .2))
                it.line([(x, y - 4), (x, y + 38)], plume(1.3), 4)


if __name__ == '__main__':
    render(eagles_beak, eagles_feathers)
