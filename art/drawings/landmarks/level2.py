"""The frog that lives by the spring."""
from landmark import ramp, render, soft
from mural import oval


def spring_frog(it):
    skin, moss, eye = ramp('stone', 'bmid', .5), ramp('moss', 'bmid', .45), ramp('amber', 'bfar', .4)
    for side in (-1, 1):
        it.fill(soft((side * 34, 62), (side * 92, 22), (side * 122, 70), (side * 108, 112), (side * 44, 112)), skin(1.3))
        it.fill(soft((side * 20, 112), (side * 26, 92), (side * 66, 98), (side * 70, 112)), skin(2.3))
    it.fill(soft((-74, 106), (-88, 30), (-78, -30), (0, -52), (78, -30), (88, 30), (74, 106)), skin(1.8))
    it.fill(soft((-52, 104), (-56, 44), (0, 30), (56, 44), (52, 104)), skin(2.7))
    for side in (-1, 1):
        it.fill(oval(side * 50, -48, 29, 29), skin(1.8))
        it.fill(oval(side * 50, -50, 20, 20), eye(2.6))
        it.fill(oval(side * 54, -48, 13, 6), skin(0))
    it.line([(-72, -2), (-40, 18), (0, 24), (40, 18), (72, -2)], skin(.5), 7)
    it.fill(soft((-30, -50), (-8, -66), (26, -58), (30, -38), (0, -32), (-24, -36)), moss(2.2))


if __name__ == '__main__':
    render(spring_frog)
