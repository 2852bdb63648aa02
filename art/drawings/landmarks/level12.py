"""A woodcutter's tools, and he was no small man."""
from landmark import ramp, render, soft
from mural import box, oval


def giants_axe(it):
    wood, iron = ramp('loam', 'hfar', .3), ramp('steel', 'hfar', .45)
    it.line([(-20, 150), (-2, 0), (34, -132)], wood(1.2), 27)
    it.line([(-23, 150), (-5, 0), (30, -130)], wood(2.3), 13)
    it.fill([(-40, 96), (30, 104), (44, 152), (-30, 196), (-108, 176), (-66, 146)], iron(1.3))
    it.fill([(-34, 106), (20, 112), (30, 146), (-30, 180), (-70, 166), (-50, 146)], iron(2.3))


def long_saw(it):
    iron, wood = ramp('steel', 'hfar', .45), ramp('loam', 'hfar', .3)
    teeth = [(x, 24 + (18 if k % 2 else 0)) for k, x in enumerate(range(150, -151, -15))]
    it.fill([(-150, -18), (0, -34), (150, -18), *teeth], iron(1.4))
    it.fill([(-146, -12), (0, -27), (146, -12), (146, 12), (-146, 12)], iron(2.4))
    for x in (-160, 160):
        it.fill(box(x - 11, -70, 22, 104), wood(1.2))
        it.fill(box(x - 7, -66, 10, 96), wood(2.4))


if __name__ == '__main__':
    render(giants_axe, long_saw)
