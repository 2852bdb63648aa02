#pragma once
#include "engine/sprite.h"
#include "game/state/weapons.h"

struct WeaponPicture {
    const Sprite& sprite;
    int frame;
};
WeaponPicture picture_of(Weapon);  // in its present form
