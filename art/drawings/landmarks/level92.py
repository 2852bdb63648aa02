"""A ship in a bottle, and a larger one for the room, which is a bottle itself."""
from landmark import ramp, render, soft
from mural import box, oval
from outlines import curve

HULL, SAIL, MAST, GLASS = ramp('leather', 'lfar', .4), ramp('white', 'lfar', .35), ramp('beam', 'lfar', .3), ramp('lsky', 'white', .35)


def ship(it, x, y, size):
    at = lambda points: [(x + a * size, y + b * size) for a, b in points]
    for mast, top, wide in ((-62, -92, 26), (0, -122, 34), (58, -88, 24)):
        it.line(at([(mast, 20), (mast, top)]), MAST(1.4), 6 * size)
        for part, full in ((.08, .8), (.46, 1)):
            up, deep = top * (1 - part) + 8, -top * .32
            it.fill(at(soft((mast - wide * full, up), (mast + wide * full, up), (mast + wide * full + 9, up + deep * .55), (mast + wide * full, up + deep),
                            (mast - wide * full, up + deep), (mast - wide * full + 9, up + deep * .5))), SAIL(1.9))
        it.fill(at([(mast, top), (mast + 24, top + 7), (mast, top + 14)]), HULL(2.4))
    it.line(at([(84, 4), (126, -26)]), MAST(1.4), 6 * size)
    it.fill(at(soft((-104, -14), (-84, 6), (84, 6), (104, -4), (84, 44), (-84, 44))), HULL(1.7))
    it.line(at([(-92, 12), (92, 12)]), HULL(3), 6 * size)
    for hole in (-56, -20, 16, 52):
        it.fill(at(oval(hole, 26, 6, 6)), HULL(.7))


def ship_in_a_bottle(it):
    outline = soft((-104, 0), (-96, -40), (-60, -50), (30, -50), (62, -34), (76, -16), (108, -15), (108, 15), (76, 16), (62, 34), (30, 50), (-60, 50), (-96, 40))
    it.fill(outline, GLASS(2.6), .75)
    it.fill(soft((-98, 20), (-40, 15), (20, 22), (70, 18), (56, 38), (28, 46), (-60, 46), (-90, 40)), GLASS(1.2))
    ship(it, -26, 10, .4)
    it.fill(box(102, -13, 26, 26), HULL(2.5))
    it.line(curve([(-84, -24), (-62, -39), (-20, -41)], 5), SAIL(3), 7, .8)
    it.line([*outline, outline[0]], GLASS(3.5), 4)


def bottled_ship(it):
    ship(it, 0, 20, 1.05)


if __name__ == '__main__':
    render(ship_in_a_bottle, bottled_ship)
