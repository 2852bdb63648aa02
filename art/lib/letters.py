"""The game's handwriting: every character once, as the path of a pen. All fonts and the drawn words come from here.

A capital reaches from 0 (top) to 100 (baseline); small letters begin at 30, tails end at 130. Paths use M, L, Q, C and
Z with absolute points, O x,y,rx,ry for an ellipse and I x,y for a dot. Letters are as wide as they are drawn; `GAP`
corrects the space on their left and right where it looks too wide or too narrow.
"""
import re

BOWL_R = 'M0,81 C4,93 14,100 26,100 C43,100 53,86 53,65 C53,44 43,30 26,30 C14,30 4,37 0,49'
BOWL_L = 'M53,49 C49,37 39,30 27,30 C10,30 0,44 0,65 C0,86 10,100 27,100 C39,100 49,93 53,81'
ARCH = 'M0,57 C2,40 12,30 26,30 C42,30 50,40 50,58 L50,100'

PATHS = {
    'A': 'M0,100 L32,3 Q35,-3 38,3 L70,100 M12,69 L57,65',
    'B': 'M0,49 L0,8 Q0,0 8,0 L27,0 C60,0 60,47 28,47 L0,47 M28,47 C70,47 70,100 29,100 L8,100 Q0,100 0,92 L0,47',
    'C': 'M64,20 C56,6 47,0 37,0 C13,0 0,20 0,50 C0,80 13,100 37,100 C48,100 58,94 65,80',
    'D': 'M8,0 Q0,0 0,8 L0,92 Q0,100 8,100 L24,100 C56,100 67,78 67,50 C67,22 56,0 24,0 Z',
    'E': 'M53,-2 L8,0 Q0,0 0,8 L0,92 Q0,100 8,100 L54,100 M0,50 L45,46',
    'F': 'M53,-2 L8,0 Q0,0 0,8 L0,100 M0,52 L45,48',
    'G': 'M63,18 C55,5 47,0 37,0 C13,0 0,20 0,50 C0,80 13,100 38,100 C57,100 67,86 67,60 Q67,55 62,55 L42,55',
    'H': 'M0,0 L0,100 M62,0 L62,100 M0,52 L62,47',
    'I': 'M0,0 L0,100',
    'J': 'M42,0 L42,68 C42,91 32,100 19,100 C9,100 2,94 -2,84',
    'K': 'M0,0 L0,100 M56,0 L3,57 M20,40 L60,100',
    'L': 'M0,0 L0,92 Q0,100 8,100 L50,100',
    'M': 'M0,100 L5,1 L41,66 L77,1 L82,100',
    'N': 'M0,100 L0,1 L62,99 L62,0',
    'O': 'O37,50,37,50',
    'P': 'M0,100 L0,8 Q0,0 8,0 L28,0 C68,0 68,57 28,57 L0,57',
    'Q': 'O37,50,37,50 M46,74 L70,106',
    'R': 'M0,100 L0,8 Q0,0 8,0 L28,0 C66,0 66,55 28,55 L0,55 M29,55 L60,100',
    'S': 'M57,18 C51,6 41,0 30,0 C12,0 3,11 3,25 C3,42 17,46 31,49 C47,52 61,58 61,75 C61,91 47,100 31,100 C17,100 5,94 0,80',
    'T': 'M0,2 L64,-2 M32,0 L32,100',
    'U': 'M0,0 L0,62 C0,89 14,100 31,100 C48,100 62,89 62,62 L62,0',
    'V': 'M0,0 L32,97 Q34,101 36,97 L68,0',
    'W': 'M0,0 L23,99 L49,22 L75,99 L98,0',
    'X': 'M2,0 L60,100 M60,0 L0,100',
    'Y': 'M0,0 L33,52 L66,0 M33,52 L33,100',
    'Z': 'M3,1 L58,-1 L1,100 L60,100',

    'a': BOWL_L + ' M53,31 L53,82 Q53,97 63,99',
    'b': 'M0,-4 L0,100 ' + BOWL_R,
    'c': 'M50,44 C44,34 36,30 27,30 C10,30 0,44 0,65 C0,86 10,100 27,100 C37,100 46,96 52,85',
    'd': BOWL_L + ' M53,-4 L53,100',
    'e': 'M2,70 L53,62 C53,42 43,30 28,30 C10,30 0,44 0,65 C0,88 12,100 30,100 C40,100 48,96 53,87',
    'f': 'M42,0 C25,-9 15,2 15,22 L15,100 M0,36 L37,32',
    'g': BOWL_L + ' M53,31 L53,105 C53,124 42,131 27,131 C17,131 9,128 4,120',
    'h': 'M0,-4 L0,100 ' + ARCH,
    'i': 'M0,31 L0,100 I0,5',
    'j': 'M12,31 L12,108 C12,125 4,132 -9,129 I12,5',
    'k': 'M0,-4 L0,100 M44,32 L2,72 M16,59 L47,100',
    'l': 'M0,-4 L0,82 Q0,99 14,99',
    'm': 'M0,31 L0,100 M0,56 C2,40 10,30 23,30 C37,30 43,40 43,57 L43,100 M43,57 C45,40 53,30 66,30 C80,30 86,40 86,57 L86,100',
    'n': 'M0,31 L0,100 ' + ARCH,
    'o': 'O28,65,28,35',
    'p': 'M0,31 L0,131 ' + BOWL_R,
    'q': BOWL_L + ' M53,31 L53,131',
    'r': 'M0,31 L0,100 M0,59 C3,40 15,28 34,33',
    's': 'M43,43 C38,34 31,30 23,30 C9,30 2,37 2,47 C2,59 13,62 24,64 C36,66 47,70 47,82 C47,94 37,100 24,100 C13,100 4,96 0,86',
    't': 'M15,9 L15,79 C15,95 24,102 39,97 M0,36 L38,31',
    'u': 'M0,31 L0,71 C0,90 9,100 24,100 C39,100 49,90 50,74 M50,31 L50,100',
    'v': 'M0,31 L24,97 Q26,101 28,97 L52,31',
    'w': 'M0,31 L19,99 L39,45 L59,99 L78,31',
    'x': 'M2,31 L47,100 M47,31 L0,100',
    'y': 'M0,31 L27,96 M54,31 L26,110 C20,127 11,132 -1,129',
    'z': 'M3,31 L45,31 L1,100 L47,100',

    '0': 'O29,50,29,50',
    '1': 'M5,20 L27,1 L27,100 M8,100 L46,100',
    '2': 'M3,22 C6,7 16,0 30,0 C46,0 56,10 56,26 C56,45 42,59 2,100 L58,100',
    '3': 'M4,14 C10,4 19,0 30,0 C46,0 55,10 55,23 C55,39 44,47 27,47 C48,47 58,57 58,73 C58,90 46,100 28,100 C15,100 5,95 0,83',
    '4': 'M44,100 L44,1 L1,71 L60,71',
    '5': 'M53,-2 L11,0 L6,46 C14,40 21,38 30,38 C48,38 58,50 58,68 C58,88 46,100 28,100 C15,100 6,95 0,84',
    '6': 'M48,1 C20,8 0,34 0,67 C0,88 12,100 29,100 C46,100 57,88 57,69 C57,51 46,40 31,40 C16,40 4,49 1,62',
    '7': 'M0,2 L57,-1 C42,32 28,62 22,100',
    '8': 'O29,23,24,23 O29,73,29,27',
    '9': 'M10,99 C38,92 58,66 58,33 C58,12 46,0 29,0 C12,0 1,12 1,31 C1,49 12,60 27,60 C42,60 54,51 57,38',

    ' ': '',
    '.': 'I0,98',
    ',': 'M2,97 C3,106 0,113 -6,118',
    ':': 'I0,45 I0,96',
    ';': 'I0,45 M2,97 C3,106 0,113 -6,118',
    '!': 'M0,0 L0,66 I0,97',
    '?': 'M0,17 C5,5 14,0 26,0 C42,0 51,10 51,24 C51,43 26,44 26,68 I26,97',
    "'": 'M1,0 L0,22',
    '"': 'M1,0 L0,22 M23,0 L22,22',
    '-': 'M0,62 L34,62',
    '_': 'M0,114 L56,114',
    '+': 'M0,57 L54,57 M27,30 L27,84',
    '=': 'M0,44 L50,44 M0,72 L50,72',
    '/': 'M0,108 L42,-8',
    '\\': 'M0,-8 L42,108',
    '|': 'M0,-8 L0,118',
    '(': 'M20,-6 C-6,28 -6,80 20,116',
    ')': 'M0,-6 C26,28 26,80 0,116',
    '[': 'M20,-6 L0,-6 L0,114 L20,114',
    ']': 'M0,-6 L20,-6 L20,114 L0,114',
    '{': 'M26,-6 C6,-6 16,30 14,42 Q12,52 0,54 Q12,56 14,66 C16,80 6,114 26,114',
    '}': 'M0,-6 C20,-6 10,30 12,42 Q14,52 26,54 Q14,56 12,66 C10,80 20,114 0,114',
    '<': 'M46,26 L0,57 L46,88',
    '>': 'M0,26 L46,57 L0,88',
    '*': 'M22,2 L22,50 M1,14 L43,38 M43,14 L1,38',
    '^': 'M0,36 L22,2 L44,36',
    '`': 'M0,0 L14,18',
    '~': 'M0,63 C8,46 20,48 28,57 C36,66 48,66 55,50',
    '#': 'M20,6 L12,96 M52,6 L44,96 M2,36 L64,36 M0,68 L62,68',
    '$': 'M55,24 C49,14 40,10 30,10 C12,10 4,19 4,31 C4,45 17,48 30,50 C45,53 58,57 58,71 C58,84 46,91 30,91 C16,91 5,86 0,75 M30,-8 L30,110',
    '%': 'O17,20,17,20 O71,80,17,20 M74,0 L14,100',
    '&': 'M72,100 L18,36 C8,22 16,0 34,0 C50,0 56,14 50,26 C42,42 0,46 0,74 C0,90 12,100 28,100 C48,100 62,82 66,56',
    '@': 'M66,62 C60,74 36,76 36,54 C36,34 62,30 66,46 L66,58 C68,76 90,72 90,48 C90,18 70,2 46,2 C18,2 0,24 0,54 C0,84 20,106 48,106 C60,106 70,103 78,97',
}

