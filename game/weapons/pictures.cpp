#include "game/weapons/pictures.h"

#include "sprites/weapons.h"

WeaponPicture picture_of(Weapon weapon, int form) {
    constexpr const Sprite* bows[] = {&spr_bow, &spr_bow2, &spr_bow3, &spr_bow4};
    constexpr const Sprite* slimeguns[] = {&spr_slimegun1, &spr_slimegun2, &spr_slimegun3,
                                           &spr_slimegun4};
    switch (weapon) {
    case shotgun: return {spr_gunshotgun, form};
    case assaultrifle: return {spr_gunassaultrifle, form};
    case rocket: return {spr_gunrocketlauncher, form};
    case sniperrifle: return {spr_sniperrifle, form};
    case bomb: return {spr_bomb, 4 * form};        // its fuse burns in four pictures
    case mine: return {spr_placedmine, 2 * form};  // dark, then lit
    case boomerang: return {spr_gunboomerang, form};
    case spikegun: return {spr_spikegun, form};
    case bladegun: return {spr_gunbladegun, form};
    case flamethrower: return {spr_flamethrower, form};
    case laser: return {spr_gunlaser, form};
    case bow: return {*bows[form], 0};
    case fireball: return {spr_pickupfireball, form};
    case slimegun: return {*slimeguns[form], 0};
    default: return {spr_gunpistol, form};
    }
}

const char* name_of(Weapon weapon) {
    constexpr const char* names[weapon_count] = {
        "Pistol",       "Shotgun", "Assault Rifle", "RPG",         "Sniper Rifle",
        "Bomb",         "Mine",    "Boomerang",     "Spike Gun",   "Blade Gun",
        "Flamethrower", "Laser",   "Bow",           "Webshooters", "Slime Gun"};
    return names[weapon];
}
