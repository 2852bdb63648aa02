#pragma once
#include "game/state/state.h"

#include <array>
#include <vector>

enum Weapon {
    pistol,
    shotgun,
    assaultrifle,
    rocket,
    sniperrifle,
    bomb,
    mine,
    boomerang,
    spikegun,
    bladegun,
    flamethrower,
    laser,
    bow,
    fireball,  // the web shooters
    slimegun,
    weapon_count
};

enum class Mod { frost, poison, shock, explode };

// A weapon's values in the game state: weapons[pistol].level is state.pistollevel. For rules that
// hold for every weapon.
struct WeaponState {
    struct Evolution {
        int level;
        double& drawchange;  // its card is still to be shown
    };
    struct ModSlot {
        Mod mod;
        double &unlocked, &activated;
    };

    double &equipped, &owned, &level, &xp, &xptolevelup, &damage, &finalfound;
    std::vector<Evolution> evolutions;
    std::vector<ModSlot> mods;
};

extern const std::array<WeaponState, weapon_count> weapons;

void equip_weapon(Weapon);
Weapon equipped_weapon();

// A weapon changes its form at each of its evolutions: 0 to 6, or to 3 for some.
int form_of(Weapon);

// Each sets a value that depends on the weapon's level.
void set_damage(Weapon);
void set_xp_needed(Weapon);
