"""An owl's face in the hollow tree, and the tree's rings."""
from landmark import ramp, render, soft
from mural import oval


def owls_face(it):
    bark, eye = ramp('loam', 'hnear', .45), ramp('amber', 'hfar', .35)
    it.fill(soft((-120, -96), (-84, -70), (0, -56), (84, -70), (120, -96), (116, 10), (72, 92), (0, 116), (-72, 92), (-116, 10)), bark(1.6))
    for side in (-1, 1):
        for size, paint, step in ((56, bark, 2.5), (44, bark, 1.2), (37, eye, 2.5), (17, bark, 0)):
            it.fill(oval(side * 54, -14, size, size), paint(step))
        it.fill(oval(side * 54 - 8, -24, 7, 7), eye(4))
    it.fill([(-17, 10), (17, 10), (0, 54)], eye(1.5))
    for row, y in enumerate((62, 82)):
        for x in range(-40 + row * 12, 41, 26):
            it.line([(x - 10, y), (x, y + 11), (x + 10, y)], bark(2.6), 5)


def year_rings(it):
    wood = ramp('straw', 'hnear', .5)
    for k in range(9):
        size = 116 - k * 13
        it.fill(soft((-size, 6), (-size * .66, -size * .7), (6, -size * .98), (size * .74, -size * .62), (size, 8), (size * .64, size * .76), (-8, size), (-size * .76, size * .6)),
                wood(1.3 if k == 0 else 2.4 if k % 2 else 1.8))
    it.line([(0, 0), (40, -62), (78, -84)], wood(1.2), 6)


if __name__ == '__main__':
    render(owls_face, year_rings)