GAP = {
    'A': (-4, -4), 'F': (0, -8), 'J': (-2, 0), 'K': (0, -3), 'L': (0, -10), 'P': (0, -4), 'T': (-4, -9), 'V': (-4, -6),
    'W': (-3, -4), 'X': (-2, -2), 'Y': (-4, -11), 'Z': (-2, -2), 'a': (0, -6), 'c': (0, -3), 'f': (-4, -8), 'j': (-9, 0),
    'k': (0, -2), 'l': (0, -5), 'r': (0, -8), 's': (-1, -1), 't': (-5, -6), 'v': (-3, -3), 'w': (-3, -3), 'x': (-2, -2),
    'y': (-3, -3), 'z': (-2, -2), '-': (2, 2), "'": (-2, -2), ',': (4, 0), ';': (4, 0), '!': (3, 0),
}
ROUND = {**{c: (-4, -4) for c in 'OQ0oe'}, **{c: (-4, 0) for c in 'CGcdgqa'}, **{c: (0, -4) for c in 'DbpBS'}}

K = .57                                  # a little squarer than a circle: rounder counters at small sizes


def path(char, move=lambda x, y: (x, y)):
    """SVG path data of a character, its points moved by `move`."""
    def closed(m):
        x, y, a, b = (float(v) for v in m[1].split(','))
        return (f'M{x - a},{y} C{x - a},{y - b * K} {x - a * K},{y - b} {x},{y - b} '
                f'C{x + a * K},{y - b} {x + a},{y - b * K} {x + a},{y} '
                f'C{x + a},{y + b * K} {x + a * K},{y + b} {x},{y + b} '
                f'C{x - a * K},{y + b} {x - a},{y + b * K} {x - a},{y} Z')
    def dot(m):
        x, y = float(m[1]), float(m[2])
        return f'M{x - 2},{y - 2} L{x + 2},{y - 2} L{x + 2},{y + 2} L{x - 2},{y + 2} Z'
    d = re.sub(r'I(-?[\d.]+),(-?[\d.]+)', dot, re.sub(r'O([-\d.,]+)', closed, PATHS[char]))
    return re.sub(r'(-?[\d.]+(?:e-?\d+)?),(-?[\d.]+(?:e-?\d+)?)',
                  lambda m: '%.3f,%.3f' % move(float(m[1]), float(m[2])), d)


