"""Names and words that the game shows on a ribbon: zones, captions, encounters, the end of a life."""
from PIL import Image

import strip
from art import DENSITY, draw, sprite
from kit import Kit
from letters import Pen

PEN = Pen(10.4, 2.2, 1.7, 1.04)

EMBLEMS = {
    'feather': '<g transform="rotate(28)"><path class="cream_l" d="M0,8.6 C-5.4,3.6 -5.6,-4 0,-8.8 C5.6,-4 5.4,3.6 0,8.6Z"/><path class="hair_s" stroke-width="1.5" d="M-3.6,-1.4 L0,.6 L3.6,-1.4 M-3.2,2.6 L0,4.6 L3.2,2.6"/>'
               '<path class="hair_d_s" stroke-width=".9" d="M0,-7 L0,10"/></g>',
    'slime': '<path class="gel_l" d="M0,-7.4 C4.6,-6 7.6,-.6 7.6,3.2 C7.6,7.4 -7.6,7.4 -7.6,3.2 C-7.6,-.6 -4.6,-6 0,-7.4Z"/><ellipse class="ink" cx="-2.4" cy=".6" rx="1.1" ry="1.7"/>'
             '<ellipse class="ink" cx="2.8" cy=".6" rx="1.1" ry="1.7"/><path class="ink_s" stroke-width=".8" d="M-1,3.6 Q.2,4.6 1.4,3.6"/>',
    'tree': '<path class="leather_l" d="M-1.4,1 L1.4,1 L2.2,8 L-2.2,8Z"/><path class="grass_l" d="M0,-8.4 C3.4,-8.4 5,-6 4.8,-4 C7.6,-3.4 8,.4 5.8,2 C3.6,3.8 -3.6,3.8 -5.8,2 C-8,.4 -7.6,-3.4 -4.8,-4 C-5,-6 -3.4,-8.4 0,-8.4Z"/>',
    'peak': '<path class="mrock_l" d="M-8.6,6.6 L-1.6,-7.6 L2,-1.6 L4,-4.2 L8.6,6.6Z"/><path class="snow_l" d="M-1.6,-7.6 L1.2,-2.8 L-.6,-1.6 L-2.2,-3 L-4.2,-1.8Z M4,-4.2 L5.8,-.2 L4.2,.4 L3,-.8 L2.6,-2.4Z"/>',
    'house': '<path class="cream" d="M-5.6,-.6 L5.6,-.6 L5.6,7 L-5.6,7Z"/><path class="coat" d="M-8.2,.6 L0,-8 L8.2,.6 L6.4,2 L0,-4.4 L-6.4,2Z"/><path class="leather_d" d="M-1.6,7 L-1.6,2.4 L1.6,2.4 L1.6,7Z"/>',
    'tower': '<path class="flag" d="M-5.6,-7.6 L-3,-7.6 L-3,-5.6 L-1.2,-5.6 L-1.2,-7.6 L1.2,-7.6 L1.2,-5.6 L3,-5.6 L3,-7.6 L5.6,-7.6 L5.6,-2.6 L4.4,-1.4 L4.4,7.4 L-4.4,7.4 L-4.4,-1.4 L-5.6,-2.6Z"/>'
             '<path class="amber" d="M-1.3,2.4 L-1.3,-.6 C-1.3,-2.4 1.3,-2.4 1.3,-.6 L1.3,2.4Z"/>',
    'crystal': '<path class="crystal_l" d="M0,-8.8 L4.2,-3 L3.4,7 L-3.4,7 L-4.2,-3Z"/><path class="crystal" d="M4.6,-.8 L7.6,1.6 L6.6,7 L3.6,7Z M-4.6,.4 L-7.4,2.8 L-6.6,7 L-3.6,7Z"/><path class="crystal_ll" d="M0,-8.8 L-1.4,-2.6 L-1,7 L-3.4,7 L-4.2,-3Z"/>',
}


