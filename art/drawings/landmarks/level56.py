"""The bell's clapper, and how loud it is."""
from math import cos, sin

from landmark import ramp, render, tapered
from mural import oval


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
    render(bell_clapper, ringing_left, ringing_right)
