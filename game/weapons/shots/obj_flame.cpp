#include "game/weapons/shots/obj_flame.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/weapons.h"

constexpr double flying_speed = 10, rise = 1, growth = 0.1;
constexpr int lives[] = {6, 7, 7, 8, 8, 9, 11};  // frames, by the flamethrower's form
constexpr int hits_every = 2;                    // frames
constexpr int sparks = 2;

static const ShotTraits flame{
    .attack = Attack::flame,
    .sprite = spr_flame,
    .weapon = flamethrower,
    .stun = 10,
    .mods_once = true,
    .no_flash = {Foe::claw, Foe::eagle, Foe::villain},
    .no_poison = {Foe::spider, Foe::turret, Foe::fire_hulk, Foe::skeleton, Foe::robo_warrior,
                  Foe::hop_bot, Foe::circle_bot, Foe::bomber, Foe::skeleton_warrior},
    .no_shock = {Foe::slime, Foe::red_slime, Foe::fire_hulk, Foe::skeleton, Foe::skeleton_warrior,
                 Foe::ent},
    .cannot_block = {Foe::shield_shooter}};

static const OnCollision<&obj_flame::break_gate> meets_gates;

obj_flame::obj_flame() : HeroShot(flame) {}

void obj_flame::created() {
    HeroShot::created();
    big = false;
    frame = world->random.real(0, spr_flame.frames - 1);
    hspeed = flying_speed * facing;
    vspeed = -rise;
    set_alarm(0, lives[form_of(flamethrower)]);
}

void obj_flame::step() {
    xscale += growth;
    yscale += growth;
    if (steps_++ % hits_every != 0) return;
    for (Enemy* it : TouchedEnemies(*this, {.first = prototypes_first})) hit_enemy(*it);
}

void obj_flame::hit_enemy(Enemy& enemy) {
    Hit hit = hit_on(enemy);
    hit.from = x;
    const HitResult result = strike(enemy, hit);
    if (result == HitResult::blocked) remove();
    if (!did_hurt(result)) return;
    burst_sparks(*world, {x, y}, sparks);
    play_unless_playing(*world, snd_impactsound2);
}

void obj_flame::break_gate(obj_gate2& gate) {
    gate.remove();
    set_alarm(0, 1);
}
