"""The balanced rock in miniature, for those who only see its foot."""
from landmark import ramp, render, soft
from mural import oval
from outlines import curve


def rocking_boulder(it):
    stone, snow = ramp('mrock', 'mfar', .45), ramp('white', 'mfar', .2)
    boulder = soft((0, 2), (-52, -12), (-84, -44), (-72, -80), (-26, -98), (34, -96), (76, -72), (80, -36), (46, -8))
    it.fill(boulder, stone(1.4))
    it.fill([(x * .93 - 3, y * .93 - 4) for x, y in boulder], stone(2.3))
    it.fill(soft((-76, -72), (-26, -102), (34, -100), (74, -74), (50, -78), (34, -68), (14, -80), (-12, -70), (-36, -80), (-54, -66)), snow(2.3))
    it.line(curve([(34, -54), (24, -38), (34, -26), (28, -12)], 3), stone(1.3), 4)
    for x, y in ((-40, -42), (-26, -28), (8, -46)):
        it.fill(oval(x, y, 7, 5), stone(1.7))


def thin_peak(it):
    stone = ramp('mrock', 'mfar', .45)
    it.fill([(-5, 0), (5, 0), (14, 34), (22, 50), (36, 100), (-36, 100), (-20, 48), (-13, 30)], stone(1.4))
    it.fill([(-4, 2), (1, 2), (4, 34), (8, 52), (14, 100), (-31, 100), (-17, 50), (-11, 31)], stone(2.4))
    for side in (-1, 1):
        it.line(curve([(side * 100, -78), (side * 112, -56), (side * 108, -32)], 4), stone(3.1), 6)


def propping_pole(it):
    """From under the boulder to the ground beside its peak."""
    wood = ramp('beam', 'mfar', .3)
    for x in (-78, 78):
        it.line([(x * .62, -22), (x * 1.15, 100)], wood(1.3), 15)
        it.line([(x * .62 - 2, -20), (x * 1.15 - 3, 100)], wood(2.4), 6)
        it.line([(x * .62 - 20, -22), (x * .62 + 20, -22)], wood(1.3), 12)


if __name__ == '__main__':
    render(rocking_boulder, thin_peak, propping_pole)
