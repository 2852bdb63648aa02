"""The stump that the trunk came from."""
from landmark import ramp, render, soft
from mural import oval


def stump_and_axe(it):
    bark, wood, iron = ramp('loam', 'hfar', .35), ramp('straw', 'hfar', .45), ramp('steel', 'hfar', .35)
    it.fill(soft((-96, -30), (-92, 40), (-132, 92), (132, 92), (92, 40), (96, -30)), bark(1.3))
    for x in (-62, -20, 26, 66):
        it.line([(x, -12), (x * 1.05, 40), (x * 1.25, 88)], bark(2), 8)
    it.fill(oval(0, -32, 96, 27), bark(1))
    for size, step in ((.93, 2.4), (.72, 1.8), (.66, 2.5), (.45, 1.8), (.39, 2.5), (.2, 1.8)):
        it.fill(oval(0, -33, 96 * size, 27 * size), wood(step))
    it.line([(34, -44), (120, -128)], bark(1.1), 15)
    it.line([(34, -46), (116, -126)], bark(2.6), 7)
    it.fill([(8, -58), (32, -86), (58, -60), (44, -30), (20, -18)], iron(1.6))
    it.fill([(14, -54), (32, -74), (44, -62), (24, -30)], iron(2.8))


if __name__ == '__main__':
    render(stump_and_axe)
