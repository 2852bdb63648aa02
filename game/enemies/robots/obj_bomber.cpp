#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/enemies/shots/obj_bomberbomb.h"
#include "game/level/pickups/food.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double flying_speed = 4;
constexpr double wall_reach = 5;
constexpr double hatch_below = 8;

const EnemyTraits bomber{
    .foe = Foe::bomber,
    .name = "Bomber",
    .met = &GameState::bombertouched,
    .sprite = spr_bomber,
    .hurt_sprite = &spr_bomberhurt,
    .killed = &GameState::bomberskilled,
    .hp = &hp_of_bombers,
    .newgameplus_bonus = 20,
    .spawned_hp = {20, 25, 31, 31},
    .poison = 0,
    .ice = &spr_modice,
    .shock_ahead = 2,
    .shock_at = {0, -4},
    .shock_size = 0.6,
    .coins = three_to_seven_coins,
    .bonus = Bonus{.with_coins = 0, .dx = -4, .flies_like = 5, .make = Bonus::a<obj_glassofmilk>},
};

// Flies level from wall to wall and drops bombs without aiming. No stun, web or frost stops that.
struct obj_bomber : Enemy {
    enum Alarm : int { bomb = 1 };

    obj_bomber() : Enemy(bomber) {
        hp = 30;
        placed_by_feet = false;
    }

    void created() override {
        Enemy::created();
        if (!in_ending()) set_alarm(bomb, one_of({30, 45, 60, 75, 90, 105, 120, 135}));
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        fly_between_walls(flying_speed, wall_reach);
        stop_if_swordstunned();
        apply_frost_and_poison();
        pose_for_ending();
        stop_in_web();
    }

    void alarm(int which) override {
        if (which != bomb) return Enemy::alarm(which);
        create<obj_bomberbomb>(x, y + hatch_below);
        set_alarm(bomb, one_of({60, 75, 90, 105}));
    }
};

const Named<obj_bomber> named;

}  // namespace
