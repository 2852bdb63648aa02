"""A padlock and its key, as the room is a flight of locks."""
from landmark import ramp, render
from mural import blunt, box, oval


def padlock(it):
    steel, brass = ramp('steel', 'vnear', .4), ramp('brass', 'vfar', .5)
    for colour, width in ((steel(1.2), 27), (steel(2.5), 13)):
        it.line([(-46, 0), (-46, -56), (-30, -86), (0, -98), (30, -86), (46, -56), (46, 0)], colour, width)
    it.fill(blunt(box(-82, -16, 164, 122), 18), brass(1.2))
    it.fill(blunt(box(-74, -9, 138, 102), 16), brass(2))
    it.fill(oval(0, 32, 19, 19), steel(.3))
    it.fill([(-8, 36), (8, 36), (14, 76), (-14, 76)], steel(.3))


def great_key(it):
    brass = ramp('brass', 'vfar', .5)
    it.fill(oval(-92, 0, 46, 46), brass(1.2), hole=oval(-92, 0, 26, 26))
    it.fill(oval(-92, 0, 40, 40), brass(2.2), hole=oval(-92, 0, 31, 31))
    it.fill(box(-50, -11, 186, 22), brass(1.2))
    it.fill(box(-50, -7, 180, 9), brass(2.4))
    for x, long in ((76, 46), (104, 34), (126, 50)):
        it.fill(box(x, 6, 16, long), brass(1.4))


if __name__ == '__main__':
    render(padlock, great_key)
