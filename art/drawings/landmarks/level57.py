"""An empty eggshell, and a feather that the chick has lost."""
from landmark import ramp, render, soft, tapered
from mural import oval


def eggshell(it):
    shell, spot = ramp('cream', 'mstorm', .3), ramp('gel', 'mstorm', .5)
    it.fill([(-112, -34), (-78, -62), (-50, -22), (-18, -70), (14, -28), (48, -76), (76, -30), (112, -52), (104, -8), (-100, -8)], shell(1))
    outer = [(-112, -34), (-84, -4), (-54, -34), (-24, 0), (10, -36), (42, 2), (76, -34), (112, -52), (110, 20), (78, 78), (0, 100), (-78, 78), (-110, 20)]
    it.fill(outer, shell(1.8))
    it.fill([(-106, -22), (-84, 6), (-54, -24), (-24, 10), (10, -26), (34, 10), (52, 44), (0, 82), (-66, 66), (-98, 20)], shell(2.6))
    for x, y, size in ((-70, 36, 13), (-30, 60, 9), (-34, 24, 7), (16, 34, 14), (54, 62, 9), (72, 14, 10), (-6, 82, 7), (88, -14, 6)):
        it.fill(oval(x, y, size, size * .8), spot(1.9))


def lost_feather(it):
    plume = ramp('bear', 'mstorm', .5)
    it.fill(soft((-110, 66), (-66, -2), (20, -66), (112, -92), (92, -30), (24, 36), (-62, 70)), plume(1.6))
    it.fill(soft((-92, 52), (-54, -4), (24, -56), (98, -82), (30, -20), (-60, 50)), plume(2.4))
    it.fill(tapered((-138, 96, 5), (-40, 22, 5), (60, -50, 3), (106, -86, 1)), plume(3.2))
    for x, y in ((-44, 62), (8, 42), (52, 8)):
        it.fill([(x, y), (x - 12, y - 26), (x + 14, y - 12)], plume(.9))


if __name__ == '__main__':
    render(eggshell, lost_feather)
