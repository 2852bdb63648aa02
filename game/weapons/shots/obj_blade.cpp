#include "game/weapons/shots/obj_blade.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/weapons.h"

constexpr double flying_speed = 10, lift = 0.3;
constexpr int life = 130, splinter_life = 10, cuts_again_after = 3;  // frames
constexpr double charged_up = 8, charged_left_facing_right = 8, charged_left_facing_left = 16;
constexpr int last_bounce = 5, veterans_last_bounce = 3;
constexpr double veteran = 16;                      // the hero's level, not the gun's
constexpr double pierces_from = 10, claw_from = 4;  // the gun's level
// The damage to these kinds, whatever the gun's level.
constexpr double to_blobs = 0.2, to_old_wolf = 0.2, to_bosses = 0.1;
constexpr int sparks = 3;

static const ShotTraits blade{.attack = Attack::blade,
                              .sprite = spr_blade,
                              .weapon = bladegun,
                              .stun = 10,
                              .mods_once = true,
                              .no_flash = {Foe::claw, Foe::eagle, Foe::villain},
                              .no_poison = {Foe::turret, Foe::robo_warrior, Foe::hop_bot,
                                            Foe::circle_bot, Foe::bomber, Foe::skeleton_warrior}};

static const OnCollision<&obj_blade::break_gate> meets_gates;

obj_blade::obj_blade() : HeroShot(blade) { gravity = -lift; }

void obj_blade::created() {
    HeroShot::created();
    snap_to_grid();
    hspeed = flying_speed * facing;
    set_alarm(0, life);
    if (!big) return;
    xscale = yscale = charge_factor;
    x -= facing == right ? charged_left_facing_right : charged_left_facing_left;
    y -= charged_up;
}

void obj_blade::make_splinter() {
    bounces_ = false;
    set_alarm(0, splinter_life);
}

void obj_blade::step() {
    if (!box().overlaps({0, 0, world->room.size.x, world->room.size.y})) return remove();
    if (bounces_) rebound();
    ++steps_;
    auto has_just_cut = [&](const Enemy& it) {
        const auto cut = cut_at_.find(it.id);
        return cut != cut_at_.end() && steps_ < cut->second + cuts_again_after;
    };
    // A blade that a hit removes still finishes its step.
    for (Enemy* it : TouchedEnemies(*this, {}, has_just_cut)) {
        cut_at_[it->id] = steps_;
        hit_enemy(*it);
    }
}

void obj_blade::rebound() {
    if (touching<Solid>(hspeed, vspeed)) {
        ++bounced_;
        if (!touching<obj_gate2>(hspeed, vspeed)) bounce<Solid>();  // or no gate would ever break
    }
    if (bounced_ == last_bounce || (bounced_ == veterans_last_bounce && state.level >= veteran))
        remove();
}

void obj_blade::hit_enemy(Enemy& enemy) {
    const HitResult result = cut(enemy);
    if (result == HitResult::blocked) remove();
    if (!did_hurt(result)) return;
    burst_sparks(*world, {x, y}, sparks);
    play(*world, snd_impactsound2);
    if (enemy.is(Foe::claw)) {
        if (state.bladegunlevel < claw_from) set_alarm(0, 1);
    } else if (state.bladegunlevel < pierces_from) {
        remove();
    }
}

HitResult obj_blade::cut(Enemy& enemy) {
    if (enemy.is({Foe::small_blob, Foe::mini_blob}))
        return strike_for(to_blobs * state.damagemultiplier, enemy);
    if (enemy.is(bosses))
        return strike_for(enemy.is(Foe::old_wolf) ? to_old_wolf : to_bosses, enemy);
    return strike(enemy);
}

void obj_blade::break_gate(obj_gate2& gate) {
    gate.remove();
    set_alarm(0, 1);
}
