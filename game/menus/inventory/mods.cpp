#include "game/menus/inventory/mods.h"

#include "game/side.h"
#include "game/weapons/pictures.h"
#include "sprites/menus.h"

// clang-format off
const WeaponMod weapon_mods[] = {
    {pistol,        Mod::shock,   1, 1, right},
    {pistol,        Mod::frost,   1, 1, left},
    {shotgun,       Mod::poison,  1, 2, left},
    {shotgun,       Mod::shock,   1, 2, right},
    {assaultrifle,  Mod::frost,   1, 3, right},
    {assaultrifle,  Mod::poison,  1, 3, left},
    {rocket,        Mod::poison,  1, 4, left},
    {rocket,        Mod::shock,   1, 4, right},
    {laser,         Mod::frost,   3, 4, left},
    {laser,         Mod::shock,   3, 4, right},
    {bladegun,      Mod::explode, 2, 2, left},
    {bladegun,      Mod::poison,  2, 2, right},
    {flamethrower,  Mod::shock,   2, 1, left},
    {flamethrower,  Mod::poison,  2, 1, right},
    {boomerang,     Mod::explode, 3, 3, left},
    {boomerang,     Mod::shock,   3, 3, right},
    {spikegun,      Mod::explode, 2, 3, left},
    {spikegun,      Mod::frost,   2, 3, right},
    {sniperrifle,   Mod::explode, 3, 2, left},
    {sniperrifle,   Mod::poison,  3, 2, right},
    {mine,          Mod::frost,   2, 4, left},
    {mine,          Mod::shock,   2, 4, right},
    {bomb,          Mod::frost,   3, 1, left},
    {bomb,          Mod::poison,  3, 1, right},
};
// clang-format on

const WeaponState::ModSlot& WeaponMod::flags() const {
    return *std::ranges::find(weapons[weapon].mods, mod, &WeaponState::ModSlot::mod);
}

void WeaponMod::switch_on() const {
    for (const WeaponState::ModSlot& it : weapons[weapon].mods) it.activated = it.mod == mod;
}

Item WeaponMod::item() const {
    Item effects[] = {
        {&spr_frostmod, "Frost", {"Hits freeze most enemies", "for a moment."}},
        {&spr_poisonmod, "Poison", {"Hits poison most enemies:", "they keep losing health."}},
        {&spr_shockmod, "Shock", {"Hits electrify most enemies:", "they keep losing health."}},
        {&spr_explodemod, "Explode", {"Hits go off with a bang", "that does extra damage."}},
    };
    Item& it = effects[static_cast<int>(mod)];
    it.name = name_of(weapon) + (": " + it.name);
    return it;
}
