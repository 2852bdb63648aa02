"""What lies over the game while it is played: hearts, coins, the frame around them, notices."""
from math import cos, pi

import numpy as np
from PIL import Image, ImageDraw

import strip
from art import DENSITY, Volume, at, draw, face, parts, sprite
from kit import Kit, cut
from letters import Pen

WREN = parts('hero')


HEART = ('M0,5.9 C-3.2,3.6 -6,1 -6,-1.9 C-6,-4.3 -4.4,-5.6 -2.8,-5.6 C-1.5,-5.6 -.5,-4.9 0,-3.8 '
         'C.5,-4.9 1.5,-5.6 2.8,-5.6 C4.4,-5.6 6,-4.3 6,-1.9 C6,1 3.2,3.6 0,5.9Z')


def heart(dye, size=1):
    kit = Kit()
    frame = [kit.solid(f'<path class="{dye}" transform="scale({size})" d="{HEART}"/>', bevel=3),
             kit.mark(f'<ellipse class="white" transform="scale({size}) rotate(-38 -3.2 -3)" cx="-3.2" cy="-3" rx="1.5" ry=".8"/>')]
    return kit.defs, frame


def hearts(name, dye):
    """Two pictures, which beat when they alternate; the row of hearts shows the second."""
    (small, first), (full, second) = heart(dye, .9), heart(dye)
    frames = draw(small, [first], area=(-8, -8, 16, 16), scale=1)[0] + draw(full, [second], area=(-8, -8, 16, 16), scale=1)[0]
    strip.save('hud', name, frames, (8, 8), box=(-6, -6, 6, 6), speed=.05)


def coin(count=8):
    kit, frames = Kit(), []
    for i in range(count):
        wide = abs(cos(pi * i / count))
        edge = max(.3, wide)
        rim = kit.solid(f'<ellipse class="brass" cx="0" cy="0" rx="{4.4 * edge}" ry="4.4"/>', bevel=1.4)
        frame = [rim]
        if wide > .3:
            frame.append(kit.solid(f'<ellipse class="brass_l" cx="0" cy="0" rx="{2.9 * edge}" ry="2.9"/>', bevel=.8, shadow=False))
            # a feather, struck into it
            frame.append(kit.mark(f'<g transform="scale({edge},1)"><path class="brass_dd" d="M-1.1,1.9 C-1.9,-.2 -.4,-2.2 1.6,-2.3 C1.7,-.4 .6,1 -.6,1.3 L-1.1,2.2Z"/></g>'))
        frames.append(frame)
    sprite('hud', 'spr_coin', kit.defs, frames, speed=.2, scale=1)


def bust(x, y, size, look='eyes', mouth='smile', brows='brows'):
    """Wren's head and shoulders; x, y is where her neck begins."""
    place = at(x, y, 0, size, size)
    behind = at(x - 10.6 * size, y - 21 * size, -14, size, size)
    return [Volume(('tuft', behind), bevel=4 * size), Volume(('hairback', place), dark=.5, bevel=4 * size),
            Volume(('torso', at(x - .5 * size, y + 15 * size, 0, size * 1.5, size * 1.1)), bevel=4 * size),
            Volume(('collar', at(x - .5 * size, y + 15 * size, 0, size * 1.1, size)), bevel=2 * size),
            Volume(('head', place), bevel=6 * size, gain=.5, dark=-.25),
            face(('blush', place), (mouth, place)),
            Volume(('hair', place), bevel=6.5 * size, gain=.8, dark=-.1),
            Volume(('band', place), gain=.6, shadow=False, bevel=3 * size), face((brows, place), (look, place))]


def windowed(picture, round):
    """Cuts a picture to a window with rounded corners."""
    w, h = picture.size
    shape = Image.new('L', (w * 4, h * 4))
    ImageDraw.Draw(shape).rounded_rectangle((0, 0, w * 4 - 1, h * 4 - 1), round * DENSITY * 4, 255)
    cover = np.asarray(shape.resize((w, h), Image.BOX)).astype(float) / 255
    pixels = np.asarray(picture).copy()
    pixels[..., 3] = (pixels[..., 3] * cover).round()
    return Image.fromarray(pixels)


def window(name, kit, volumes):
    """A picture for the frame's window, 20 x 18 pixels."""
    picture = draw(WREN + kit.defs, [volumes], area=(-10, -9, 20, 18), scale=1)[0][0]
    strip.save('hud', name, [windowed(picture, 3)], (10, 9))


