"""Thread for a needle as tall as a mountain."""
from landmark import ramp, render, rotated, soft
from mural import box
from outlines import curve


def threaded_needle(it):
    wood, yarn, steel = ramp('beam', 'mstorm', .35), ramp('indigo', 'mfar', .45), ramp('steel', 'mfar', .25)
    it.fill(box(-62, -50, 124, 112), yarn(1.3))
    for y in range(-46, 62, 12):
        it.fill(soft((-74, y + 4), (-62, y - 3), (62, y - 9), (74, y - 2), (62, y + 5), (-62, y + 10)), yarn(2.2))
        it.line([(-62, y + 1), (60, y - 6)], yarn(3), 2.5)
    for top in (-72, 62):
        it.fill(soft((-88, top), (88, top), (92, top + 13), (88, top + 26), (-88, top + 26), (-92, top + 13)), wood(1.2))
        it.fill(soft((-84, top + 3), (80, top + 3), (80, top + 17), (-84, top + 17)), wood(2.3))
    needle = [(-168, 0), (-60, -7), (110, -11), (152, -13), (168, -7), (172, 0), (168, 7), (152, 13), (110, 11), (-60, 7)]
    eye = [(112, 0), (122, -5), (152, -5), (160, 0), (152, 5), (122, 5)]
    lean = lambda points: [(x + 6, y - 4) for x, y in rotated(points, -.42)]
    it.fill(lean(needle), steel(1), hole=lean(eye))
    it.fill(lean([(x, y * .55 - 1) for x, y in needle if x < 112]), steel(2.8))
    (x, y), = lean([(136, 0)])
    it.line(curve([(x, y), (x + 26, y + 20), (x + 30, y + 62), (x + 6, y + 88), (x + 18, y + 124), (x + 44, y + 136)], 6), yarn(1.6), 9)


if __name__ == '__main__':
    render(threaded_needle)
