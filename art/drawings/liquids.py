"""Water and lava: moving surfaces, still bodies below them, falls. All but lava's body repeat every 32 pixels."""
from math import pi

import numpy as np

import strip
from art import DENSITY, FINE, RAMP, average

CELL = 32
LEVEL = 8           # the surface lies this far below the cell's top
FRAMES = 8
_steps = (np.arange(CELL * DENSITY * FINE) + .5) / (DENSITY * FINE)
X, Y = np.meshgrid(_steps, _steps)
TURN = 2 * pi / CELL


class Canvas:
    def __init__(self):
        self.colour = np.zeros((*X.shape, 3), np.float32)
        self.alpha = np.zeros(X.shape, np.float32)

    def fill(self, mask, colour, alpha=1.):
        self.colour[mask] = colour
        self.alpha[mask] = alpha

    def tint(self, mask, colour, amount):
        self.colour[mask] += (np.array(colour, np.float32) - self.colour[mask]) * amount


def glints(canvas, depth, phase, colour, amount):
    """Flat lenses of light that drift below the surface."""
    for k, (x, y, half) in enumerate(((7, 17, 5), (23, 22.5, 6), (12, 28, 4))):
        drift = np.sin(phase + k * 2) * 1.5
        away = (X - x - drift + 16) % 32 - 16
        canvas.tint((np.abs(away) < half) & (np.abs(Y - y - depth) < .75 * np.sqrt(np.maximum(0, 1 - (away / half) ** 2))),
                    colour, amount)


def surface(frame, ramp, alpha, band, line):
    canvas, phase = Canvas(), 2 * pi * frame / FRAMES
    base, bright, glint = RAMP[ramp][2:5]
    top = LEVEL + .9 * np.sin(TURN * X + phase) + .5 * np.sin(2 * TURN * X - phase)
    lower = top + band + .8 * np.sin(2 * TURN * X + phase + 1) + .5 * np.sin(3 * TURN * X - phase)
    canvas.fill(Y > top, base, alpha)
    canvas.fill((Y > top) & (Y < lower), bright, min(1, alpha + .1))
    canvas.fill((Y > top) & (Y < top + 1.5), glint, 1)
    canvas.fill((Y > top - .7) & (Y <= top), RAMP[ramp][0], line)
    return canvas, phase


def water(frame):
    canvas, phase = surface(frame, 'pool', .74, 3.4, .85)
    glints(canvas, 0, phase, RAMP['pool'][3], .5)
    return average(canvas.colour, canvas.alpha, FINE)


def water_body(seed):
    canvas = Canvas()
    canvas.fill(Y > -1, RAMP['pool'][2], .74)
    if seed:
        glints(canvas, -9 + 2 * seed, seed, RAMP['pool'][3], .3)
    return average(canvas.colour, canvas.alpha, FINE)


def currents(canvas, phase, lift=0):
    """Slow darker and lighter streaks in the glow."""
    for k, (x, y, half, high) in enumerate(((9, 18, 7, 1.7), (24, 21.6, 5, 1.2), (14, 26.4, 6, 1.5), (25, 28.4, 3.4, 1))):
        away = (X - x - 1.6 * np.sin(phase + k * 2) + 16) % 32 - 16
        lens = high * np.sqrt(np.maximum(0, 1 - (away / half) ** 2)) * (1 + .25 * np.sin(away * 1.1 + k))
        canvas.tint((np.abs(away) < half) & (np.abs(Y - y + lift) < lens), RAMP['lava'][3 if k % 2 else 1], .55)


def lava(frame):
    canvas, phase = surface(frame, 'lava', 1, 4.4, 1)
    currents(canvas, phase)
    for x, start in (9, 0), (24, 4):            # bubbles rise through the skin and burst
        age = (frame - start) % FRAMES / FRAMES
        size = 2.6 * np.sin(age * pi) + .3
        away = np.hypot(X - x, Y - LEVEL - 4 + age * 4.5)
        if age < .8:
            canvas.fill(away < size, RAMP['lava'][3])
            canvas.fill((away < size) & (away > size - .7), RAMP['lava'][4])
    return average(canvas.colour, canvas.alpha, FINE)