def ribbon(kit, wide, dye, high=19):
    """A strap with its swallow-tailed ends folded behind it."""
    half, low = wide / 2, high / 2
    tail = ''.join(f'<path class="{dye}_dd" d="M{s * (half - 7)},{-low + 4} L{s * (half + 9)},{-low + 4} L{s * (half + 4.6)},{4} L{s * (half + 9)},{low + 4} L{s * (half - 7)},{low + 4}Z"/>' for s in (-1, 1))
    return [kit.solid(tail, bevel=2), *kit.strap(-half, -low, wide, high, dye, 2.5, bow=.8)]


def zone(number, name, emblem, dye, inlay):
    """The zone's name: on its map, and over the game when the hero arrives."""
    kit, medal = Kit(), 12.2
    wide = PEN.length(name) + 2 * medal + 15
    x = -wide / 2 + medal + 1
    frame = ribbon(kit, wide, dye) + kit.ring(x, 0, medal, inlay, 1.8) + [kit.symbol(EMBLEMS.get(emblem, emblem), x, 0, .88)]
    frame += kit.word(name, (x + medal + wide / 2) / 2 - 1, -.6, PEN)
    sprite('menus', f'spr_zone{number}name', kit.defs, [frame], scale=1)


def caption():
    """Blank: the game writes on it."""
    kit = Kit()
    frame = ribbon(kit, 200, 'indigo', 24)
    sprite('menus', 'spr_caption', kit.defs, [frame], scale=1)


def headline(name, text, dye):
    """Large words that dance a little."""
    kit, pen = Kit(), Pen(25, 6.4, 3.4, 1.05)
    edge, letters, style = '', [], f'class="{dye}_s"'
    for k, char in enumerate(text):
        if char != ' ':
            lift, turn = (-1.5, 1, 2, -.5)[k % 4], (-5, 3, -2, 5)[k % 4]
            x = pen.start(text[:k], char) - pen.length(text) / 2
            path = pen.letter(char, x, lift - pen.cap / 2)
            place = f'transform="rotate({turn} {x + pen.width(char) / 2:.1f} 0)"'
            edge += f'<g {place}>{pen.stroke(path, """class="ink_s" """, 2.6)}</g>'
            letters.append(kit.solid(f'<g {place}>{pen.stroke(path, style)}</g>', bevel=2.8))
    frame = [kit.solid(edge, flat=True), *letters]
    half = int(pen.length(text) / 2) + 5
    pictures, (left, top) = draw(kit.defs, [frame], area=(-half, -20, 2 * half, 40), scale=1)
    strip.save('menus', name, pictures, (-left, -top))


def encounter_line():
    """Shoots across above and below the name of a new enemy; points right."""
    kit = Kit()
    frame = [kit.solid('<path class="brass" d="M-80,0 L62,-1.4 L62,1.4Z"/>', bevel=1),
             kit.solid('<path class="coat" d="M60,0 L68,-4.4 L80,0 L68,4.4Z"/>', bevel=2)]
    sprite('menus', 'spr_encounterline', kit.defs, [frame], scale=1)


def plain(name, colour):
    """The game stretches it over the whole screen."""
    strip.save('menus', name, [Image.new('RGBA', (32 * DENSITY, 24 * DENSITY), colour)], (0, 0))


if __name__ == '__main__':
    zone(1, 'Merryfeather Fields', 'feather', 'moss', 'iris')
    zone(2, 'House of Carls', 'slime', 'iris', 'plum')
    zone(3, 'The Forgotten Forest', 'tree', 'bear', 'iris')
    zone(4, 'Eagles Peak', 'peak', 'fur', 'iris')
    zone(5, 'The Lost Village', 'house', 'leather', 'moss')
    zone(6, 'The Dark Castle', 'tower', 'plum', 'indigo')
    zone(7, "Veziviv's Lab", 'flask', 'indigo', 'iris')
    zone(8, 'The Inner Sanctum', 'crystal', 'maw', 'plum')
    zone(10, "Zorudi's Zone", 'compass', 'moss', 'maw')
    caption()
    headline('spr_knockedout', 'KNOCKED OUT!', 'amber')
    headline('spr_theend', 'THE END', 'coat_l')
    encounter_line()
    plain('spr_grey', (18, 14, 28, 150))
