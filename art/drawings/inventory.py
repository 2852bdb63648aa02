"""What the bag, the shop and the scenes that explain them show: slots, panels, weapon mods, how to roll."""
from math import pi, sin

import strip
from art import draw, sprite
from kit import Kit, cut

MODS = {
    'shock': ('hazard', '<path class="amber_l" d="M1.6,-8.6 L-5.6,1.2 L-1.2,1.2 L-2.6,8.6 L5.6,-2.2 L1,-2.2 L4.4,-8.6Z"/>'),
    'frost': ('indigo', '<path class="snow_l_s" stroke-width="1.9" d="M0,-8 L0,8 M-6.9,-4 L6.9,4 M-6.9,4 L6.9,-4 M-2.4,-7 L0,-4.8 L2.4,-7 M-2.4,7 L0,4.8 L2.4,7 '
                        'M-7.4,-1.4 L-4.2,-2.4 L-5,-5.6 M7.4,1.4 L4.2,2.4 L5,5.6 M-7.4,1.4 L-4.2,2.4 L-5,5.6 M7.4,-1.4 L4.2,-2.4 L5,-5.6"/>'),
    'poison': ('moss_d', '<path class="slime_l" d="M0,-8.6 C3,-4.4 6,-1.4 6,2.4 C6,6 3.4,8 0,8 C-3.4,8 -6,6 -6,2.4 C-6,-1.4 -3,-4.4 0,-8.6Z"/>'
                         '<path class="ink" d="M-3.2,1.6 C-2.8,0 -.8,0 -.6,1.8 C-.8,3.4 -3,3.4 -3.2,1.6Z M3.2,1.6 C2.8,0 .8,0 .6,1.8 C.8,3.4 3,3.4 3.2,1.6Z"/>'
                         '<path class="ink_s" stroke-width=".8" d="M-1.8,5.4 L1.8,5.4"/>'),
    'explode': ('coat_d', '<path class="hazard_l" d="M0,-9 L2.2,-4.4 L6.6,-6.4 L5,-1.8 L9,.6 L4.6,2.6 L5.4,7.4 L1.2,5 L-2.2,8.8 L-3,4.2 L-8,4.4 L-5.2,.6 L-8.6,-3 L-3.8,-3.4 L-4,-7.6Z"/>'
                          '<path class="coat_l" d="M0,-4.4 L1.4,-1.6 L4,-1 L2,1 L2.2,3.8 L-.4,2.4 L-3,3.4 L-2.4,.6 L-4.2,-1.4 L-1.4,-1.6Z"/>'),
}


def mod(name, dye, symbol):
    """As a switch on the mod pages, and as a small icon, with its origin to its lower right, for scenes."""
    kit = Kit()
    frame = kit.ring(0, 0, 13.5, dye, 1.8) + [kit.symbol(symbol, 0, 0, 1.05)]
    sprite('menus', f'spr_{name}mod', kit.defs, [frame], scale=1)
    kit = Kit()
    frame = kit.ring(0, 0, 8, dye, 1.2) + [kit.symbol(symbol, 0, 0, .6)]
    sprite('menus', f'spr_modicon{name}', kit.defs, [frame], ahead=15, up=-17, scale=1, large=3)


def slot(name, dye, inlay):
    """Inside 64 pixels square, from the top left corner: a little wider than high, as the shop's last row needs on
    wide screens."""
    kit = Kit()
    frame = kit.strap(1, 2, 62, 58, dye, 8)
    frame += [kit.solid(f'<path class="brass" d="{cut(6.4, 7, 51.2, 48, 6, .2)}"/>', bevel=1.4),
              kit.solid(f'<path class="{inlay}" d="{cut(8.2, 8.8, 47.6, 44.4, 5, 0)}"/>', bevel=4, gain=-.12, shadow=False)]
    sprite('menus', name, kit.defs, [frame], scale=1)


def panel():
    """What a dialog is written on."""
    kit = Kit()
    frame = kit.strap(-124, -61, 248, 121, 'indigo', 9) + [kit.rivet(x, y, 2) for x in (-116, 116) for y in (-53, 52)]
    sprite('menus', 'spr_panel', kit.defs, [frame], scale=1)


def swipe(count=12):
    """A thumb flicks up from a run button, which is how Wren rolls."""
    kit, frames = Kit(), []
    for i in range(count):
        up = 0 if i < 4 else min(1, (i - 3) / 4)
        lift = 46 * sin(up * pi / 2)
        y = 62 - lift
        trail = f'<path class="amber_l" d="M-4,62 L4,62 L1.6,{y + 8:.1f} L-1.6,{y + 8:.1f}Z M-8,{y + 10:.1f} L0,{y - 2:.1f} L8,{y + 10:.1f}Z"/>'
        frame = [kit.solid('<circle class="indigo_d" cx="0" cy="66" r="25"/>', bevel=3),
                 kit.solid('<circle class="cream_s" stroke-width="1.6" cx="0" cy="66" r="22.4"/><path class="cream_l" d="M-6,55 L11,66 L-6,77Z"/>', bevel=1.5)]
        if lift > 8:
            frame.append(kit.solid(trail, bevel=2))
        frame.append(kit.solid(f'<g transform="translate(6,{y + 6:.1f}) rotate(-24)"><path class="skin" d="M-6.6,0 C-6.6,-9 6.6,-9 6.6,0 L7.4,20 L-7.4,20Z"/></g>', bevel=5))
        frame.append(kit.solid(f'<g transform="translate(6,{y + 6:.1f}) rotate(-24)"><path class="cream_l" d="M-3.8,-1 C-3.6,-6 3.6,-6 3.8,-1 C2.4,.6 -2.4,.6 -3.8,-1Z"/></g>', bevel=2))
        frame.append(kit.solid(f'<g transform="translate(6,{y + 6:.1f}) rotate(-24)"><path class="cream" d="M-9,17 L9,17 L9.4,23 L-9.4,23Z"/><path class="coat" d="M-9,23 L9,23 L11,44 L-11,44Z"/></g>', bevel=4))
        frames.append(frame)
    pictures, _ = draw(kit.defs, frames, area=(-64, -8, 148, 236), scale=2)
    strip.save('menus', 'spr_swipetutorial', pictures, (0, 0), speed=.2)


if __name__ == '__main__':
    for name, (dye, symbol) in MODS.items():
        mod(name, dye, symbol)
    slot('spr_inventoryblock', 'leather', 'ink_l')
    slot('spr_foodslot', 'moss', 'ink_l')
    panel()
    swipe()
