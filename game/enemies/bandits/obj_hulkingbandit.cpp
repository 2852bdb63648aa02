#include "game/enemies/enemy.h"
#include "game/enemies/shots/obj_hulkingbanditbullet.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

#include <utility>

namespace {

constexpr double walking_speed = 2;
constexpr double wall_reach = 11;
constexpr Point ledge_reach{50, 27};
constexpr double range = 300;
constexpr Point muzzle{40, -2};
constexpr double rocket_speed = 8;
constexpr int first_shot_after = 30, pose_frames = 12;

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits hulkingbandit{
    .foe = Foe::hulking_bandit,
    .name = "Hulking Bandit",
    .met = &GameState::hulkingbandittouched,
    .floor_cells = 5,
    .sprite = spr_hulkingbandit,
    .hurt_sprite = &spr_hulkingbandithurt,
    .killed = &GameState::hulkingbanditskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 15,
    .spawned_hp = {50, 60, 70, 70},
    .frost = 30,
    .ice = &spr_modicebig,
    .coins = rows_of_coins({5, 7, 8, 11, 9}),
};

// Plods along his floor and fires rockets whenever he can see the hero: straight ahead, even if she
// is behind him.
struct obj_hulkingbandit : Enemy {
    enum Alarm : int { shot = 1, shot_end = 2 };
    bool shooting = false;

    obj_hulkingbandit() : Enemy(hulkingbandit) {}

    void created() override {
        Enemy::created();
        set_alarm(shot, first_shot_after);
    }

    void step() override {
        if (shooting) sprite = &spr_hulkingbanditfire;
        die_without_hp();
        stay_in_room();
        fall_or_stand();
        check_both_sides();
        walk(walking_speed);
        apply_frost_and_poison();
        stop_if_swordstunned();
        pose_for_ending();
        stop_in_web();
    }

    // He checks both sides at once, and a wall overrules a ledge.
    void check_both_sides() {
        if (touching<Ground>(0, 1))
            for (const int side : {right, left})
                if (!touching<Ground>(ledge_reach.x * side, ledge_reach.y)) facing = -side;
        for (const int side : {right, left})
            if (touching<Ground>(wall_reach * side, 0)) facing = -side;
    }

    void shoot() {
        if (frozen || swordstunned || webstunned || in_ending()) return;
        if (gap<obj_player>() > range || !sees_hero()) return;
        shooting = gap<obj_player>() < range;
        set_alarm(shot_end, pose_frames);
        if (!touching<Ground>(0, 1)) vspeed = 0;  // in a floor he keeps it, or he'd stay stuck
        restart_sound(*world, snd_rocket);
        auto& it = create<obj_hulkingbanditbullet>(x + muzzle.x * facing, y + muzzle.y);
        it.hspeed = rocket_speed * facing;
        it.vspeed = one_of({-0.5, 0.0, 0.5});
    }

    // Sword and shots share one stun timer, so a shot shortens the sword's stun or prolongs it.
    HitResult apply_hit(const Hit& hit) override {
        if (!hit.sword_stun || hit.attack == Attack::bear_swipe) return Enemy::apply_hit(hit);
        Hit like_a_shot = hit;
        like_a_shot.shot_stun = std::exchange(like_a_shot.sword_stun, 0);
        swordstunned = true;
        return Enemy::apply_hit(like_a_shot);
    }

    void alarm(int which) override {
        switch (which) {
        case shot:
            shoot();
            set_alarm(shot, one_of({20, 30, 40, 50}));
            break;
        case shot_end:
            shooting = false;
            show(spr_hulkingbandit);
            break;
        case shot_stun_end: swordstunned = false; [[fallthrough]];
        default: Enemy::alarm(which);
        }
    }

    void drop_loot() override {
        play(*world, snd_explode);
        scatter_loot();
    }

    void go_up_in_smoke() override { create<obj_bigpuff>(x, y); }
};

const Named<obj_hulkingbandit> named;

// clang-format off
const HpByRoom hp_by_room{
    {"rm_level#", {
        {1, 40}, {7, {40, 39, 38, 37, 37}}, {8, 40}, {25, 41}, {34, 42}, {37, 80}, {43, 81},
        {45, 82}, {50, 83}, {52, 84}, {54, 85}, {56, 86}, {58, 87}, {60, 88}, {62, 89}, {64, 90},
        {65, 91}, {67, 92}, {68, 93}, {72, 94}, {76, 95}, {81, 96}, {84, 97}, {86, 98}, {93, 96},
        {96, 97}, {101, 98}, {104, 99}}},
    {"rm_boss#", {{1, 40}, {3, 42}, {4, 86}, {5, 93}, {6, 97}, {7, 86}}},
    {"rm_ending", {{0, 40}}},
    {"rm_endingregular", {{0, 40}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_level#vodo", {{91, 85}}},
    {"rm_level#plus", {
        {1, 99}, {41, 100}, {46, 101}, {49, 102}, {52, 103}, {55, 104}, {58, 105}, {61, 106},
        {63, 107}, {67, 108}, {69, 109}, {72, 110}, {77, 111}, {80, 112}, {83, 113}, {87, 114},
        {90, 115}, {96, 116}, {100, 107}, {104, 108}, {109, 109}}},
    {"rm_boss#plus", {{1, 99}, {4, 104}, {5, 109}, {6, 113}, {7, 116}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_berazone#", {{1, 19}}},
};
// clang-format on

}  // namespace
