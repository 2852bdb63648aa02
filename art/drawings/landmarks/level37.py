"""The mountain has toes."""
from landmark import ramp, render, soft


def mountains_toes(it):
    stone, nail = ramp('snow', 'mnear', .45), ramp('mfar', 'snow', .3)
    for x, wide, high in ((126, 25, 62), (83, 28, 76), (36, 30, 88), (-16, 33, 100), (-86, 48, 128)):
        toe = lambda grow: soft((x - wide - grow, 66), (x - wide * 1.02 - grow, 66 - high * .5), (x - wide * .6, 66 - high - grow),
                                (x + wide * .6, 66 - high - grow), (x + wide * 1.02 + grow, 66 - high * .5), (x + wide + grow, 66))
        it.fill(toe(3), stone(1))
        it.fill(toe(-2), stone(1.7))
        top = 66 - high
        it.fill(soft((x - wide * .56, top + 8), (x, top + 2), (x + wide * .56, top + 8), (x + wide * .5, top + high * .34),
                     (x, top + high * .44), (x - wide * .5, top + high * .34)), nail(3.2))
        for y in (.62, .72):
            it.line([(x - wide * .5, top + high * y), (x, top + high * (y + .04)), (x + wide * .5, top + high * y)], stone(1.1), 3)


if __name__ == '__main__':
    render(mountains_toes)
