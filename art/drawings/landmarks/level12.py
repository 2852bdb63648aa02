"""The axe of a giant woodcutter, and what he makes with it."""
from landmark import ramp, render
from mural import oval

WOOD, CUT, IRON = ramp('loam', 'hfar', .3), ramp('cream', 'hfar', .45), ramp('steel', 'hfar', .45)


def giants_axe(it):
    it.line([(-20, 150), (-2, 0), (34, -132)], WOOD(1.2), 27)
    it.line([(-23, 150), (-5, 0), (30, -130)], WOOD(2.3), 13)
    it.fill([(-40, 96), (30, 104), (44, 152), (-30, 196), (-108, 176), (-66, 146)], IRON(1.3))
    it.fill([(-34, 106), (20, 112), (30, 146), (-30, 180), (-70, 166), (-50, 146)], IRON(2.3))


def stacked_logs(it):
    for row, count in enumerate((4, 3, 2)):
        for k in range(count):
            x, y = (2 * k - count + 1) * 30, 44 - 50 * row
            it.fill(oval(x, y, 30, 30), WOOD(1.3))
            it.fill(oval(x, y, 25, 25), CUT(1.9))
            for size, step in ((18, 1.3), (15, 1.9), (9, 1.3), (6, 1.9)):
                it.fill(oval(x + 1, y - 1, size, size), CUT(step))
            it.line([(x + 3, y - 3), (x + 17 - 9 * (k % 2), y - 16 + 4 * row)], CUT(1.1), 2.5)


if __name__ == '__main__':
    render(giants_axe, stacked_logs)
