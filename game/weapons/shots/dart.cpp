#include "game/weapons/shots/dart.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "game/sound.h"

constexpr double clear_of_hero = 5, seen_from = 2;  // px between their boxes
constexpr int sparks = 2, sparks_on_old_wolf = 1;
constexpr int stun = 10;  // frames

ShotTraits dart_traits(Attack attack, const Sprite& sprite, Weapon weapon) {
    return {.attack = attack,
            .sprite = sprite,
            .weapon = weapon,
            .stun = stun,
            .no_flash = {Foe::claw, Foe::villain},
            .no_stun = {Foe::claw}};
}

void Dart::fly() {
    angle = direction();
    if (far_outside_room()) return remove();
    if (big || gap<obj_player>() < clear_of_hero || !touching<Solid>()) return;
    create<obj_bulletspark>(x, y);
    remove();
}

void Dart::strike_enemies() {
    for (Enemy* enemy : TouchedEnemies(*this)) {
        if (at_raised_shield(*enemy)) {
            remove();
            continue;
        }
        if (weapons[*weapon_].equipped != 1) continue;
        burst_sparks(*world, {x, y}, enemy->is(Foe::old_wolf) ? sparks_on_old_wolf : sparks);
        const HitResult result = strike(*enemy, frontal_unless_same_facing(hit_on(*enemy), *enemy));
        if (result != HitResult::missed) remove();
        if (!did_hurt(result)) continue;
        play_unless_playing(*world, snd_impactsound2);
        after_hit(*enemy);
    }
}

void Dart::draw() const {
    if (gap<obj_player>() >= seen_from) draw_self();
}
