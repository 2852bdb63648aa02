#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/enemies/shots/obj_trident.h"
#include "game/level/scenery/solids.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 3;
constexpr int wind_up_frames = 5, follow_through_frames = 5;

const EnemyTraits merman{
    .foe = Foe::merman,
    .name = "Merman",
    .met = &GameState::mermantouched,
    .floor_cells = 5,
    .sprite = spr_merman,
    .hurt_sprite = &spr_mermanhurt,
    .killed = &GameState::mermanskilled,
    .hp = &hp_of_throwers,
    .newgameplus_bonus = 30,
    .spawned_hp = {38, 46, 52, 52},
    .frost = 0,
    .explode = 2,
    .shock_ahead = 3,
    .shock_at = {1, 0},
    .coins = three_to_seven_coins,
};

// Patrols his floor, or a pool, and turns to throw tridents at the hero without breaking his
// stride.
struct obj_merman : Enemy {
    enum Alarm : int { wind_up = 1, let_go = 2, throw_end = first_free_alarm };
    bool throwing = false;

    obj_merman() : Enemy(merman) { hp = 50; }
    bool held() const { return swordstunned || webstunned; }

    void created() override {
        Enemy::created();
        set_alarm(wind_up, one_of({30, 60, 90}));
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        fall_or_stand();
        if (touching<obj_waterfill>(0, 1)) vspeed = gravity = 0;
        turn_at_ledges(50, 27);
        turn_at_walls(5);
        if (!throwing) walk(walking_speed);
        stop_if_swordstunned();
        apply_frost_and_poison();
        pose_for_ending(right, right);
        if (in_ending()) sprite = &spr_merman;
        stop_in_web();
    }

    void alarm(int which) override {
        switch (which) {
        case wind_up:
            set_alarm(let_go, wind_up_frames);
            if (held()) break;
            throwing = true;
            turn_to_hero();
            sprite = &spr_mermanattack;
            break;
        case let_go:
            if (in_ending()) break;
            if (!held()) create<obj_trident>(x, y);
            set_alarm(throw_end, follow_through_frames);
            break;
        case throw_end:
            throwing = false;
            if (!swordstunned) sprite = &spr_merman;
            set_alarm(wind_up, one_of({90, 120, 150}));
            break;
        default: Enemy::alarm(which);
        }
    }

    void before_draw() override {
        if (touching<Solid>(hspeed, 0)) hspeed = 0;
        Enemy::before_draw();
    }
};

const Named<obj_merman> named;

}  // namespace
