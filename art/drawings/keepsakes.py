"""What is left of a boss: the part that you knew it by. A picture for each, in the order of the fights."""
from PIL import Image

import strip
from art import DENSITY, Volume, at, draw, parts

ROOM = 64
PIECES = (('old_wolf', 1.5, 'old_collar'), ('slime', 1.1, 'zv_hat'), ('spider', 1.35, 'bz_comb'), ('eagle', 1.2, 'ea_goggles'),
          ('bee', 2.2, 'qu_crown'), ('colossus', 1.6, 'c_flag'), ('hovership', 1.4, 'stack'))


def framed(drawing, scale, part):
    (picture,), _ = draw(parts(drawing), [[Volume((part, at(0, 0)), bevel=3)]], scale=scale)
    frame = Image.new('RGBA', (ROOM * DENSITY, ROOM * DENSITY))
    frame.paste(picture, ((frame.width - picture.width) // 2, (frame.height - picture.height) // 2))
    return frame


if __name__ == '__main__':
    strip.save('bosses', 'spr_keepsakes', [framed(*piece) for piece in PIECES], (ROOM / 2, ROOM / 2), (-10, -10, 10, 10), speed=0)
