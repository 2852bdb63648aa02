"""The weapons as the evolution card shows them: each form large, in a picture of its own.

The card enlarges these pictures five to sixteen times, hence their many texture pixels.
"""
import strip
from art import draw
from guns import HALF, SEVEN_FORMS, SKINS, slime_gun
from shapes import Forms
from shots import MINES, bomb

# name: the weapon, the name from the second form on, and the room (width, height) by form
CARDS = {
    'pistolmenu': ('gunpistol', 'pistolmenu', [(36, 17)] * 7),
    'shotgunmenu': ('gunshotgun', 'shotgunmenu', [(36, 17)] * 7),
    'assaultriflemenu': ('gunassaultrifle', 'assaultmenu', [(36, 17)] * 7),
    'spikegunmenu': ('spikegun', 'spikegunmenu', [(36, 20)] * 6 + [(42, 24)]),
    'boomerangmenu': ('gunboomerang', 'boomerangmenu', [(44, 33)] * 7),
    'rocketlaunchermenu': ('gunrocketlauncher', 'rocketlaunchermenu',
                           [(36, 20)] * 5 + [(46, 24)] * 2),
    'bladegunmenu': ('gunbladegun', 'bladegunmenu', [(36, 17)] * 3 + [(42, 21)] * 4),
    'flamethrowermenu': ('flamethrower', 'flamethrowermenu', [(36, 17)] * 4 + [(36, 21), (46, 27),
                                                                               (51, 30)]),
    'snipermenu': ('sniperrifle', 'snipermenu', [(36, 17)] * 7),
    'lasermenu': ('gunlaser', 'lasermenu', [(36, 17)] * 3 + [(36, 21)] * 3 + [(42, 24)]),
}


def card(name, pictures, room):
    """All pictures at the same scale, so that the largest fills the room; the origin is the middle."""
    forms = Forms()
    for solids in pictures:
        forms.picture(solids)
    probe, _ = draw(forms.svg, forms.frames, scale=HALF, density=1)
    wide, high = probe[0].size
    scale = HALF * min(room[0] / (wide - 3), room[1] / (high - 3))
    density = 24 if room[0] <= 36 else 16
    done, _ = draw(forms.svg, forms.frames, scale=scale, density=density)
    left, top, right, bottom = strip.bounds(done, density)
    strip.save('cards', 'spr_' + name, done,
               ((left + right) / 2 / density, (top + bottom) / 2 / density), speed=0,
               density=density)
    print(f'cards/spr_{name}', flush=True)


if __name__ == '__main__':
    for first, (weapon, later, rooms) in CARDS.items():
        for n, room in enumerate(rooms):
            card(first if n == 0 else f'{later}{n + 1}', [SEVEN_FORMS[weapon](n, SKINS[n])], room)
    for n in range(4):
        card(f'menuslimegun{n + 1}', [slime_gun(n, SKINS[2 * n])], (32, 15))
    card('bombmenu', [bomb(form, step) for form in range(4) for step in range(4)][:13], (22, 21))
    card('minemenu', MINES, (34, 17))
