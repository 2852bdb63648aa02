#include "game/enemies/shots/enemy_shot.h"

#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/markers.h"
#include "game/sound.h"
#include "game/weapons/obj_sword.h"

constexpr int sparks = 4;

EnemyShot::EnemyShot(const ShotTraits& traits) : traits(traits) {
    sprite = &traits.sprite;
    depth = depths::shot;
}

void EnemyShot::be_parried() {
    if (!traits.parry_reach || gap<obj_sword>() > traits.parry_reach) return;
    if (!first<obj_parry>()) create<obj_parry>(x, y);
    if (!first<obj_parryspark>()) create<obj_parryspark>(x, y);
    tagged = true;
    parried();
}

void EnemyShot::parried() {
    if (const Instance* it = target.get())
        launch(std::atan2(y - it->y, it->x - x) / degree, traits.parried_speed);
}

void EnemyShot::hurt_hero() {
    auto* hero = first<obj_player>();
    if (!hero || tagged || gap<obj_player>() > traits.reach) return;
    obj_player::Blow blow = traits.blow;
    blow.from = x;
    if (!hero->take_hit(blow)) return;
    play(*world, *traits.hurt_sound);
    burst_sparks(*world, {hero->x, hero->y}, sparks);
    has_hurt();
}
