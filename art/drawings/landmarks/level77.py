"""Arms, and the helmet of the knight who bore them."""
from landmark import ramp, render, rotated, soft
from mural import box, oval


def crossed_swords(it):
    steel, hilt, field, badge = ramp('steel', 'kfar', .45), ramp('brass', 'kfar', .5), ramp('indigo', 'kfar', .45), ramp('cream', 'kfar', .4)
    for angle in (-.78, .78):
        it.fill(rotated([(-9, 60), (-9, -116), (0, -136), (9, -116), (9, 60)], angle), steel(1.5))
        it.fill(rotated([(-5, 60), (-5, -114), (0, -126), (0, 60)], angle), steel(2.8))
        it.fill(rotated(box(-30, 58, 60, 12), angle), hilt(1.8))
        it.fill(rotated(box(-7, 70, 14, 34), angle), hilt(1.2))
        it.fill(rotated(oval(0, 110, 11, 11), angle), hilt(2))
    shield = soft((-60, -66), (0, -56), (60, -66), (56, 14), (0, 78), (-56, 14))
    it.fill(shield, badge(1.4))
    it.fill([(x * .86, y * .86) for x, y in shield], field(1.8))
    it.fill([(-8, -42), (8, -42), (8, 46), (-8, 46)], badge(2.2))
    it.fill([(-42, -16), (42, -16), (42, 0), (-42, 0)], badge(2.2))


def old_helmet(it):
    steel, plume = ramp('steel', 'kfar', .45), ramp('gel', 'kfar', .45)
    it.fill(soft((-6, -84), (-40, -124), (-96, -118), (-112, -72), (-84, -84), (-52, -68)), plume(1.9))
    it.fill(soft((-70, 74), (-72, -20), (-44, -76), (0, -92), (44, -76), (72, -20), (70, 74)), steel(1.4))
    it.fill(soft((-58, 66), (-60, -18), (-36, -66), (0, -80), (14, -70), (16, 66)), steel(2.2))
    it.fill([(-74, -22), (80, -22), (96, 10), (74, 40), (-74, 40)], steel(1.7))
    it.fill(box(-56, -10, 120, 10), steel(.2))
    for x in (14, 34, 54):
        it.fill(box(x, 12, 8, 18), steel(.5))
    it.fill(box(-84, 70, 168, 20), steel(1.2))


if __name__ == '__main__':
    render(crossed_swords, old_helmet)
