#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/enemies/shots/beams.h"
#include "sprites/bosses.h"

namespace {

constexpr double size = 0.5;
constexpr double flying_speed = 4;
constexpr double wall_reach = 64;

const HpByRoom hp_by_room =
    with_overrides(hp_of_bombers, {{"rm_level#", {{108, {50, 49, 48, 47, 41}}, {109, 50}}}});

const EnemyTraits minihovership{
    .foe = Foe::mini_hovership,
    .name = "Hovership Prototype",
    .met = &GameState::minihovershiptouched,
    .sprite = spr_hovership,
    .rank = Rank::prototype,
    .killed = &GameState::bomberskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 20,
    .spawned_hp = {20, 25, 31, 31},
    .poison = 0,
    .shock = 0,
    .frost = 0,
    .explode = 0,
    .puff_below = 32,
};

// Flies level from wall to wall, and now and then drags a beam along below it. A shot puts the beam
// out; only the sword and a web stop the ship.
struct obj_minihovership : Enemy {
    enum Alarm : int { beam = 1 };

    obj_minihovership() : Enemy(minihovership) {
        xscale = yscale = size;
        mask = &spr_wolfhurtidle;  // taller than the flat hull, which shots would miss
        placed_by_feet = false;
    }

    void created() override {
        Enemy::created();
        if (!in_ending()) set_alarm(beam, one_of({30, 45, 60, 75, 90, 105, 120, 135}));
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        fly_between_walls(flying_speed, wall_reach);
        stop_if_swordstunned();
        pose_for_ending();
        stop_in_web();
    }

    void alarm(int which) override {
        if (which != beam) return Enemy::alarm(which);
        create<obj_minihovershipmissile>(x, y + 1).owner = *this;
        set_alarm(beam, one_of({120, 130, 140, 150, 160, 170}));
    }
};

const Named<obj_minihovership> named;

}  // namespace
