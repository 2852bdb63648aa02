"""A toadstool as everybody draws it."""
from landmark import ramp, render, soft
from mural import oval


def toadstool(it):
    cap, spot, stem = ramp('plum', 'fmid', .4), ramp('cream', 'ffar', .4), ramp('wallpale', 'ffar', .45)
    it.fill(soft((-30, -30), (-26, 60), (-44, 128), (44, 128), (26, 60), (30, -30)), stem(1.3))
    it.fill(soft((-22, -26), (-18, 60), (-32, 120), (8, 120), (4, 60), (8, -26)), stem(2.2))
    it.fill(soft((-40, 8), (0, 0), (40, 8), (48, 34), (0, 26), (-48, 34)), spot(2))
    it.fill(soft((-134, -14), (-112, -78), (-54, -122), (0, -132), (54, -122), (112, -78), (134, -14), (60, -30), (0, -34), (-60, -30)), cap(1.3))
    it.fill(soft((-122, -26), (-102, -76), (-50, -112), (0, -122), (26, -114), (64, -78), (78, -38), (0, -44), (-60, -40)), cap(2))
    for x, y, wide, high in ((-72, -72, 19, 15), (-18, -98, 20, 13), (34, -70, 22, 17), (-28, -56, 11, 7), (88, -52, 14, 13), (60, -108, 10, 6)):
        it.fill(oval(x, y, wide, high), spot(2.6))


if __name__ == '__main__':
    render(toadstool)
