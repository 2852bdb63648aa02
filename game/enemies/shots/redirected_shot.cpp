#include "game/enemies/shots/redirected_shot.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/sound.h"

namespace {

constexpr double number_aside = 5;
constexpr Foes struck_twice{Foe::blob,      Foe::web_spider, Foe::eagle,
                            Foe::queen_bee, Foe::hovership,  Foe::villain};
constexpr ParryDamage::Override common_overrides[] = {{{Foe::mini_blob}, 1},
                                                      {prototypes + Foes{Foe::claw}, 10}};

ParryDamage::Override damage_to(Foe foe, const ParryDamage& parry_damage) {
    for (const auto& it : parry_damage.overrides)
        if (it.foes.has(foe)) return it;
    for (const auto& it : common_overrides)
        if (it.foes.has(foe)) return it;
    return {{}, parry_damage.damage};
}

int stun_frames(const Enemy& enemy) {
    constexpr Foes briefly{Foe::mini_spider, Foe::spider,         Foe::bat,
                           Foe::slime,       Foe::pistol_bandit,  Foe::turret,
                           Foe::red_slime,   Foe::hulking_bandit, Foe::fire_hulk};
    if (enemy.is(Rank::boss) || enemy.is(Foe::claw)) return 0;
    return enemy.is(briefly) ? 5 : enemy.is(Foe::skeleton) ? 8 : 10;
}

}  // namespace

void RedirectedShot::parried() {
    const auto* hero = first<obj_player>();
    if (const Enemy* target = hero ? hero->nearest<Enemy>() : nullptr)
        fly_at(*target, traits.parried_speed);
}

void RedirectedShot::hurt_enemies() {
    if (!is_parried) return;
    for (Enemy* it : TouchedEnemies(*this, {.spared = {Foe::beaten_villain}})) {
        const ParryDamage::Override due = damage_to(it->traits.foe, parry_damage_);
        strike_enemy(*it, due.damage, it->is(Foe::old_wolf) ? 0 : -number_aside);
        if (it->is(struck_twice)) strike_enemy(*it, due.again.value_or(due.damage), number_aside);
    }
}

void RedirectedShot::strike_enemy(Enemy& enemy, double damage, double number_dx) {
    if (damage == 0) return;
    enemy.take_hit({.attack = Attack::parried_shot,
                    .at = {x + number_dx, y},
                    .from = x,
                    .damage = damage * state.damagemultiplier,
                    .sword_stun = stun_frames(enemy),
                    .flashes = false,
                    .unblockable = true});
    show_strike(enemy);
    set_alarm(end, 1);
}

void RedirectedShot::show_strike(const Enemy& enemy) {
    create<obj_smallpuff>(x, y);
    if (enemy.is(prototypes)) play_unless_playing(*world, snd_impactsound2);
}
