#pragma once
#include "engine/sprite.h"
#include "game/state/weapons.h"

// A weapon changes its form at each of its evolutions: 0 to 6, or to 3 for some.
int form_of(Weapon);

struct WeaponPicture {
    const Sprite& sprite;
    int frame;
};
WeaponPicture picture_of(Weapon);  // in its present form
