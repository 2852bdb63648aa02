#pragma once
#include "game/menus/inventory/item.h"
#include "game/state/weapons.h"

// Twelve weapons take two mods each.
struct WeaponMod {
    Weapon weapon;
    Mod mod;
    int page, row;  // of its switch, both from 1
    int side;       // in that row

    const WeaponState::ModSlot& flags() const;
    void switch_on() const;  // and the weapon's other one off
    Item item() const;
};

extern const WeaponMod weapon_mods[24];  // state.confirmmod counts them from 1