def faces():
    kit = Kit()
    ground = kit.mark('<rect class="gel" x="-20" y="-20" width="40" height="40"/><circle class="gel_l" cx="2" cy="2" r="9"/>')
    window('spr_wrenface', kit, [ground, *bust(-.6, 8.2, .6)])
    kit = Kit()
    window('spr_emergencyicon', kit, [
        kit.mark('<rect class="hazard" x="-20" y="-20" width="40" height="40"/>'
                 '<path class="ink_s" stroke-width="3.4" d="M-24,10 L-4,-10 M-16,14 L8,-10 M-6,16 L20,-10 M6,16 L26,-4"/>'),
        kit.solid('<circle class="plate" cx="0" cy="1" r="7.6"/>', bevel=2),
        kit.solid('<path class="coat_d" d="M-5.4,0 L5.4,0 L5.4,2.4 A5.4,4 0 0 1 -5.4,2.4Z"/>', bevel=1),
        kit.solid('<ellipse class="coat_l" cx="0" cy="-.4" rx="5.4" ry="4.2"/>', bevel=3),
        kit.mark('<ellipse class="white" transform="rotate(-25 -2 -2.4)" cx="-2" cy="-2.4" rx="1.7" ry=".8"/>')])


def frame(name, shrink, corner, portrait, tray, bar, row, pouch):
    """The frame of one screen layout, drawn as it appears on the screen and saved 1/shrink times as large.

    corner: where the game puts the picture. portrait: middle of the window; tray, bar: boxes in which the
    game draws the charge and the experience; row: the first heart's x, the distance to the next one, y and size;
    pouch: left and right end of the part for the coins.
    """
    kit = Kit()
    x, y = portrait
    left, top, right, bottom = tray
    middle = (top + bottom) / 2
    plate = (bar[0] - 1.9, y - 11, bar[2] - bar[0] + 3.8, bar[3] + 2 - (y - 11))
    ends = (plate[0] + plate[2] - 3, pouch[1])
    volumes = [
        *kit.strap(ends[0], middle - 8.2, ends[1] - ends[0], 17.6, 'leather', 4, stitched=False, bow=.3),
        kit.mark(f'<path class="cream_s" stroke-width=".6" stroke-dasharray="1.7,1.6" d="M{pouch[0]},{middle - 6.6} L{pouch[1] - 4},{middle - 6.6} '
                 f'Q{pouch[1] - 1.7},{middle - 6.6} {pouch[1] - 1.7},{middle - 4} L{pouch[1] - 1.7},{middle + 5.4} Q{pouch[1] - 1.7},{middle + 7.6} {pouch[1] - 4},{middle + 7.6} '
                 f'L{pouch[0]},{middle + 7.6}"/>'),
        kit.solid(f'<path class="brass" d="{cut(left - 1.6, top - 1.2, right - left + 3.2, bottom - top + 2.4, 3.4, .2)}"/>', bevel=1),
        kit.solid(f'<path class="ink_l" d="{cut(left - .4, top, right - left + .8, bottom - top, 2.4, 0)}"/>', bevel=1.6, gain=-.4, shadow=False),
        kit.mark(''.join(f'<path class="ink_d" transform="translate({row[0] + row[1] * k},{row[2]}) scale({row[3] * .86})" d="{HEART}"/>'
                         for k in range(11))),
        kit.solid(f'<path class="brass" d="{cut(*plate, 4.5, .2)}"/>', bevel=1.6),
        kit.solid(f'<path class="ink_l" d="{cut(x - 10.2, y - 9.2, 20.4, 18.4, 3.2, 0)} M{bar[0] - .5},{bar[1] - .5} L{bar[2] + .5},{bar[1] - .5} L{bar[2] + .5},{bar[3] + .5} L{bar[0] - .5},{bar[3] + .5}Z"/>', flat=True, shadow=False),
    ]
    # five texture pixels per pixel of the screen where it is shown at 0.4, four at 0.5
    density = round(2 / shrink)
    (picture,), (px, py) = draw(kit.defs, [volumes], scale=1, density=density)
    strip.save('hud', name, [picture], ((corner[0] - px) / shrink, (corner[1] - py) / shrink), density=2)


def frames():
    frame('spr_ui0', .4, (-1, 0), (14, 12), (27.5, 3, 194.5, 18.5), (3, 22, 24, 24), (36, 15, 12, 1), (198, 253))
    frame('spr_ui1', .4, (0, 0), (13, 12), (26.5, 3, 157, 18), (2, 22, 23, 24), (32, 12, 12, .8), (161, 216))
    frame('spr_ui3', .5, (0, 0), (16, 13), (32, 7, 197, 22), (4, 23, 27, 25), (40, 15, 16, 1), (206, 261))
    frame('spr_ui6', .4, (0, 0), (13, 12), (28.5, 3, 193.5, 18.5), (3, 22, 24, 24), (36, 15, 12, 1), (203, 266))


