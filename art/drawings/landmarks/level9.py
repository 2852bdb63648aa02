"""Jelly, and the spoon for it."""
from landmark import ramp, render, soft
from mural import oval


def jelly(it):
    gel, plate, fruit = ramp('gel', 'hfar', .5), ramp('cream', 'hfar', .35), ramp('plum', 'hfar', .3)
    it.fill(soft((-128, 70), (-108, 88), (108, 88), (128, 70)), plate(1.5))
    body = soft((-100, 72), (-84, -10), (-54, -66), (54, -66), (84, -10), (100, 72))
    it.fill(body, gel(1.5))
    for x in (-72, -36, 0, 36, 72):
        it.fill(soft((x * .62 - 9, -58), (x - 12, 20), (x * 1.12 - 14, 66), (x * 1.12 + 14, 66), (x + 12, 20), (x * .62 + 9, -58)), gel(2.3))
    it.fill(soft((-56, -62), (0, -76), (56, -62), (0, -52)), gel(3))
    it.fill(oval(0, -84, 17, 17), fruit(2.2))
    it.line([(4, -98), (20, -122)], fruit(1), 5)


def jelly_spoon(it):
    metal = ramp('steel', 'hfar', .4)
    it.fill([(-8, -40), (8, -40), (15, 140), (-15, 140)], metal(1.3))
    it.fill([(-5, -40), (1, -40), (3, 140), (-10, 140)], metal(2.6))
    bowl = soft((0, -146), (40, -114), (42, -66), (12, -34), (-12, -34), (-42, -66), (-40, -114))
    it.fill(bowl, metal(1.3))
    it.fill([(x * .78 - 2, y * .86 - 13) for x, y in bowl], metal(2.2))
    it.fill(oval(-14, -112, 8, 17), metal(3.4))


if __name__ == '__main__':
    render(jelly, jelly_spoon)
