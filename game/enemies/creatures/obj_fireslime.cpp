// The red slime.
#include "game/enemies/creatures/slime.h"
#include "game/enemies/shots/obj_bomberbomb.h"
#include "game/level/pickups/drops.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr int fuse_frames = 45;
constexpr double hops_within = 1;  // px of a floor
constexpr double second_heart_height = 20;

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits fireslime{
    .foe = Foe::red_slime,
    .name = "Red Slime",
    .met = &GameState::fireslimetouched,
    .sprite = spr_fireblobidle,
    .hurt_sprite = &spr_fireblobhurt,
    .keeps_pose = true,
    .killed = &GameState::fireslimeskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 15,
    .spawned_hp = {55, 60, 65, 65},
    .shock = 0,
    .frost = 60,
    .explode = 0,
    .ice = &spr_modicebig,
    .coins = rows_of_coins({5, 8, 8, 13, 12}),
};

// Out of hit points, it holds still, beeps and blinks, and then bursts into fire.
struct obj_fireslime : Slime {
    enum Alarm : int { fuse = first_free_alarm };
    bool dying = false, noexplosion = false;

    obj_fireslime() : Slime(fireslime, spr_fireblobjump, hops_within) { hp = 40; }
    void set_out() override { drift({-2, 1.5, 1, 2, 3}); }

    void step() override {
        if (out_of_hp() && !dying) set_alarm(fuse, 1);
        common_step();
        pose_for_ending(left, left);
        stop_in_web();
    }

    void alarm(int which) override {
        if (which != fuse) return Slime::alarm(which);
        play(*world, snd_beep);  // as long as the fuse: a loop would go on beeping through a pause
        dying = swordstunned = true;
        set_alarm(death, fuse_frames);
    }

    void drop_loot() override {
        world->sounds.stop(snd_beep);
        if (drops_heart_) create<obj_health>(x, y - second_heart_height);
        scatter_loot();
    }

    void wipe_out() override {
        noexplosion = true;
        remove();
    }
    void removed() override {
        if (!noexplosion) Enemy::removed();
    }
    void go_up_in_smoke() override { create<obj_bomberbomb>(x, y).burst_from_slime(); }

    void before_draw() override {
        if (!dying) return Enemy::before_draw();
        const bool lit = flashing = !flashing;
        Enemy::before_draw();
        flashing = lit;
    }
};

const Named<obj_fireslime> named;

// clang-format off
const HpByRoom hp_by_room{
    {"rm_level#", {
        {1, 40}, {7, {40, 39, 38, 37, 37}}, {8, 40}, {25, 41}, {34, 42}, {38, 43}, {41, 44},
        {44, 45}, {46, 46}, {49, 47}, {52, 48}, {55, 49}, {57, 50}, {60, 51}, {64, 52}, {66, 53},
        {69, 54}, {70, 55}, {71, 80}, {83, 81}, {87, 82}, {90, 83}, {95, 84}, {98, 85}, {99, 86},
        {106, 87}}},
    {"rm_level#vodo", {{91, 83}}},
    {"rm_boss#", {{1, 40}, {3, 42}, {4, 50}, {5, 55}, {6, 81}, {7, 85}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_ending", {{0, 40}}},
    {"rm_endingregular", {{0, 40}}},
    {"rm_level#plus", {
        {1, 100}, {5, 101}, {8, 102}, {12, 103}, {15, 104}, {20, 105}, {26, 106}, {30, 107},
        {35, 108}, {38, 109}, {41, 110}, {44, 111}, {47, 112}, {50, 113}, {54, 114},
        {57, {114, 113, 112, 110, 109}}, {58, 115}, {61, 116}, {63, 117}, {67, 118}, {69, 119},
        {72, 120}, {77, 121}, {80, 122}, {85, 123}, {88, 124}, {91, {124, 123, 122, 121, 119}},
        {92, 125}, {100, 126}, {103, 127}, {107, 128}, {109, 129}}},
    {"rm_boss#plus", {
        {1, 71}, {2, 57}, {3, 108}, {4, {114, 113, 112, 110, 109}}, {5, 119}, {6, 68}, {7, 95}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_berazone#", {{1, 18}}},
};
// clang-format on

}  // namespace