def lava_body():
    """Four by four cells: slow swirls that continue without a seam."""
    wide = 4 * CELL
    steps = (np.arange(wide * DENSITY * 2) + .5) / (DENSITY * 2)
    x, y = np.meshgrid(2 * pi * steps / wide, 2 * pi * steps / wide)
    bend = 1.1 * np.sin(2 * x + np.sin(3 * y)) + .6 * np.sin(3 * x - 2 * y + 1)
    swirl = np.sin(5 * y + bend + .8 * np.sin(x)) + .55 * np.sin(3 * x + 4 * y + 1.4 * np.sin(2 * y + 2))
    colour = np.empty((*x.shape, 3), np.float32)
    colour[:] = RAMP['lava'][2]
    for mask, ramp, amount in ((swirl < -.75, 1, .5), (swirl < -1.15, 1, .6), (swirl > 1.05, 3, .5), (swirl > 1.36, 3, .8)):
        colour[mask] += (np.array(RAMP['lava'][ramp], np.float32) - colour[mask]) * amount
    return average(colour, np.ones(x.shape, np.float32), 2)


def glow():
    """The light that a cell of lava casts around it, three cells wide."""
    x, y = np.meshgrid((np.arange(96) + .5) / 48 - 1, (np.arange(64) + .5) / 64)
    light = np.clip(1 - x**2, 0, 1)**2 * np.clip(1 - np.abs(y - .62) / .62, 0, 1)**1.6
    return average(np.full((64, 96, 3), RAMP['lava'][3], np.float32), light.astype(np.float32), 1)


def fall(frame, begins):
    canvas = Canvas()
    moved = Y - CELL * frame / FRAMES
    edge = 2.4 + .7 * np.sin(TURN * moved * 2) + .4 * np.sin(TURN * moved * 3 + 1)
    inside = (X > edge) & (X < CELL - edge)
    canvas.fill((X > edge - .7) & (X < CELL - edge + .7), RAMP['pool'][0], .7)
    canvas.fill(inside, RAMP['pool'][2], .84)
    for k, (x, wide) in enumerate(((6, 1.5), (10.4, .8), (15, 2), (20, .9), (24.4, 1.6), (27.4, .7))):
        streak = np.sin(TURN * (moved + k * 11) * (1 + k % 2)) > -.15
        canvas.fill(inside & streak & (np.abs(X - x - .4 * np.sin(TURN * moved)) < wide / 2 + .3), RAMP['pool'][3 + k % 2], .92)
    if begins:
        foam = 3.4 + 1.2 * np.sin(2 * TURN * X + 2 * pi * frame / FRAMES) + .8 * np.sin(5 * TURN * X)
        canvas.fill((Y < foam) & (X > .8) & (X < CELL - .8), RAMP['pool'][4], 1)
        canvas.fill((Y < 1) & (np.abs(X - CELL / 2) > CELL / 2 - 2), 0, 0)
    return average(canvas.colour, canvas.alpha, FINE)


if __name__ == '__main__':
    full, below = (0, 0, CELL, CELL), (0, LEVEL, CELL, CELL)
    for name, frames, box, speed in (
            ('spr_watersurface', [water(k) for k in range(FRAMES)], below, .12),
            ('spr_waterfill', [water_body(k) for k in range(4)], full, 0),
            ('spr_lava', [lava(k) for k in range(FRAMES)], below, .1),
            ('spr_lavafill', [lava_body()], full, 0),
            ('spr_waterfallstart', [fall(k, True) for k in range(FRAMES)], full, .35),
            ('spr_waterfallstack', [fall(k, False) for k in range(FRAMES)], full, .35)):
        strip.save('level', name, frames, (0, 0), box, speed, colours=None)
        print(f'level/{name}: {len(frames)} frames', flush=True)
    strip.save('level', 'spr_lavaglow', [glow()], (48, 40), speed=0, density=1, colours=None)
