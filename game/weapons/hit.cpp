#include "game/weapons/hit.h"

#include "game/enemies/enemy.h"

constexpr double top_level = 20;

HitResult hit_with(Weapon weapon, Enemy& enemy, Hit hit) {
    const WeaponRecord& it = weapons[weapon];
    hit.damage *= it.damage * state.damagemultiplier;
    hit.weapon = &it;
    const HitResult result = enemy.take_hit(hit);
    if (result == HitResult::hurt && it.level <= top_level) ++it.xp;
    return result;
}
