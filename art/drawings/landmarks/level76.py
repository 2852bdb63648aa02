"""The paper boat that somebody tried first."""
from landmark import ramp, render


def paper_boat(it):
    paper, ink = ramp('white', 'kfar', .4), ramp('indigo', 'kfar', .5)
    it.fill([(0, -112), (74, 16), (-74, 16)], paper(1.7))
    it.fill([(0, -112), (20, 16), (-74, 16)], paper(2.2))
    it.fill([(-142, -22), (-72, 16), (72, 16), (142, -22), (86, 74), (-86, 74)], paper(1.3))
    it.fill([(-142, -22), (-72, 16), (0, 16), (-10, 74), (-86, 74)], paper(1.9))
    for y in (34, 48, 62):
        it.line([(-78 + (y - 34) * .3, y), (-22, y)], ink(2.2), 3)
        it.line([(14, y), (70 - (y - 34) * .3, y)], ink(2), 3)


if __name__ == '__main__':
    render(paper_boat)
