"""A snowflake, and a thermometer for each hall."""
from math import pi

from landmark import angles, ramp, render, rotated, soft
from mural import box, oval


def snowflake(it):
    ice = ramp('ice', 'mfar', .4)
    for colour, width in ((ice(1), 17), (ice(3), 10)):
        for angle in angles(6, pi / 6):
            it.line(rotated([(0, 0), (0, -136)], angle), colour, width)
            for out, long in ((58, 34), (96, 26)):
                it.line(rotated([(-long, -out - long * .7), (0, -out), (long, -out - long * .7)], angle), colour, width * .8)


def thermometer(it, full, mercury):
    glass = ramp('snow', 'mnear', .45)
    it.fill(soft((-24, -120), (-20, -156), (20, -156), (24, -120), (24, 70), (54, 100), (48, 146), (0, 164), (-48, 146), (-54, 100), (-24, 70)), glass(1))
    it.fill(soft((-16, -118), (-13, -148), (13, -148), (16, -118), (16, 76), (44, 104), (38, 140), (0, 154), (-38, 140), (-44, 104), (-16, 76)), glass(2.8))
    it.fill(oval(0, 114, 32, 32), mercury(2))
    it.fill(box(-8, 96 - full, 16, full), mercury(2))
    for y in range(-130, 62, 24):
        it.line([(28, y), (46, y)], glass(1), 5)


def thermometer_cold(it):
    thermometer(it, 40, ramp('azure', 'mnear', .55))


def thermometer_hot(it):
    thermometer(it, 232, ramp('lava', 'mnear', .4))


if __name__ == '__main__':
    render(snowflake, thermometer_cold, thermometer_hot)
