"""The great machine that was never finished: half its plates are missing, and scaffolding still leans on it."""
from math import cos, pi, sin

from art import Volume, at, face, sprite
from outlines import Sketch, outline

sketch = Sketch()


def sharp(*points):
    return outline([(*point, 0) for point in points])


def box(left, top, right, bottom):
    return sharp((left, top), (right, top), (right, bottom), (left, bottom))


def disc(x, y, radius, squash=1):
    return (f'M{x - radius},{y} A{radius},{radius * squash} 0 1 1 {x + radius},{y} '
            f'A{radius},{radius * squash} 0 1 1 {x - radius},{y}Z')


def cog(x, y, radius, teeth):
    points = []
    for k in range(teeth):
        for size, part in ((.84, -.3), (1, -.18), (1, .18), (.84, .3)):
            angle = 2 * pi * (k + part) / teeth
            points.append((x + radius * size * cos(angle), y + radius * size * sin(angle)))
    return sharp(*points)


def solid(*shapes, **more):
    return Volume((sketch.add(*shapes), at(0, 0)), **more)


def mark(*shapes):
    return face((sketch.add(*shapes), at(0, 0)))


def stripes(left, top, right, bottom, step=26):
    return [('ink', sharp((x, top), (x + step * .5, top), (x + step * .5 - 8, bottom), (x - 8, bottom)))
            for x in range(left + 10, right - 12, step)]


def scaffold(x, top, bottom, wide):
    poles = [('leather', box(x, top, x + 5, bottom)), ('leather', box(x + wide, top, x + wide + 5, bottom))]
    planks = [('leather_l', box(x - 9, y, x + wide + 14, y + 6)) for y in range(top + 16, bottom, 62)]
    braces = [('leather_d_s 3.4', sharp((x + 2, y + 6), (x + wide + 2, y + 56))[:-1]) for y in range(top + 16, bottom - 50, 62)]
    return [solid(*braces, *poles, bevel=2), solid(*planks, bevel=2)]


def machine():
    crane = [solid(('steel_d', sharp((-226, -120), (-206, -120), (-70, -404), (-52, -416), (-58, -396), (-196, -104))), bevel=5),
             solid(('hazard', sharp((-196, -180), (-180, -188), (-166, -220), (-182, -214))),
                   ('hazard', sharp((-148, -284), (-132, -290), (-118, -322), (-134, -316))), bevel=3),
             solid(('steel_l_s 3', sharp((-56, -408), (-56, -300))[:-1]), bevel=1),
             solid(('steel_d', sharp((-70, -304), (-42, -304), (-46, -290), (-66, -290))), ('steel_l_s 5', 'M-56,-290 C-56,-262 -34,-262 -36,-280'), bevel=3)]
    wheels = [solid(('steel_dd', sharp((-214, 96), (196, 96), (226, 128), (196, 168), (-206, 168), (-236, 130))), bevel=10)]
    for x in range(-186, 200, 62):
        wheels += [solid(('steel', cog(x, 132, 30, 10)), bevel=6), solid(('brass', disc(x, 132, 11)), bevel=5)]
    frame = [solid(('ink_l', sharp((-222, -96), (-150, -158), (60, -158), (110, -120), (206, -96), (222, 100), (-222, 100))), bevel=8)]
    ribs = [('steel_d', box(x, -150, x + 9, 100)) for x in range(-90, 80, 38)] + [('steel_d', box(-110, y, 90, y + 8)) for y in (-96, -30, 44)]
    heart = [solid(('fire_d', disc(-6, 0, 46)), bevel=14), solid(('fire_l', disc(-6, 0, 32)), bevel=12), mark(('amber_ll', disc(-12, -8, 14)))]
    pipes = [solid(('brass_d', outline([(-100, 70), (-60, 84), (-20, 60), (30, 84), (96, 66), (96, 78), (30, 97), (-20, 73), (-60, 97), (-100, 83)])), bevel=5)]
    left = [solid(('steel', sharp((-232, -92), (-152, -164), (-104, -164), (-96, -110), (-112, -40), (-92, 20), (-106, 104), (-232, 104))), bevel=14),
            solid(('hazard', box(-230, 56, -108, 78)), *stripes(-230, 56, -108, 78), bevel=3)]
    right = [solid(('steel', sharp((64, -164), (116, -126), (210, -100), (236, -40), (230, 104), (86, 104), (98, 30), (78, -30), (94, -90))), bevel=14),
             solid(('hazard', box(92, 56, 229, 78)), *stripes(92, 56, 229, 78), bevel=3)]
    rivets = [('steel_dd', disc(x, y, 3)) for x, y in ((-214, -76), (-170, -120), (-122, -146), (-214, 30), (-122, 30), (-122, 92), (-214, 92),
                                                      (108, -104), (196, -84), (216, -30), (104, 92), (214, 92), (112, 34), (216, 34))]
    eyes = [solid(('steel_dd', disc(150, -30, 38)), bevel=6), solid(('gel', disc(150, -30, 28)), bevel=12),
            mark(('gel_ll', disc(140, -42, 8)), ('steel_dd', sharp((108, -70), (194, -36), (194, -72), (112, -84)))),
            solid(('steel_dd', disc(-168, -20, 26)), bevel=6), mark(('ink', disc(-168, -20, 18)), ('steel_s 3', 'M-176,-28 L-160,-12 M-160,-28 L-176,-12'))]
    guns = []
    for y, length in ((-2, 252), (26, 244)):
        guns += [solid(('steel_d', box(196, y - 9, length, y + 9)), bevel=6), solid(('brass', box(length - 8, y - 12, length + 3, y + 12)), bevel=4)]
    top = [solid(('steel_d', sharp((-60, -156), (-52, -206), (22, -206), (34, -156))), bevel=8),
           solid(('brass', box(-58, -214, 28, -202)), bevel=4)]
    chimney = [solid(('steel_d', box(x, -232 - tall, x + 20, -150)), ('brass', box(x - 4, -238 - tall, x + 24, -228 - tall)), bevel=6)
               for x, tall in ((-140, 0), (-112, 18))]
    return [*crane, *chimney, *top, *frame, solid(*ribs, bevel=3), *pipes, *heart, *guns, *left, *right, mark(*rivets), *eyes, *wheels,
            *scaffold(-60, -140, 166, 92)]


if __name__ == '__main__':
    picture = machine()
    sprite('bosses', 'spr_prototypeobject', sketch.defs, [picture], box=(-240, -160, 236, 168), scale=1, density=2, lines=1.4,
           area=(-246, -424, 506, 600))
