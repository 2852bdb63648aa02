// The turret.
#include "game/colours.h"
#include "game/enemies/enemy.h"
#include "game/enemies/shots/obj_enemybullet2.h"
#include "game/level/rooms/rooms.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/enemies.h"

namespace {

constexpr double range = 300;
constexpr Point muzzle{16, 8};
constexpr double looks_below = 16;  // px below the hero's origin, where its bullets aim
constexpr double wall_reach = 5;
constexpr int pose_frames = 8;
constexpr double hp_without_table = 45;  // more than new game plus takes off
constexpr double hp_at_the_tanks = 1000;

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits turret{
    .foe = Foe::turret,
    .name = "Turret",
    .met = &GameState::shooter2touched,
    .sprite = spr_trap1,
    .keeps_pose = true,
    .killed = &GameState::turretskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = -30,
    .spawned_hp = {35, 40, 45, 45},
    .poison = 0,
    .shock = 2,
    .frost = 0,
    .shock_at = {0, 16},
    .heart_odds = 6,
    .coins = rows_of_coins({5, 10, 8, 11, 11}),
};

// Stays where it is, wakes when it sees the hero, and fires aimed shots while nothing lies between
// them.
struct obj_shooter2 : Enemy {
    enum Alarm : int { shot = 1, recoil = 2, shot_end = first_free_alarm };
    bool alert = false;

    obj_shooter2() : Enemy(turret) { hp = hp_without_table; }

    void created() override {
        if (is_drained(*world)) return remove();
        if (here(*world) == rm_level93 && state.beramode == 1) return remove();
        Enemy::created();
        if (guards_a_tank()) hp = hp_at_the_tanks;
        set_alarm(shot, calm_pause());
    }

    void removed() override {
        if (!is_drained(*world)) Enemy::removed();  // otherwise it was never there: no kill
    }

    bool guards_a_tank() const { return is_tank_arena(here(*world)); }
    int calm_pause() const { return one_of({60, 75, 90, 105, 120, 135, 150}); }

    void step() override {
        die_without_hp();
        stay_in_room();
        fall_or_stand_on_any_solid();
        turn_sprite(facing);
        aim();
        tint = swordstunned ? red : white;
        stop_if_swordstunned();
        animation_speed = 1;
        if (in_ending()) {
            sprite = &spr_trap1;
            pose_for_ending(xscale < 0 ? left : right, left);
        } else if (!alert && !shocked) {
            sprite = &spr_trap1;
            frame = animation_speed = 0;
        }
        stop_in_web();
    }

    // Towards the hero, but never into a wall right beside it.
    void aim() {
        if (const auto* hero = first<obj_player>()) facing = hero->x > x ? right : left;
        for (const int side : {right, left})
            each_touching<Solid>(wall_reach * side, 0, [&](const Solid& it) {
                if (it.type != Solid::one_way) facing = -side;
            });
    }

    Point muzzle_at(int side) const { return {x + muzzle.x * side, y + muzzle.y}; }

    void shoot() {
        if (webstunned || swordstunned || in_ending()) return;
        if (gap<obj_player>() > range || !sees_hero()) return;
        restart_sound(*world, snd_enemyshoot);
        create<obj_enemybullet2>(muzzle_at(facing).x, muzzle_at(facing).y);
        set_alarm(recoil, 1);
        set_alarm(shot_end, pose_frames);
    }

    void alarm(int which) override {
        switch (which) {
        case shot:
            shoot();
            set_alarm(shot, guards_a_tank() ? one_of({30, 40, 50, 60, 70}) : calm_pause());
            break;
        case recoil: show(spr_trap1fire); break;
        case shot_end: sprite = &spr_trap1; break;
        default: Enemy::alarm(which);
        }
    }

    void before_draw() override {
        Enemy::before_draw();
        look_out();
    }

    // It goes back to rest only when it cannot see her from either side.
    void look_out() {
        const auto* hero = first<obj_player>();
        const auto sees_from = [&](int side) {
            return hero && !between<Solid>(muzzle_at(side), {hero->x, hero->y + looks_below});
        };
        if (sees_from(facing)) {
            if (!alarm_left(shot_end)) alert = true;
        } else if (alert && !sees_from(-facing)) {
            alert = false;
        }
    }
};

const Named<obj_shooter2> named;

// clang-format off
const HpByRoom hp_by_room{
    {"rm_level#", {
        {1, 20}, {5, 22}, {7, 23}, {10, 25}, {15, 26}, {18, 27}, {22, 28}, {25, 29}, {29, 30},
        {36, 31}, {40, {32, 30, 29, 28, 27}}, {41, 32}, {45, 33}, {51, 34}, {56, 35}, {61, 36},
        {70, 37}, {72, 38}, {80, 39}, {85, 40}, {90, 41}, {95, 42}, {100, 43}, {105, 45}}},
    {"rm_boss#", {{1, 22}, {2, 27}, {3, 31}, {4, 35}, {5, 37}, {6, 39}, {7, 42}}},
    {"rm_bonus#", {{4, 72}}},
    {"rm_ending", {{0, 20}}},
    {"rm_endingregular", {{0, 20}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_level#vodo", {{91, 41}}},
    {"rm_level#plus", {
        {1, 90}, {6, 91}, {10, 92}, {15, 93}, {20, 94}, {25, 95}, {27, {95, 94, 94, 93, 91}},
        {28, 95}, {30, 96}, {36, 97}, {40, 98}, {45, 99}, {50, 100}, {55, 101}, {58, 102},
        {62, 103}, {65, 104}, {70, 105}, {75, 106}, {80, 107}, {85, 108}, {88, 109}, {92, 110},
        {95, 111}, {100, 112}, {105, 113}, {107, 114}, {109, 115}}},
    {"rm_boss#plus", {{1, 55}, {2, 57}, {3, 61}, {4, 64}, {5, 67}, {6, 108}, {7, 71}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_berazone#", {{1, 115}}},
};
// clang-format on

}  // namespace
