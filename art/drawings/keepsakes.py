"""What is left of a boss: the part that you knew it by. A picture for each, in the order of the fights."""
from PIL import Image

import strip
from art import DENSITY, Volume, at, draw, parts

ROOM = 64
FEET = 10  # below the middle: where a piece meets the floor that it comes to rest on
PIECES = (('old_wolf', 1.5, 'old_collar', 90), ('slime', 1.1, 'zv_hat'), ('spider', 1.35, 'bz_comb'),
          ('eagle', 1.2, 'ea_goggles', 10), ('bee', 2.2, 'qu_crown'), ('colossus', 1.6, 'c_flag'), ('hovership', 1.4, 'stack'))


def framed(drawing, scale, part, turned=0):
    (picture,), _ = draw(parts(drawing), [[Volume((part, at(0, 0, turned)), bevel=3)]], scale=scale)
    picture = picture.crop(picture.getbbox())
    frame = Image.new('RGBA', (ROOM * DENSITY, ROOM * DENSITY))
    frame.paste(picture, ((frame.width - picture.width) // 2, (ROOM // 2 + FEET) * DENSITY - picture.height))
    return frame


if __name__ == '__main__':
    strip.save('bosses', 'spr_keepsakes', [framed(*piece) for piece in PIECES], (ROOM / 2, ROOM / 2), (-10, -10, 10, FEET), speed=0)
