"""What the hero leaves behind in the air and in the water for a moment."""
from math import cos, pi, sin

from art import Volume, at, sprite

PUFF, SPLASH = 6, 14        # frames that the game gives them


class Shapes:
    """Collects round pieces; each frame is a list of them."""

    def __init__(self):
        self.defs, self.frames = '', []

    def piece(self, colour, x, y, wide, high, turn=0, see_through=.1):
        name = f'p{len(self.defs)}'
        self.defs += f'<g id="{name}"><ellipse class="{colour}" rx="{wide:.2f}" ry="{high:.2f}"/></g>'
        return Volume((name, at(x, y, turn)), bevel=min(wide, high), see_through=see_through)


def puff():
    """The double jump: two clouds part under her feet."""
    shapes = Shapes()
    for i in range(PUFF):
        age = i / (PUFF - 1)
        frame = []
        for side in (-1, 1):
            for k, (ahead, size) in enumerate(((4, 4.2), (8, 3.4), (11.5, 2.3))):
                grown = size * (1 - age * .55) * (.8 + age * .5)
                frame.append(shapes.piece('white', side * (ahead + age * 9 * (1 + k * .25)), 32 + k * .8 - age * 2,
                                          grown * 1.25, grown * .8, see_through=.1 + .75 * age))
        shapes.frames.append(frame)
    sprite('hero', 'spr_doublejmp', shapes.defs, shapes.frames, scale=1, outline=False)


def splash():
    """Drops fly up from the water line and fall back; a ring spreads on it."""
    shapes = Shapes()
    for i in range(SPLASH):
        age = i / (SPLASH - 1)
        frame = [shapes.piece('white', 0, 0, 6 + 16 * age, 1.6 * (1 - age * .6), see_through=.25 + .7 * age)]
        for k in range(9):
            angle = pi * (.18 + .64 * k / 8)
            power = 17 + 7 * sin(k * 2.4)
            x = cos(angle) * power * age * 1.25
            y = -sin(angle) * power * 2.6 * age * (1 - age) * 1.6
            size = (1.5 + .9 * sin(k * 1.7) ** 2) * (1 - age * .5)
            frame.append(shapes.piece('white' if k % 3 else 'iris_ll', x, y, size, size * 1.35,
                                      90 - angle * 180 / pi, see_through=.05 + .6 * age * age))
        shapes.frames.append(frame)
    sprite('hero', 'spr_splash', shapes.defs, shapes.frames, scale=1, outline=False)


if __name__ == '__main__':
    puff()
    splash()
