"""The organ."""
from landmark import ramp, render
from mural import box, oval


def organ_pipes(it):
    tin, case = ramp('brass', 'snear', .62), ramp('snear', 'marble', .55)
    it.fill(box(-168, -64, 336, 214), case(1))
    for k, long in enumerate((276, 248, 226, 210, 226, 248, 276)):
        x, top = k * 48 - 144, 150 - long
        it.fill([(x - 21, top), (x + 21, top), (x + 21, 112), (x + 7, 150), (x - 7, 150), (x - 21, 112)], tin(1.1))
        it.fill([(x - 19, top), (x + 11, top), (x + 11, 112), (x + 3, 150), (x - 5, 150), (x - 19, 112)], tin(2.1))
        it.fill(box(x - 13, top, 8, long - 40), tin(3.1))
        it.fill(oval(x, top, 21, 6), case(.4))
        it.fill([(x - 12, 98), (x, 62), (x + 12, 98)], tin(1.3))
        it.fill(box(x - 13, 98, 26, 8), case(.2))
    it.fill(box(-172, 2, 344, 12), case(.8))


def organ_keys(it):
    ivory, ebony = ramp('marble', 'cream', .45), ramp('marbdeep')
    it.fill(box(-112, -32, 224, 66), ebony(.4))
    for k in range(7):
        it.fill(box(-110 + 32 * k, -32, 28, 62), ivory(1.9))
        it.fill(box(-110 + 32 * k, 22, 28, 8), ivory(1.3))
    for k in (0, 1, 3, 4, 5):
        it.fill(box(-88 + 32 * k, -32, 16, 36), ebony(.2))


if __name__ == '__main__':
    render(organ_pipes, organ_keys)
