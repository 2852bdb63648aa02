#include "game/weapons/shots/obj_boomerangthrow.h"

#include "game/enemies/enemy.h"
#include "game/heading.h"
#include "game/level/effects/effects.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/weapons.h"

constexpr double flying_speed = 5;
constexpr double spin = 10;                    // degrees a frame, and as much again for each form
constexpr int flies_out = 30, hits_every = 4;  // frames
constexpr int sparks = 2, boss_sparks = 3;

// These kinds take the same damage whatever the boomerang's level.
constexpr Foes tough = bosses + Foes{Foe::small_blob, Foe::mini_blob};
constexpr double tough_damage = 0.5;

static const ShotTraits thrown{.attack = Attack::boomerang,
                               .sprite = spr_boomerangthrow,
                               .weapon = boomerang,
                               .stun = 10,
                               .mods_once = true,
                               .no_flash = {Foe::claw, Foe::eagle, Foe::villain},
                               .no_stun = tough + Foes{Foe::claw},
                               .no_shock = {Foe::shield_bandit},
                               .no_explode = {Foe::shield_bandit}};

obj_boomerangthrow::obj_boomerangthrow() : HeroShot(thrown) { animation_speed = 0; }

void obj_boomerangthrow::created() {
    HeroShot::created();
    if (big) xscale = yscale = charge_factor;
    frame = form_of(boomerang);
    hspeed = flying_speed * facing;
    set_alarm(turn_home, flies_out);
    play(*world, snd_sword);
}

void obj_boomerangthrow::alarm(int which) {
    if (which == end) remove();
    if (which == turn_home) returning_ = true;
}

void obj_boomerangthrow::step() {
    if (returning_) come_home();
    angle -= spin * (form_of(boomerang) + 1);
    if (age_++ % hits_every != 0) return;
    for (Enemy* it : TouchedEnemies(*this, {.first = prototypes_first})) hit_enemy(*it);
}

void obj_boomerangthrow::come_home() {
    const auto* hero = first<obj_player>();
    if (hero) launch(direction_from({x, y}, {hero->x, hero->y}), flying_speed);
    if (hero ? touching<obj_player>() != nullptr : far_outside_room()) remove();
}

void obj_boomerangthrow::hit_enemy(Enemy& enemy) {
    if (enemy.is(tough)) return chip(enemy);
    Hit hit = hit_on(enemy);
    hit.from = x;
    const HitResult result = strike(enemy, hit);
    if (result == HitResult::blocked) remove();
    if (!did_hurt(result)) return;
    play_unless_playing(*world, snd_impactsound5);
    burst_sparks(*world, {x, y}, sparks);
    if (enemy.is(Foe::shield_bandit)) set_alarm(end, 1);  // his shield is next in its way
}

void obj_boomerangthrow::chip(Enemy& boss) {
    if (!did_hurt(strike_for(tough_damage, boss))) return;
    play(*world, snd_impactsound2);
    burst_sparks(*world, {x, y}, boss_sparks);
}
