"""The snail's head: it is at home."""
from landmark import ramp, render, soft, tapered
from mural import oval


def snails_head(it):
    skin, eye = ramp('straw', 'bmid', .5), ramp('cream', 'bfar', .3)
    for x, top in ((-70, -128), (-18, -142)):
        it.fill(tapered((-30 + x * .2, -20, 15), (x * .8, -70, 10), (x, top + 14, 9)), skin(1.5))
        it.fill(oval(x, top, 25, 25), eye(1.6))
        it.fill(oval(x - 2, top - 2, 20, 20), eye(2.8))
        it.fill(oval(x - 8, top + 2, 9, 10), skin(0))
    it.fill(soft((-98, 20), (-92, -28), (-46, -46), (10, -28), (60, 14), (146, 56), (146, 104), (-84, 104), (-104, 70)), skin(1.5))
    it.fill(soft((-86, 18), (-80, -18), (-44, -34), (4, -18), (48, 22), (130, 66), (60, 74), (-50, 68), (-88, 52)), skin(2.2))
    it.line([(-92, 44), (-66, 60), (-38, 56)], skin(.6), 7)
    it.fill(oval(-40, 32, 11, 7), ramp('blush', 'bfar', .4)(2.2))


if __name__ == '__main__':
    render(snails_head)
