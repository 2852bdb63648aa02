#pragma once
#include "engine/sprite.h"
#include "game/state/weapons.h"

struct WeaponPicture {
    const Sprite& sprite;
    int frame;
};
WeaponPicture picture_of(Weapon, int form);
inline WeaponPicture picture_of(Weapon weapon) { return picture_of(weapon, form_of(weapon)); }

const char* name_of(Weapon);
