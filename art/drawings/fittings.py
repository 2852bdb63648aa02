"""What every zone shares: doors, gates, spikes, pipes, checkpoint posts, power-ups, moving blocks."""
from math import pi, sin

from art import at, parts, sprite
from decorations import volumes

PARTS = parts('fittings')
CELL = dict(box=(0, 0, 32, 32), scale=1)


def drawn(name):
    return volumes(name, PARTS)


def placed(name, place, **more):
    """A small part that moves, turns or grows from picture to picture."""
    found = drawn(name)
    for volume in found:
        volume.uses = [(part, place) for part, _ in volume.uses]
        for key, value in more.items():
            setattr(volume, key, value)
    return found


def door(frame):
    """The light in the arch pulses."""
    grow = 1 + .07 * sin(frame * pi / 4)
    sparks = []
    for k in range(3):
        climb = (frame / 8 + k / 3) % 1
        sparks += placed('spark', at((-6, 5, -1)[k] + 2 * sin(climb * 6), -4 - 30 * climb, 0, 1 - climb * .6, 1 - climb * .6))
    return drawn('door') + placed('doorshine', at(0, 0, 0, grow, grow)) + sparks + drawn('doorleaf')


def post(frame, lit):
    """lit: 0 idle .. 1 awake."""
    sway = 4 * sin(frame * pi / 4) * lit
    feather = 'featherlit' if lit > .45 else 'feather'
    glow = placed('halo', at(0, -40, 0, .5 + .5 * lit, .5 + .5 * lit), see_through=.86) if lit > .8 else []
    return placed(feather, at(0, -26, 150 * (1 - lit) + sway)) + drawn('post') + glow


def power_up(frame):
    lift = sin(frame * pi / 4) * 1.4
    return placed('charm', at(0, lift)) + placed('spark', at(8, -9 + lift, 0, *[1.4 * max(.1, sin(frame * pi / 8))] * 2))


def moving(number, frame):
    """Picture 0 is at rest; 1 to 8 repeat."""
    if number == 1:
        return drawn('mover1') + placed('wheel1', at(16, 16, frame * 45 / 8))
    if number == 2:
        lamps = [placed('arrow', at(8 + 8 * k, 16), dark=0 if frame and (frame // 2 - k) % 4 < 2 else 2) for k in range(3)]
        return drawn('mover2') + sum(lamps, [])
    size = 1 + .12 * sin(frame * pi / 4)
    return drawn('mover3') + placed('gem3', at(16, 16, 0, size, size))


if __name__ == '__main__':
    in_doorway = dict(up=32, box=(-8, 0, 8, 32), scale=1)
    sprite('level', 'spr_door', PARTS, [door(k) for k in range(8)], speed=.15, **in_doorway)
    sprite('level', 'spr_storedoor', PARTS, [drawn('storedoor')], **in_doorway)
    sprite('level', 'spr_spikes', PARTS, [drawn(f'spikes{k}') for k in (1, 2, 3)], speed=0, box=(4, 12, 28, 32),
           area=(0, 0, 32, 33), scale=1)
    for k in 1, 2, 3:
        sprite('level', f'spr_gate{k}', PARTS, [drawn(f'gate{k}')], **CELL)
    # Upright, lying; a bend that opens right and down, down and left, left and up, up and right.
    turns = [at(0, 0), at(32, 0, 90), at(32, 32, 180), at(0, 32, 270)]
    sprite('level', 'spr_straightpipe', PARTS, [placed('pipe', turn) for turn in turns[:2]], speed=0,
           area=(0, 0, 32, 32), **CELL)
    sprite('level', 'spr_curvedpipe', PARTS, [placed('bend', turn) for turn in turns], speed=0,
           area=(0, 0, 32, 32), **CELL)
    on_floor = dict(up=32, box=(-8, 0, 8, 32), scale=1, area=(-30, -66, 60, 68))
    sprite('level', 'spr_checkpoint', PARTS, [post(0, 0)], **on_floor)
    sprite('level', 'spr_checkpointboot', PARTS, [post(0, k / 9) for k in range(10)], speed=.25, **on_floor)
    sprite('level', 'spr_checkpointactive', PARTS, [post(k, 1) for k in range(8)], speed=.15, **on_floor)
    sprite('level', 'spr_findpowerup', PARTS, [power_up(k) for k in range(8)], speed=.15, box=(-11, -12, 11, 16), scale=1)
    for k in 1, 2, 3:
        sprite('level', f'spr_movingblock{k if k > 1 else ""}', PARTS, [moving(k, frame) for frame in range(9)],
               speed=.2, area=(0, 0, 32, 32), **CELL)
    # The game draws the booth 32 left of and above its position, and Dadoza half a cell right of and below it.
    counter = dict(box=(24, 20, 72, 80), scale=1, area=(-4, -22, 104, 103))
    sprite('level', 'spr_dadozasstore', PARTS, [drawn('boothfront')], **counter)
