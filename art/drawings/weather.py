"""Rain, dust and pollen: white shapes that the game colours, shrinks and stretches."""
import numpy as np
from PIL import Image

import strip


def soft(wide, high, firm=1.25, colour=(255, 255, 255)):
    """A spot that fades outwards, stretched to a size in texture pixels."""
    y, x = np.mgrid[0:high, 0:wide]
    away = np.hypot((x + .5) / wide * 2 - 1, (y + .5) / high * 2 - 1)
    pixels = np.full((high, wide, 4), (*colour, 0), np.uint8)
    pixels[..., 3] = np.clip(firm * (1 - away), 0, 1) * 255
    return Image.fromarray(pixels)


if __name__ == '__main__':
    strip.save('level', 'spr_rain', [soft(384, 32, 3)], (48, 4))       # drawn at a tenth to a fifth
    strip.save('level', 'spr_speck', [soft(32, 32)], (4, 4))
    strip.save('level', 'spr_pollen', [soft(20, 20, 1.4, (170, 105, 25))], (2.5, 2.5))     # a thousand at once, drawn additively
