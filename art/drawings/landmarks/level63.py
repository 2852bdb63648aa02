"""The baker's sign, and fresh loaves."""
from landmark import ramp, render, soft
from mural import box
from outlines import curve


def pretzel_sign(it):
    crust, wood = ramp('bear', 'vfar', .35), ramp('beam', 'vnear', .3)
    it.fill(box(-120, -116, 14, 250), wood(1.2))
    it.fill(box(-120, -116, 234, 13), wood(1.6))
    it.line([(4, -104), (4, -74)], wood(2.4), 6)
    way = curve([(-44, 66), (10, 22), (66, -18), (58, -62), (14, -66), (4, -30), (-6, -66), (-50, -62), (-58, -18), (-2, 22), (52, 66)], 8)
    it.line(way, crust(1.2), 33)
    it.line([(x - 2, y - 3) for x, y in way], crust(2.1), 21)
    for x, y in way[4::9]:
        it.line([(x - 4, y - 5), (x + 2, y - 3)], crust(4), 6)


def fresh_loaves(it):
    crust, board = ramp('bear', 'wallpale', .45), ramp('beam', 'wallpale', .35)
    for x, y, wide in ((-74, 22, 62), (64, 22, 62), (-4, -38, 68)):
        it.fill(soft((x - wide, y + 34), (x - wide * .9, y - 16), (x, y - 38), (x + wide * .9, y - 16), (x + wide, y + 34), (x, y + 40)), crust(1.4))
        it.fill(soft((x - wide * .85, y + 26), (x - wide * .76, y - 12), (x, y - 30), (x + wide * .6, y - 12), (x + wide * .6, y + 22)), crust(2.1))
        for k in (-.4, 0, .4):
            it.line([(x + wide * k - 8, y - 18), (x + wide * k + 8, y + 10)], crust(3.2), 7)
    it.fill(box(-150, 60, 300, 15), board(1.4))


if __name__ == '__main__':
    render(pretzel_sign, fresh_loaves)
