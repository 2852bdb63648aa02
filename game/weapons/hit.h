#pragma once
#include "engine/geometry.h"
#include "game/state/weapons.h"

struct Enemy;

// What an attack does to an enemy: Enemy::take_hit() carries it out, whatever the weapon.
struct Hit {
    Point at;                              // where the damage number shows
    double from = 0;                       // the x that it came from, for those with a shield
    double damage = 0;                     // without any it flashes and stuns all the same
    const WeaponRecord* weapon = nullptr;  // whose mods come along
    int shot_stun = 0, sword_stun = 0;     // frames
};

enum class HitResult {
    hurt,
    blocked,  // the attack ends at a shield
    missed    // it goes on as if nobody were there
};

// A hit with what this weapon takes off now, times `hit.damage`. The weapon learns from each that
// hurts.
HitResult hit_with(Weapon, Enemy&, Hit hit);
