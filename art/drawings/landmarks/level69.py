"""What it costs to cross: a price for feet, for paws and for wheels."""
from landmark import ramp, render, soft
from mural import box, oval


def price_board(it):
    wood, board, ink = ramp('beam', 'vnear', .3), ramp('cream', 'vfar', .4), ramp('plum', 'vnear', .35)
    for x in (-66, 66):
        it.fill(box(x - 8, -20, 16, 150), wood(1.2))
    it.fill(box(-102, -108, 204, 150), wood(1.4))
    it.fill(box(-93, -99, 186, 132), board(1.9))
    for row, y in enumerate((-78, -33, 12)):
        if row == 0:                                                 # a foot
            it.fill(soft((-78, y + 8), (-66, y - 10), (-44, y - 6), (-40, y + 8), (-58, y + 13)), ink(1.5))
            for k in range(4):
                it.fill(oval(-36 + k * 2, y - 9 + k * 6, 4, 4), ink(1.5))
        elif row == 1:                                               # a paw
            it.fill(oval(-60, y + 5, 14, 10), ink(1.5))
            for x, dy in ((-76, -5), (-66, -13), (-54, -13), (-44, -5)):
                it.fill(oval(x, y + dy, 5, 6), ink(1.5))
        else:                                                        # a wheel
            it.fill(oval(-60, y, 17, 17), ink(1.5), hole=oval(-60, y, 11, 11))
            it.line([(-74, y), (-46, y)], ink(1.5), 4)
            it.line([(-60, y - 14), (-60, y + 14)], ink(1.5), 4)
        for k in range((1, 3, 5)[row]):
            it.fill(oval(-12 + k * 21, y, 8, 8), ink(2.4))


if __name__ == '__main__':
    render(price_board)
