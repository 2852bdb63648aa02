"""The props of every art set, one picture each, standing in their cell."""
import re

from art import Volume, at, parts, sprite

PARTS = parts('decorations')


def volumes(name, defs=PARTS):
    """The parts called NAME.1, NAME.2 ... as volumes; see the drawing for the letters."""
    place = at(0, 0)
    drawn = []
    for part, kind in re.findall(rf'id="({name}\.\d+([fs]?))"', defs):
        if kind == 'f':
            drawn.append(Volume((part, place), flat=True, line=False, shadow=False))
        else:
            drawn.append(Volume((part, place), bevel=5 if kind == 's' else 2.4))
    return drawn


if __name__ == '__main__':
    for name in dict.fromkeys(re.findall(r'id="(deco\w+)\.', PARTS)):
        set_number = re.search(r'\d+', name)[0]
        sprite(f'set{set_number}', f'spr_{name}', PARTS, [volumes(name)], box=(0, 0, 32, 32), scale=1)
