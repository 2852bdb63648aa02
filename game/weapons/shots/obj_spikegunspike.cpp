#include "game/weapons/shots/obj_spikegunspike.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/weapons.h"

namespace {

constexpr double flying_speed = 8;
constexpr int life = 240;  // frames
constexpr double charged_ahead = 32;
constexpr double crushed_within = 5;  // px of a moving block
constexpr int sparks = 3;

// It hits enemies up to this far to either side of itself.
constexpr double reach = 20, long_reach = 30;
constexpr Foes hit_from_afar =
    bosses - Foes{Foe::old_wolf} + Foes{Foe::hulking_bandit, Foe::shield_shooter};
// When hit to its right, these show their damage further to the right.
constexpr double number_aside = 10;
constexpr Foes numbered_aside{
    Foe::claw,       Foe::small_blob,   Foe::mini_colossus,    Foe::mini_hovership,
    Foe::mini_blob,  Foe::knife_bandit, Foe::robo_warrior,     Foe::hop_bot,
    Foe::circle_bot, Foe::bomber,       Foe::skeleton_warrior, Foe::shield_shooter,
    Foe::merman,     Foe::ent,          Foe::shield_bandit};

const ShotTraits spike{.attack = Attack::spike,
                       .sprite = spr_spikegunspike,
                       .weapon = spikegun,
                       .stun = 10,
                       .no_flash = {Foe::villain},
                       .no_stun = {Foe::claw}};

// The spike as a piece of the level. It goes wherever the spike goes, unseen.
struct Foothold : Solid {
    Foothold() {
        type = spike_step;
        mask = &spr_spikegunspike;
    }
};

}  // namespace

// A long one starts behind her and can stay there, stuck in a wall: it must not cover her face.
obj_spikegunspike::obj_spikegunspike() : HeroShot(spike) { depth = depths::hero + 2; }

void obj_spikegunspike::created() {
    HeroShot::created();
    const auto* hero = first<obj_player>();
    fired_from_ = hero ? hero->x : x;
    snap_to_grid();
    if (big) x += charged_ahead * facing;
    xscale = (big ? charge_factor : 1) * facing;
    foothold_ = create<Foothold>(x, y);
    set_alarm(0, life);
}

void obj_spikegunspike::step() {
    hspeed = clear_distance() * facing;
    if (foothold_) {
        foothold_->hspeed = hspeed;
        foothold_->xscale = xscale;
    }
    if (gap<obj_movingplat>() <= crushed_within) remove();
    hit_enemies_beside(right);
    hit_enemies_beside(left);
}

// How many px it can still fly. Negative where a long spike was fired with its point in the wall:
// it backs out.
double obj_spikegunspike::clear_distance() const {
    const double point = facing == right ? box().right : box().left;
    double distance = flying_speed;
    each_touching<HeroBlocker>(flying_speed * facing, 0, [&](const Instance& wall) {
        const double face = facing == right ? wall.box().left : wall.box().right;
        if ((face - fired_from_) * facing > 0)
            distance = std::min(distance, (face - point) * facing);
    });
    return distance;
}

void obj_spikegunspike::hit_enemies_beside(int side) {
    for (const bool far : {false, true})
        for (Enemy* it : TouchedEnemies(*this, {.offset = {(far ? long_reach : reach) * side, 0}}))
            if (it->is(hit_from_afar) == far) hit_enemy(*it, side);
}

void obj_spikegunspike::hit_enemy(Enemy& enemy, int side) {
    Hit hit = hit_on(enemy);
    hit.from = enemy.x - side;
    if (side == right && enemy.is(numbered_aside)) hit.at.x += number_aside;
    if (enemy.is(Foe::bee)) std::swap(hit.shot_stun, hit.sword_stun);  // only that stops a bee
    const HitResult result = strike(enemy, hit);
    if (result == HitResult::blocked) return remove();
    burst_sparks(*world, {x, y}, sparks);
    if (result == HitResult::missed) return;
    set_alarm(0, 1);
    play(*world, snd_impactsound2);
}

void obj_spikegunspike::removed() {
    if (foothold_) foothold_->remove();
}
