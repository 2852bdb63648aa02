"""The block that stands alone: one or two in every art set."""
from art import parts, sprite
from decorations import volumes

DRAWING = parts('boulders')
BOULDERS = {        # name: drawing, rock, deep colour, trim
    'spr_set1boulder': ('round', 'stone', 'stone_d', 'grass'),
    'spr_set1boulder2': ('split', 'stone', 'stone_d', 'grass'),
    'spr_set2boulder': ('round', 'loam', 'loam_d', 'straw'),
    'spr_set2boulder2': ('split', 'loam', 'loam_d', 'straw'),
    'spr_set3boulder': ('round', 'crock', 'crock_d', 'lichen'),
    'spr_set4boulder': ('round', 'mrock', 'mrock_d', 'snow'),
    'spr_set5boulder': ('laid', 'sandrock', 'sandrock_d', 'moss'),
    'spr_set6boulder': ('hewn', 'brick', 'brickdeep', 'flag'),
    'spr_set6boulder2': ('laid', 'brick', 'brickdeep', 'flag'),
    'spr_set7boulder': ('hewn', 'plate', 'platedeep', 'plate_l'),
    'spr_set7boulder2': ('hewn', 'hazard', 'platedeep', 'plate'),
    'spr_set8boulder': ('hewn', 'marble', 'marbdeep', 'brass'),
    'spr_set8boulder2': ('laid', 'marble', 'marbdeep', 'brass'),
    'spr_set9boulder': ('round', 'umber', 'umber_d', 'maple'),
    'spr_set9boulder2': ('split', 'umber', 'umber_d', 'maple'),
    'spr_set10boulder': ('round', 'violet', 'violet_d', 'crystal'),
    'spr_set12boulder': ('hewn', 'rust', 'rustdeep', 'rust_l'),
}

if __name__ == '__main__':
    for name, (drawing, rock, deep, trim) in BOULDERS.items():
        defs = DRAWING.replace('ROCK', rock).replace('DEEP', deep).replace('TRIM', trim)
        family = name.removeprefix('spr_').split('boulder')[0]
        sprite(family, name, defs, [volumes(drawing, defs)], box=(0, 0, 32, 32), scale=1)
