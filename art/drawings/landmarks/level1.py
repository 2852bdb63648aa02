"""The spyglass of somebody who kept watch here."""
from landmark import ramp, render
from mural import oval


def lookouts_spyglass(it):
    brass, tube, wood = ramp('brass', 'bfar', .45), ramp('leather', 'bmid', .5), ramp('beam', 'bmid', .4)
    for x in (-62, 0, 62):
        it.fill([(-7, -6), (7, -6), (x + 7, 124), (x - 7, 124)], wood(1.6 if x else 2.4))
    along = lambda a, b, half: [(a, -a * .3 - 24 - half), (b, -b * .3 - 24 - half * 1.1), (b, -b * .3 - 24 + half * 1.1), (a, -a * .3 - 24 + half)]
    it.fill(along(-116, -40, 17), tube(1.3))
    it.fill(along(-40, 40, 24), tube(1.8))
    it.fill(along(40, 116, 32), tube(2.3))
    for a, half in ((-122, 21), (-46, 28), (34, 35), (104, 40)):
        it.fill(along(a, a + 14, half), brass(2.4))
    it.fill(oval(0, -4, 15, 15), brass(1.4))


if __name__ == '__main__':
    render(lookouts_spyglass)
