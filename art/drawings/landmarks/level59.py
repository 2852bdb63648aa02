"""A street lamp, and a rowing boat for the flooded street."""
from landmark import ramp, render, soft
from mural import box, oval


def street_lamp(it):
    iron, light = ramp('slate', 'vnear', .4), ramp('amber', 'vfar', .35)
    it.fill(box(-8, -40, 16, 170), iron(1.1))
    it.fill(box(-5, -40, 6, 170), iron(2.3))
    it.fill(soft((-26, 130), (-18, 100), (18, 100), (26, 130)), iron(1.3))
    it.fill(oval(0, -76, 66, 62), light(3), .25)
    it.fill([(-24, -44), (24, -44), (36, -104), (-36, -104)], iron(1.1))
    it.fill([(-17, -50), (17, -50), (27, -98), (-27, -98)], light(2.7))
    it.fill([(-46, -104), (46, -104), (0, -136)], iron(1.3))
    it.line([(-30, -14), (30, -14)], iron(1.3), 9)


def rowing_boat(it):
    wood, paint, oar = ramp('beam', 'vnear', .3), ramp('indigo', 'vnear', .45), ramp('thatch', 'vfar', .35)
    it.line([(-20, -30), (112, 74)], oar(1.6), 9)
    it.fill(soft((88, 52), (128, 72), (144, 104), (112, 92)), oar(2.2))
    it.fill(soft((-150, -34), (-120, 22), (-84, 50), (84, 50), (124, 20), (152, -38), (60, -10), (-60, -10)), paint(1.4))
    it.fill(soft((-138, -18), (-112, 18), (-80, 38), (60, 38), (90, 12), (60, 0), (-60, 0)), paint(2.1))
    it.line([(-150, -36), (-60, -10), (60, -10), (152, -40)], wood(2.4), 11)


if __name__ == '__main__':
    render(street_lamp, rowing_boat)
