"""The houses here are acorns."""
from landmark import ramp, render, soft
from mural import box, oval


def acorn_house(it):
    nut, cup, light = ramp('straw', 'hfar', .4), ramp('loam', 'hfar', .4), ramp('amber', 'hfar', .25)
    it.fill(soft((-86, -34), (-84, 40), (-46, 104), (0, 122), (46, 104), (84, 40), (86, -34)), nut(1.2))
    it.fill(soft((-74, -30), (-70, 38), (-36, 92), (0, 106), (20, 88), (48, 34), (52, -30)), nut(1.9))
    it.fill(soft((-108, -22), (-100, -72), (-46, -106), (0, -112), (46, -106), (100, -72), (108, -22), (60, -12), (0, -8), (-60, -12)), cup(1.5))
    for row in range(4):
        for k in range(-4, 5):
            x, y = k * 24 + row % 2 * 12, -92 + 20 * row
            if abs(x) < 52 + row * 14:
                it.fill(soft((x - 11, y), (x, y - 10), (x + 11, y), (x, y + 13)), cup(2.2))
    it.fill(box(-7, -142, 14, 36), cup(1.2))
    it.fill(oval(-20, 30, 25, 25), cup(1.1))
    it.fill(oval(-20, 30, 18, 18), light(2.8))
    it.line([(-38, 30), (-2, 30)], cup(1.1), 4)
    it.line([(-20, 12), (-20, 48)], cup(1.1), 4)


if __name__ == '__main__':
    render(acorn_house)
