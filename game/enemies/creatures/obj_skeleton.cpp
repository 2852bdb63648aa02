#include "game/enemies/creatures/skeleton.h"
#include "game/enemies/enemy.h"
#include "game/enemies/shots/obj_bone.h"
#include "game/level/pickups/food.h"
#include "game/sound.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 3;
constexpr Point hand{20, 5};
constexpr int wind_up_frames = 8, pose_frames = 18;

const EnemyTraits skeleton{
    .foe = Foe::skeleton,
    .name = "Skeleton",
    .met = &GameState::skeletontouched,
    .floor_cells = 5,
    .sprite = spr_skeleton,
    .hurt_sprite = &spr_skeletonhurt,
    .killed = &GameState::skeletonskilled,
    .hp = &skeleton_hp_by_room,
    .newgameplus_bonus = 12,
    .spawned_hp = {55, 60, 65, 65},
    .poison = 0,
    .shock = 0,
    .frost = 0,
    .explode = 5,
    .heart_odds = 6,
    .coins = rows_of_coins({5, 7, 8, 11, 13}),
    .bonus = Bonus{.with_coins = 0, .dx = -4, .flies_like = 5, .make = Bonus::a<obj_glassofmilk>},
};

// Patrols its floor and throws bones at the hero as it walks, wherever she is: over its shoulder if
// it must.
struct obj_skeleton : Enemy {
    enum Alarm : int { wind_up = 1, let_go = 2, throw_end = first_free_alarm };

    obj_skeleton() : Enemy(skeleton) { mask = &spr_skeleton; }

    void created() override {
        Enemy::created();
        set_alarm(wind_up, one_of({60, 75, 90, 105, 120}));
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        fall_or_stand_on_any_solid();
        turn_at_walls_and_ledges();
        walk(walking_speed);
        stop_if_swordstunned();
        pose_for_ending(right, right);
        if (in_ending()) sprite = &spr_skeleton;
        pause_beside_hurt_hero();
        stop_in_web();
    }

    void begin_throw() {
        if (!first<obj_player>() || webstunned) return;
        if (facing == side_of_hero()) show(spr_skeletonthrow);
        set_alarm(let_go, wind_up_frames);
    }

    void alarm(int which) override {
        switch (which) {
        case wind_up:
            if (in_ending()) break;
            begin_throw();
            set_alarm(throw_end, pose_frames);
            set_alarm(wind_up, one_of({30, 45, 60, 75, 90}));
            break;
        case let_go:
            play_unless_playing(*world, snd_enemythrow);
            if (!swordstunned) create<obj_bone>(x + hand.x * facing, y + hand.y);
            break;
        case throw_end: sprite = &spr_skeleton; break;
        case shot_stun_end: stunned = false; break;  // it keeps its pose
        default: Enemy::alarm(which);
        }
    }
};

const Named<obj_skeleton> named;

}  // namespace

// clang-format off
const HpByRoom skeleton_hp_by_room{
    {"rm_level#", {
        {1, 30}, {6, 31}, {10, 32}, {17, 33}, {20, 34}, {30, 35}, {40, 36}, {45, 37}, {50, 38},
        {55, 39}, {60, 40}, {65, 41}, {68, 42}, {70, 92}, {71, 93}, {76, 94}, {78, 95}, {83, 96},
        {85, 97}, {87, 98}, {89, 99}, {95, 100}, {99, 101}, {103, 102}, {106, 103}}},
    {"rm_boss#", {{1, 30}, {2, 34}, {3, 35}, {4, 39}, {5, 92}, {6, 97}, {7, 50}}},
    {"rm_ending", {{0, 30}}},
    {"rm_endingregular", {{0, 30}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_level#vodo", {{91, 98}}},
    {"rm_vodo#", {{7, 30}}},
    {"rm_level#plus", {
        {1, 115}, {6, 116}, {11, 117}, {20, 118}, {25, 119}, {29, 120}, {47, 121}, {64, 122},
        {70, 123}, {80, 124}, {85, 123}, {86, 124}, {87, {124, 123, 122, 120, 119}}, {88, 124},
        {89, 125}}},
    {"rm_boss#plus", {{1, 55}, {2, 117}, {3, 61}, {4, 64}, {5, 67}, {6, 68}, {7, 125}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_berazone#", {{1, 15}}},
};
// clang-format on
