#include "game/weapons/hit.h"

#include "game/enemies/enemy.h"
#include "game/state/limits.h"

Mods mods_of(Weapon weapon) {
    Mods active;
    for (const WeaponRecord::ModSlot& it : weapons[weapon].mods)
        if (it.activated == 1) active = active + Mods{it.mod};
    return active;
}

HitResult hit_with(Weapon weapon, Enemy& enemy, Hit hit) {
    hit.damage *= weapons[weapon].damage * state.damagemultiplier;
    const HitResult result = enemy.take_hit(hit);
    if (did_hurt(result)) learn_from_hit(weapon);
    return result;
}

void learn_from_hit(Weapon weapon) {
    if (weapons[weapon].level <= top_level) ++weapons[weapon].xp;
}

Struck::Struck(const Instance& attack, const Targets& targets,
               const std::function<bool(const Enemy&)>& passes) {
    const std::span<Enemy*> all(enemies_);
    attack.each_touching<Enemy>(targets.ahead.x, targets.ahead.y, [&](Enemy& enemy) {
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
