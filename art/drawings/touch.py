"""The buttons under the player's thumbs: clear symbols on dark glass, with the game visible behind them.

Their second picture is the pressed one. Where the bear fights, the sword's button shows her claws: pictures
2 and 3.
"""
from math import cos, pi, sin

from art import Volume, draw
from kit import Kit

import strip

SYMBOLS = {
    'left': '<path d="M4.5,-8.5 L-8,0 L4.5,8.5Z"/>',
    'right': '<path d="M-4.5,-8.5 L8,0 L-4.5,8.5Z"/>',
    'jump': '<path d="M0,-9 L9,1.2 L3.6,1.2 L3.6,8.6 L-3.6,8.6 L-3.6,1.2 L-9,1.2Z"/>',
    'shoot': '<path d="M-8.4,-4.4 L8.6,-4.4 L8.6,-.8 L2.2,-.8 C2.4,2.4 .8,3.4 -2.4,3.2 L-3.4,7.4 L-7.8,7.4 L-6.2,.6 L-8.4,-.8Z M-1.6,-.6 L-2,1.6 C-.4,1.8 .4,1 .3,-.6Z"/>',
    'sword': '<g transform="rotate(45)"><path d="M-1.5,3 L-1.5,-9 L0,-11.4 L1.5,-9 L1.5,3Z M-4.6,3 L4.6,3 L4.6,4.4 L-4.6,4.4Z M-.7,4 L.7,4 L.7,9.4 L-.7,9.4Z"/></g>',
    'claws': '<path d="M-8,-6 C-6.4,0 -5,3.4 -2.2,8 C-3.6,3 -5,-1.6 -8,-6Z M-2.4,-8.4 C-1,-1 .4,3 3,8 C2,2 .4,-3.4 -2.4,-8.4Z M3.6,-8 C4.8,-2 6,1.6 8.4,5.4 C7.6,.4 6.2,-3.8 3.6,-8Z"/>',
    'pause': '<path d="M-4,-4.6 L-2.4,-4.6 L-2.4,4.6 L-4,4.6Z M2.4,-4.6 L4,-4.6 L4,4.6 L2.4,4.6Z"/>',
}


def glass(kit, radius, symbol, pressed, rimmed):
    """A round pane, its rim, and drawings in cream; all of them let the game through."""
    def pane(drawing, see_through):
        return Volume(kit.part(drawing), flat=True, see_through=see_through)
    dark, rim, clear = (.35, .1, .02) if pressed else (.62, .5, .2)
    return [pane(f'<circle class="{"indigo" if pressed else "ink"}" cx="0" cy="0" r="{radius}"/>', dark),
            *([pane(f'<circle class="cream_s" stroke-width="1.2" cx="0" cy="0" r="{radius - 1.4}"/>', rim)] if rimmed else []),
            pane(f'<g class="ink_s" stroke-width="3.6">{symbol}</g><g class="ink">{symbol}</g>', .4),
            pane(f'<g class="cream_l_s" stroke-width="1.4">{symbol}</g><g class="cream_l">{symbol}</g>', clear)]


def button(name, radius, *symbols, size=1, rimmed=True):
    """One pair of pictures per symbol: at rest and pressed. The box is where a thumb may land."""
    kit = Kit()
    frames = [glass(kit, radius, f'<g transform="scale({size})">{SYMBOLS.get(symbol, symbol)}</g>', pressed, rimmed)
              for symbol in symbols for pressed in (False, True)]
    reach = radius + 1
    pictures, _ = draw(kit.defs, frames, area=(-reach, -reach, 2 * reach, 2 * reach), scale=1, outline=False)
    thumb = radius + 5
    strip.save('hud', name, pictures, (reach, reach), box=(-thumb, -thumb, thumb, thumb), speed=0)


def swap_arrows():
    """Two arrows that chase each other around the weapon in hand."""
    def arrow(start):
        a, b = start, start + 2.2
        x, y = 14.4 * cos(b), 14.4 * sin(b)
        along, out = (-sin(b), cos(b)), (cos(b), sin(b))
        head = [(x + along[0] * 3.8, y + along[1] * 3.8), (x + out[0] * 2.6, y + out[1] * 2.6),
                (x - out[0] * 2.6, y - out[1] * 2.6)]
        ring = lambda r: (r * cos(a), r * sin(a), r * cos(b), r * sin(b))
        outer, inner = ring(15.2), ring(13.6)
        return (f'M{outer[0]:.2f},{outer[1]:.2f} A15.2,15.2 0 0 1 {outer[2]:.2f},{outer[3]:.2f} L{inner[2]:.2f},{inner[3]:.2f} '
                f'A13.6,13.6 0 0 0 {inner[0]:.2f},{inner[1]:.2f}Z M' + ' L'.join(f'{px:.2f},{py:.2f}' for px, py in head) + 'Z')
    return f'<path d="{arrow(-2.9)} {arrow(-2.9 + pi)}"/>'


def charge(count=25):
    """How far the charge shot is charged: an arc that closes around the weapon, and shines once it has."""
    kit, frames, radius = Kit(), [], 20
    for i in range(count):
        part = i / (count - 1)
        full = i == count - 1
        arc = f'<circle class="ink_s" stroke-width="3" cx="0" cy="0" r="{radius}"/>'
        frame = [Volume(kit.part(arc), flat=True, see_through=.5)]
        if full:
            arc = f'<circle class="amber_l_s" stroke-width="2" cx="0" cy="0" r="{radius}"/>'
        elif i:
            x, y = radius * sin(2 * pi * part), -radius * cos(2 * pi * part)
            arc = f'<path class="iris_l_s" stroke-width="2" d="M0,{-radius} A{radius},{radius} 0 {int(part > .5)} 1 {x:.2f},{y:.2f}"/>'
        if i:
            frame.append(Volume(kit.part(arc), flat=True, see_through=.05))
        frames.append(frame)
    pictures, _ = draw(kit.defs, frames, area=(-22, -22, 44, 44), scale=1, outline=False)
    strip.save('hud', 'spr_chargemeter', pictures, (22, 22), speed=0)


if __name__ == '__main__':
    button('spr_leftbutton', 21, 'left', size=1.15)
    button('spr_rightbutton', 21, 'right', size=1.15)
    button('spr_jumpbutton', 21, 'jump', size=1.1)
    button('spr_shootbutton', 18, 'shoot')
    button('spr_swordbutton', 18, 'sword', 'claws')
    button('spr_pausebutton', 11, 'pause')
    button('spr_weaponswap', 18, swap_arrows(), rimmed=False)
    charge()
