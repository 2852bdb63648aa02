"""The days that somebody counted on the wall, and a ball and chain."""
from landmark import ramp, render
from mural import oval


def counted_days(it):
    chalk = ramp('white', 'kfar', .5)
    for row in range(2):
        for group in range(3):
            x, y = -100 + 74 * group, -42 + 46 * row
            if (row, group) == (1, 2):
                it.line([(x, y), (x + 2, y + 22)], chalk(2), 6)
                continue
            for k in range(4):
                it.line([(x + 13 * k, y + k % 2 * 3), (x + 13 * k + 2, y + 36)], chalk(2), 6)
            it.line([(x - 9, y + 30), (x + 50, y + 8)], chalk(2), 6)


def ball_and_chain(it):
    iron = ramp('steel', 'kfar', .4)
    for k in range(6):
        x, y = -130 + 25 * k, 62 - (k % 3) * 9
        it.fill(oval(x, y, 19, 10 if k % 2 else 6), iron(1.4), hole=oval(x, y, 11, 4 if k % 2 else 1))
    it.fill(oval(66, 14, 68, 68, 40), iron(1.1))
    it.fill(oval(60, 8, 57, 57, 40), iron(1.8))
    it.fill(oval(40, -14, 16, 13), iron(3))


if __name__ == '__main__':
    render(counted_days, ball_and_chain)
