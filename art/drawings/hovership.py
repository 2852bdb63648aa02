"""Veziviv's hovership, the seventh boss: a tin pike with a deck on its back, and the claw that it spits."""
from math import pi, sin

from art import Volume, at, face, parts, sprite

PARTS = parts('hovership')
FRAMES = 6
HERE = at(0, 0)


def ship(i, eye='eye', gape=4, broken=False):
    """The deck lies at 0 and never tilts, as Wren may stand on it. gape: degrees that the jaw hangs."""
    wave = sin(2 * pi * i / FRAMES)
    jaw = at(38, 24, gape + 3 * wave)

    def jet(x, y, dark):
        lick = (.25 + .35 * ((i + dark) % 3 == 0)) if broken else .9 + .25 * (-1) ** (i + dark)
        return [face(('flame', at(x - 2, y + 11, 12, 1, lick))), Volume(('jet', at(x, y, 12)), bevel=4, dark=dark * .8)]

    frame = [*jet(-24, 33, 1), *jet(38, 34, 1),
             Volume(('tail', at(-66, 13, -14 * broken + 3 * wave, 1 + .06 * wave, 1)), bevel=3),
             Volume(('stack', at(-50, 0, -10)), bevel=3), Volume(('stack', at(-37, 3, -10, .85, .85)), bevel=3),
             Volume(('lens', at(0, 37)), bevel=3), face(('throat', HERE), ('lower_throat', jaw)),
             Volume(('upper_teeth', HERE), bevel=1), Volume(('lower_teeth', jaw), bevel=1), Volume(('jaw', jaw), bevel=5),
             Volume(('hull', HERE), bevel=11), face(('seams', HERE)),
             Volume(*(('port', at(x, 16)) for x in (-38, -18, 2)), bevel=2), Volume(('deck', HERE), bevel=1.6),
             Volume(('socket', at(52, 14)), bevel=3), face((eye, at(52, 14))),
             *jet(-38, 35, 0), *jet(24, 37, 0)]
    for k, x in enumerate((-54, -41)):
        age = (i / FRAMES + k / 2) % 1
        size = (1.7 if broken else 1) * (.5 + age)
        frame.append(Volume(('soot' if broken else 'steam', at(x - 14 * age, -25 + 6 * k - 14 * age, 0, size, size)),
                            flat=True, line=False, see_through=.15 + .6 * age))
    if broken:
        frame.append(face(*(('bolt', at(x, 8 + 9 * ((i + k) % 3), 60 * (i + k) % 360)) for k, x in enumerate((-52, -14, 20, 74)))))
    return frame


def claw(i, grip):
    """It flies to the right, fingers first. grip: 0 open .. 1 closed."""
    turn = 20 * grip - 16
    return [face(('flame', at(-24, 0, 90, .6, .5 + .2 * (i % 2)))), Volume(('rocket', HERE), bevel=4),
            Volume(('finger', at(-7, -8, turn)), ('finger', at(-7, 8, -turn, 1, -1)), bevel=2.4),
            Volume(('wrist', HERE), bevel=3), face(('eye_red', at(-14, 0, 0, .5, .5)))]


if __name__ == '__main__':
    for name, look, speed in (('spr_hovership', {}, .2), ('spr_hovershipfire', dict(eye='eye_red', gape=24), .2),
                              ('spr_hovershipdamage', dict(eye='eye_out', gape=14, broken=True), .25)):
        sprite('bosses', name, PARTS, [ship(i, **look) for i in range(FRAMES)], box=(-68, 0, 68, 36), speed=speed, scale=1)
    # Its box is so large that every gun hits it while it holds the hero.
    sprite('bosses', 'spr_boss7claw', PARTS, [claw(i, grip) for i, grip in enumerate((0, .3, .6, 1, .6, .3))],
           box=(-22, -24, 26, 24), speed=.15, scale=1)
