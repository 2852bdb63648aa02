#include "game/weapons/hit.h"

#include "game/enemies/enemy.h"
#include "game/state/limits.h"

Mods mods_of(Weapon weapon) {
    Mods active;
    for (const WeaponState::ModSlot& it : weapons[weapon].mods)
        if (it.activated == 1) active = active + Mods{it.mod};
    return active;
}

HitResult hit_with(Weapon weapon, Enemy& enemy, Hit hit) {
    hit.damage *= weapons[weapon].damage * state.damagemultiplier;
    const HitResult result = enemy.take_hit(hit);
    if (did_hurt(result)) gain_xp(weapon);
    return result;
}

void gain_xp(Weapon weapon) {
    if (weapons[weapon].level <= max_level) ++weapons[weapon].xp;
}

TouchedEnemies::TouchedEnemies(const Instance& attack, const Targets& targets,
                               const std::function<bool(const Enemy&)>& passes) {
    const std::span<Enemy*> all(enemies_);
    attack.each_touching<Enemy>(targets.offset.x, targets.offset.y, [&](Enemy& enemy) {
        if (targets.spared.has(enemy.traits.foe)) return;
        if (passes && passes(enemy)) return;
        for (Enemy*& known : all.first(size_))
            if (known->traits.foe == enemy.traits.foe) {
                if (enemy.id < known->id) known = &enemy;
                return;
            }
        enemies_[size_++] = &enemy;
    });
    std::ranges::sort(all.first(size_), {}, [&](const Enemy* it) {
        const Foe foe = it->traits.foe;
        return std::tuple(targets.last.has(foe), std::ranges::find(targets.first, foe), foe);
    });
}
