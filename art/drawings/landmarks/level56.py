"""The bell, its great clapper, and how loud it is."""
from math import cos, sin

from landmark import ramp, render, soft, tapered
from mural import box, oval


def storm_bell(it):
    """On its frame."""
    wood, brass = ramp('beam', 'mnear', .25), ramp('brass', 'snow', .35)
    for side in (-1, 1):
        it.line([(side * 88, -54), (side * 88, 90)], wood(1.4), 15)
        it.line([(side * 88, -20), (side * 56, -54)], wood(1.8), 10)
    it.fill(box(-104, -64, 208, 18), wood(1.4))
    it.fill(box(-102, -62, 202, 8), wood(2.4))
    it.fill(oval(0, 46, 13, 12), brass(.9))
    it.fill(soft((-10, -48), (10, -48), (28, -32), (33, 2), (42, 24), (56, 38), (52, 46), (-52, 46), (-56, 38), (-42, 24), (-33, 2), (-28, -32)), brass(1.3))
    it.fill(soft((-10, -44), (4, -44), (18, -30), (22, 4), (28, 22), (34, 34), (-46, 36), (-36, 22), (-27, 2), (-22, -30)), brass(2.2))
    it.fill(tapered((-13, -32, 4), (-16, -4, 6), (-25, 22, 6)), brass(3))
    it.line([(-39, 24), (39, 24)], brass(1.4), 4)


def cracked_bell(it):
    storm_bell(it)
    crack = [(20, 48), (10, 33), (23, 20), (7, 3), (17, -12), (12, -24)]
    for (ax, ay), (bx, by), width in zip(crack, crack[1:], (8, 7, 6, 5, 3)):
        it.line([(ax, ay), (bx, by)], ramp('beam', 'mnear', .25)(1.1), width)


def bell_clapper(it):
    iron = ramp('steel', 'mnear', .4)
    it.fill(tapered((0, -150, 11), (0, -40, 14), (0, 70, 22)), iron(1))
    it.fill(tapered((-3, -150, 5), (-3, -40, 7), (-4, 70, 11)), iron(2.2))
    it.fill(oval(0, 92, 52, 50), iron(1))
    it.fill(oval(-5, 86, 42, 40), iron(2))
    it.fill(oval(-18, 70, 14, 11), iron(3))
    it.fill(oval(0, -150, 17, 17), iron(1), hole=oval(0, -150, 8, 8))


def ringing(it, side):
    air = ramp('msun', 'snow', .35)
    for out, width in ((70, 11), (112, 13), (154, 15), (196, 17)):
        it.line([(side * (out * cos(k / 10) - 124), out * sin(k / 10)) for k in range(-7, 8)], air(3), width, .8)


def ringing_left(it):
    ringing(it, -1)


def ringing_right(it):
    ringing(it, 1)


if __name__ == '__main__':
    render(storm_bell, cracked_bell, bell_clapper, ringing_left, ringing_right)