def lamp():
    kit = Kit()
    frame = [
        kit.solid('<path class="steel_s" stroke-width="1.3" d="M-5,-6 C-5,-14 5,-14 5,-6"/>', bevel=.7),
        kit.solid('<path class="brass" d="M-5.6,-3.6 C-5,-8.6 5,-8.6 5.6,-3.6Z M-1.6,-7 L-1.2,-9.4 L1.2,-9.4 L1.6,-7Z"/>', bevel=2),
        kit.solid('<path class="amber_l" d="M-5.4,-3.6 C-8,2 -7,6 -5,8.4 L5,8.4 C7,6 8,2 5.4,-3.6Z"/>', bevel=3),
        kit.mark('<path class="hazard" d="M0,-2.4 C3.4,1.4 3.6,4 2.4,6.4 L-2.4,6.4 C-3.6,4.4 -2.6,2.6 -1.4,2 C-1.4,.4 -1,-1 0,-2.4Z"/>'
                 '<path class="white" d="M.2,1.6 C1.8,3.6 1.6,5 1,6.4 L-1,6.4 C-1.6,5 -1,3.4 .2,1.6Z"/>'),
        kit.solid('<path class="brass" d="M-6.6,8 L6.6,8 L7.4,11.4 L-7.4,11.4Z M-.8,-4 L.8,-4 L.8,-2.6 L-.8,-2.6Z"/>', bevel=1.6),
        kit.solid('<path class="brass_s" stroke-width="1.1" d="M-5,-3.6 C-7.4,2 -6.4,6 -5,8.4 M5,-3.6 C7.4,2 6.4,6 5,8.4"/>', bevel=.6)]
    sprite('hud', 'spr_lamp', kit.defs, [frame], scale=1, large=3)


def notice(name, text, dye, pen, room=0, count=12):
    """Words that ripple like a flag, for as long as they are shown; their origin is their top left corner.
    room: pixels in which they are centred."""
    kit, frames, wide = Kit(), [], pen.length(text)
    left = max(3, (room - wide) / 2)
    for i in range(count):
        edge, letters = '', []
        for k, char in enumerate(text):
            if char == ' ':
                continue
            y = 7 + 1.3 * cos(2 * pi * (i / count - k / len(text)))
            path = pen.letter(char, left + pen.start(text[:k], char), y - pen.cap / 2)
            edge += pen.stroke(path, 'class="ink_s"', 1.1)
            letters.append(kit.solid(pen.stroke(path, f'class="{dye}_s"'), bevel=1.1, line=False, shadow=False))
        frames.append([kit.mark(edge), *letters])
    pictures, _ = draw(kit.defs, frames, area=(0, -3, int(left + wide) + 4, 21), scale=1)
    strip.save('hud', name, pictures, (0, 3), speed=.25)


def winged_heart():
    """A new heart on its way to the row."""
    kit, frames = Kit(), []
    for turn in (-24, -6, 16, -2):
        wing = ('<path class="cream" d="M0,0 C2.4,-4.6 7.6,-7.4 12.4,-6.6 C11.8,-4.8 10.8,-4 9.6,-3.6 C9.8,-2.4 8.6,-1 7.2,-.8 '
                'C7,.8 4.6,2 2.6,1.8Z"/>')
        frames.append([kit.solid(f'<g transform="translate(-4,-1) scale(-1,1) rotate({turn})">{wing}</g>', bevel=2),
                       kit.solid(f'<g transform="translate(4,-1) rotate({turn})">{wing}</g>', bevel=2),
                       kit.solid(f'<path class="coat" d="{HEART}"/>', bevel=3),
                       kit.mark('<ellipse class="white" transform="rotate(-38 -3.2 -3)" cx="-3.2" cy="-3" rx="1.5" ry=".8"/>')])
    sprite('hud', 'spr_heartui', kit.defs, frames, speed=.25, scale=1)


if __name__ == '__main__':
    hearts('spr_health', 'coat')
    hearts('spr_metalhealth', 'steel')
    winged_heart()
    coin()
    faces()
    frames()
    lamp()
    notice('spr_levelup', 'LEVEL UP!', 'amber', Pen(11, 2.5, 2.2, 1.05), room=96)
    notice('spr_weaponlevelup', 'WEAPON UP!', 'gel_l', Pen(8.6, 2, 1.8, 1.05))
