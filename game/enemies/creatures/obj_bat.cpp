#include "game/colours.h"
#include "game/enemies/enemy.h"
#include "game/heading.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double waking_range = 150;
constexpr int listens_every = 30;  // frames
constexpr double fall_gravity = 2;
constexpr double middle = 16;  // of its body, in px below where it hangs

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits bat{
    .foe = Foe::bat,
    .name = "Rabid Bat",
    .met = &GameState::battouched,
    .floor_cells = on_ceiling,
    .sprite = spr_bat,
    .hurt_sprite = &spr_batdamage,
    .keeps_pose = true,
    .killed = &GameState::batskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 22,
    .spawned_hp = {20, 25, 30, 30},
    .frost = 20,
    .explode = 2,
    .shard_offsets = {2, 4, 6, 8},
    .shock_size = 0.6,
    .heart_odds = 4,
    .coins = rows_of_coins({3, 5, 5, 9, 8}),
    .puff_below = middle,
};

// Hangs asleep until the hero passes below. From then on it flies at her, through every wall.
struct obj_bat : Enemy {
    enum Alarm : int { cry = 1, take_off = 2, listen = 3 };
    double movespeed = 0;
    bool moving = false;

    obj_bat() : Enemy(bat) { placed_by_feet = false; }

    void created() override {
        Enemy::created();
        movespeed = one_of({2.0, 2.5, 3.0});
        set_alarm(listen, listens_every);
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        if (moving) fly_at_hero();
        drop_if_frozen();
        if (stunned) sprite = moving ? &spr_batdamage : &spr_bat;
        stop_if_swordstunned();
        pose_for_ending();
        if (in_ending()) sprite = &spr_batfly;
        pause_beside_hurt_hero();
        stop_in_web();
    }

    void fly_at_hero() {
        sprite = &spr_batfly;
        if (const auto* hero = first<obj_player>())
            launch(direction_from({x, y}, {hero->x, hero->y}), movespeed);
    }

    // A frozen bat falls, and shatters on anything solid.
    void drop_if_frozen() {
        animation_speed = frozen ? 0 : 1;
        tint = frozen ? blue : white;
        gravity = frozen ? fall_gravity : 0;
        if (!frozen) return;
        hspeed = 0;
        if (!touching<Solid>(0, vspeed)) return;
        set_alarm(death, 1);
        if (!moving) vspeed = gravity = 0;  // or it would drop its loot inside the floor
    }

    void alarm(int which) override {
        switch (which) {
        case listen: listen_for_hero(); break;
        case cry:
            sprite = &spr_batawake;
            play_unless_playing(*world, snd_batwakeup);
            set_alarm(take_off, 1);
            break;
        case take_off: moving = true; break;
        default: Enemy::alarm(which);
        }
    }

    void listen_for_hero() {
        const auto* hero = first<obj_player>();
        if (hero && hero->y > y && gap<obj_player>() <= waking_range)
            set_alarm(cry, 1);
        else
            set_alarm(listen, listens_every);
    }

    // A bat that dies on its way through a wall drops nothing.
    void drop_loot() override {
        play_unless_playing(*world, snd_explode);
        if (!moving || !touching<Solid>(0, 1)) scatter_loot(0);
    }

    void draw_status_effects() const override {
        const Point at{x, y + middle};
        const Look small{.xscale = traits.shock_size, .yscale = traits.shock_size};
        if (shocked) draw_sprite(spr_modshock, frame, at, small);
        if (poisoned) draw_sprite(spr_modpoison, frame, at);
        if (frozen) draw_sprite(spr_modice, 0, at);
    }
};

const Named<obj_bat> named;

// clang-format off
const HpByRoom hp_by_room{
    {"rm_level#", {
        {1, 10}, {6, {11, 10, 9, 9, 7}}, {7, 13}, {8, 15}, {12, 16}, {16, 17},
        {37, {17, 16, 14, 13, 12}}, {40, 17}, {50, 18}, {60, 19}, {62, {20, 19, 17, 16, 15}},
        {63, 20}, {70, 21}, {72, 22}, {76, 23}, {78, 24}, {82, 25}, {91, 26}, {96, 27}, {99, 28}}},
    {"rm_level#vodo", {{91, 26}}},
    {"rm_boss#", {{1, 11}, {2, 13}, {3, 16}, {4, 18}, {5, 37}, {6, 25}, {7, 42}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_ending", {{0, 10}}},
    {"rm_endingregular", {{0, 10}}},
    {"rm_level#plus", {
        {1, 54}, {6, 55}, {10, 56}, {20, 57}, {25, 58}, {30, 59}, {34, 58}, {35, 59}, {40, 60},
        {51, 61}, {56, 62}, {60, 63}, {65, 64}, {70, 65}, {77, {66, 65, 65, 64, 63}}, {78, 66},
        {84, 67}, {87, {67, 66, 65, 63, 62}}, {88, 68}, {91, 69}, {96, 70}, {98, 71}, {99, 72},
        {101, 73}, {103, 74}}},
    {"rm_boss#plus", {{1, 75}, {2, 57}, {3, 39}, {4, 64}, {5, 67}, {7, 71}}},
    {"rm_finalbossplus", {{0, 10}}},
    {"rm_finalboss#plus", {{3, 10}}},
    {"rm_berazone#", {{1, 8}}},
};
// clang-format on

}  // namespace
