"""Somebody practised balancing with less."""
from landmark import ramp, render, soft


def spinning_plate(it):
    wood, china, rim = ramp('beam', 'mfar', .3), ramp('white', 'mfar', .35), ramp('indigo', 'mfar', .45)
    it.fill([(-5, 110), (-3, -74), (3, -74), (5, 110)], wood(1.6))
    it.fill(soft((-78, -92), (-40, -70), (0, -64), (42, -76), (80, -104), (40, -98), (0, -92), (-40, -88)), china(1.1))
    it.fill(soft((-78, -92), (-30, -104), (40, -112), (80, -104), (36, -90), (-34, -82)), rim(2))
    it.fill(soft((-62, -92), (-26, -100), (36, -107), (64, -102), (30, -92), (-30, -86)), china(2))
    for side, x, y in ((-1, -98, -74), (1, 100, -88)):
        it.line([(x - side * 8, y - 24), (x + side * 4, y - 8), (x - side * 4, y + 10)], china(1.4), 5)


if __name__ == '__main__':
    render(spinning_plate)
