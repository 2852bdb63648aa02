#include "game/weapons/shots/obj_energywave.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/weapons.h"

constexpr double flying_speed = 20, growth = 0.03;  // a frame
constexpr int life = 12;                            // frames of its flight, and of its burst
constexpr double damage = 3;
constexpr int sparks = 2;

// Of the kinds that it touches at the same time, it hurts the first.
constexpr Foe order[] = {Foe::claw,           Foe::mini_wolf, Foe::mini_spider, Foe::mini_colossus,
                         Foe::mini_hovership, Foe::mini_blob, Foe::knife_bandit};
constexpr Foes flashed{Foe::queen_bee, Foe::colossus};

static const ShotTraits wave{
    .attack = Attack::energy_wave, .sprite = spr_energywave, .stun = 10, .no_stun = {Foe::claw}};

obj_energywave::obj_energywave() : HeroShot(wave) {}

void obj_energywave::created() {
    HeroShot::created();
    big = false;
    hspeed = flying_speed * facing;
    angle = direction();
    set_alarm(end, life);
    play(*world, snd_crescentwave);
}

void obj_energywave::alarm(int which) {
    if (which == end) return remove();
    if (sprite != &spr_bigexplosion) frame = 0;
    sprite = &spr_bigexplosion;
    hspeed = angle = animation_speed = 0;
    set_alarm(end, life);
}

void obj_energywave::step() {
    if (sprite == &spr_bigexplosion) frame = std::min(frame + 1, sprite->frames - 1.0);
    xscale = yscale += growth;
    for (Enemy* it : TouchedEnemies(*this, {.first = order})) {
        if (at_raised_shield(*it)) return remove();
        if (!spent_) hit_enemy(*it);
    }
}

void obj_energywave::hit_enemy(Enemy& enemy) {
    Hit hit = hit_on(enemy);
    hit.from = x;
    hit.damage = damage * state.damagemultiplier;
    hit.flashes = enemy.is(flashed);
    const HitResult result = strike(enemy, hit);
    if (result == HitResult::blocked) return remove();
    burst_sparks(*world, {x, y}, sparks);
    if (result == HitResult::missed) return;
    set_alarm(burst, 1);
    spent_ = !enemy.is(Foe::claw);  // the burst goes on hurting a claw
}

void obj_energywave::draw() const {
    Look glowing = look();
    glowing.additive = sprite != &spr_energywave;  // the wave itself would vanish in a pale sky
    draw_sprite(*sprite, frame, {x, y}, glowing);
}
