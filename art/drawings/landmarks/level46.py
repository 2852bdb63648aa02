"""The white flag of a bridge that has surrendered."""
from landmark import ramp, render
from mural import box, oval
from outlines import curve


def white_flag(it):
    wood, cloth = ramp('beam', 'mnear', .3), ramp('white', 'mfar', .3)
    it.fill(box(-118, -150, 14, 300), wood(1.1))
    it.fill(box(-115, -150, 6, 300), wood(2.1))
    it.fill(oval(-111, -154, 13, 13), wood(1.6))
    upper = curve([(-104, -138), (-40, -152), (30, -124), (94, -142), (138, -128)], 6)
    lower = curve([(126, -22), (84, -34), (24, -14), (-44, -40), (-104, -26)], 6)
    it.fill(upper + lower, cloth(1.2))
    it.fill([(x * .97 - 3, y * .93 - 6) for x, y in upper + lower], cloth(1.9))
    for x in (-60, 4, 62):
        it.line([(x, -124), (x + 8, -82), (x - 2, -44)], cloth(1.3), 6)
    it.fill(box(34, -84, 34, 32), cloth(1.2))                        # patched, and not for the first time
    it.fill(box(37, -81, 28, 26), cloth(2.4))


if __name__ == '__main__':
    render(white_flag)