def span(char):
    """Left and right end of a character's points."""
    xs = [float(v.split(',')[0]) for v in re.findall(r'-?[\d.]+,-?[\d.]+', path(char))]
    return (min(xs), max(xs)) if xs else (0, 0)


class Pen:
    """cap: height of capitals; stem: weight of their stems; gap: space between letters, all in the unit of
    the drawing. wide: stretches the letters. FLAT: horizontal strokes are thinner, so that they look the same."""
    FLAT = .88

    def __init__(self, cap, stem, gap, wide=1):
        self.cap, self.stem, self.gap, self.wide = cap, stem, gap, wide
        self.unit = (cap - stem * self.FLAT) / 100

    def fitting(self, text, room):
        """This pen, or a smaller one if the text needs it."""
        size = min(1, room / self.length(text))
        return Pen(self.cap * size, self.stem * size, self.gap * size, self.wide)

    def width(self, char):
        low, high = span(char)
        return (high - low) * self.unit * self.wide + self.stem

    def before(self, char):
        return (GAP.get(char, (0, 0))[0] + ROUND.get(char, (0, 0))[0]) * self.unit + self.gap / 2

    def advance(self, char):
        """From one character to the next. Digits are equally wide, so they keep their places while counting."""
        if char == ' ':
            return self.cap * .3 + self.gap * .6
        if char.isdigit():
            return self.unit * self.wide * 57 + self.stem + self.gap * .7
        after = (GAP.get(char, (0, 0))[1] + ROUND.get(char, (0, 0))[1]) * self.unit + self.gap / 2
        return self.before(char) + self.width(char) + after

    def letter(self, char, x=0, y=0):
        """Path data for `stroke`, with the character's left edge at x and the top of a capital at y."""
        low = span(char)[0]
        return path(char, lambda px, py: (x + self.stem / 2 + (px - low) * self.unit * self.wide,
                                          (y + self.stem * self.FLAT / 2 + py * self.unit) / self.FLAT))

    def stroke(self, data, style, more=0):
        """The letters' lines, `more` thicker all around."""
        return (f'<path transform="scale(1,{self.FLAT})" d="{data}" {style} stroke-width="{self.stem + 2 * more}" '
                'stroke-linecap="round" stroke-linejoin="round"/>')

    def word(self, text, x=0, y=0):
        """Path data of a text centred, both ways, on x, y."""
        inner = [self.start(text[:i], c) for i, c in enumerate(text)]
        wide = self.length(text)
        return ' '.join(self.letter(c, x - wide / 2 + at, y - self.cap / 2) for c, at in zip(text, inner) if c != ' ')

    def start(self, before, char):
        """Where a character's ink begins after the text before it."""
        if char.isdigit():
            return sum(map(self.advance, before)) + (self.advance(char) - self.width(char)) / 2
        return sum(map(self.advance, before)) + (self.before(char) if char != ' ' else 0)

    def length(self, text):
        return sum(map(self.advance, text))
