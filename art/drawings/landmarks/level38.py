"""The toll bar, and a purse to pay with."""
from math import cos, sin

from landmark import angles, ramp, render, soft
from mural import box, oval


def toll_bar(it):
    pole, post = ramp('snow', 'mfar', .2), ramp('beam', 'mnear', .35)
    it.fill(box(-112, -12, 34, 108), post(1.2))
    it.fill(box(-107, -7, 20, 103), post(2))
    for k in range(8):
        at = lambda part: (-96 + 226 * part, 4 - 92 * part)
        (ax, ay), (bx, by) = at(k / 8), at((k + 1) / 8)
        it.fill([(ax - 4, ay - 11), (bx - 4, by - 11), (bx + 4, by + 9), (ax + 4, ay + 9)], (pole if k % 2 else post)(1 if not k % 2 else 2.6))
    it.fill(oval(-95, 4, 17, 17), post(1))
    it.fill(oval(-96, 3, 10, 10), post(2.6))


def toll_purse(it):
    hide, cord = ramp('leather', 'mnear', .5), ramp('cream', 'mnear', .4)
    it.fill(soft((-40, -64), (-70, -8), (-92, 54), (-56, 92), (56, 92), (92, 54), (70, -8), (40, -64)), hide(1.5))
    it.fill(soft((-36, -56), (-64, -4), (-82, 50), (-54, 80), (34, 82), (66, 44), (50, -8), (30, -56)), hide(2.1))
    it.fill(soft((-30, -66), (-66, -98), (-20, -92), (8, -102), (34, -90), (62, -98), (32, -66)), hide(1.9))
    it.line([(-38, -64), (0, -58), (38, -64)], cord(2.6), 11)
    it.line([(34, -62), (58, -40), (52, -14)], cord(2.6), 6)
    for angle in angles(10):
        it.line([(26 * cos(angle), 22 + 26 * sin(angle)), (34 * cos(angle), 22 + 34 * sin(angle))], hide(1.3), 5)
    it.fill(oval(0, 22, 25, 25), hide(1.3), hole=oval(0, 22, 16, 16))


if __name__ == '__main__':
    render(toll_bar, toll_purse)
