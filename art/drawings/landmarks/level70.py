"""The pump in the square."""
from landmark import ramp, render, soft
from mural import box, oval


def town_pump(it):
    iron, water = ramp('gel', 'vnear', .45), ramp('ice', 'vfar', .35)
    it.line([(14, -72), (72, -84), (104, -30)], iron(1.1), 15)
    it.fill(oval(105, -26, 12, 12), iron(2.2))
    it.fill(box(-32, -64, 64, 190), iron(1.3))
    it.fill(box(-24, -64, 25, 190), iron(2.4))
    it.fill(soft((-42, -60), (-34, -92), (0, -110), (34, -92), (42, -60)), iron(1.5))
    it.fill(oval(0, -116, 12, 12), iron(2.2))
    it.fill([(-28, -34), (-92, -22), (-106, 6), (-82, 8), (-72, -2), (-28, -2)], iron(1.6))
    for y, size in ((26, 9), (54, 12), (86, 10)):
        it.fill(soft((-94, y - size * 1.6), (-94 + size, y), (-94, y + size), (-94 - size, y)), water(2.2))
    it.fill(box(-46, 110, 92, 18), iron(1.1))


if __name__ == '__main__':
    render(town_pump)
