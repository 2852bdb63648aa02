// The pistol bandit, known to his friends as Smokey.
#include "game/enemies/enemy.h"
#include "game/enemies/shots/obj_enemybullet.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 3;
constexpr Point muzzle{8, 12};
constexpr double bullet_speed = 10;
constexpr int second_shot_after = 10, pose_frames = 20;

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits pistolbandit{
    .foe = Foe::pistol_bandit,
    .name = "Smokey",
    .met = &GameState::shooter1touched,
    .floor_cells = 5,
    .sprite = spr_pistolbandit,
    .hurt_sprite = &spr_pistolbandithurt,
    .killed = &GameState::pistolthugskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 12,
    .spawned_hp = {30, 40, 45, 45},
    .ice = &spr_modicemedium,
    .shock_at = {0, 12},
    .heart_odds = 6,
    .coins = rows_of_coins({3, 5, 9, 8, 12}),
};

// Patrols his floor. Every now and then he stops, turns to face the hero and fires two level shots,
// wherever she is.
struct obj_shooter1 : Enemy {
    enum Alarm : int { volley = 1, volley_end = 2, second_shot = first_free_alarm };
    bool firing = false;

    obj_shooter1() : Enemy(pistolbandit) {}

    void created() override {
        Enemy::created();
        set_alarm(volley, one_of({30, 60, 90}));
    }

    void step() override {
        die_without_hp();
        die_in_water();
        stay_in_room();
        fall_or_stand();
        if (!firing) walk(walking_speed);
        apply_frost_and_poison();
        stop_if_swordstunned();
        pose_for_ending(left, left);
        turn_at_walls_and_ledges();
        pause_beside_hurt_hero();
        stop_in_web();
    }

    void open_fire() {
        if (!first<obj_player>() || frozen || swordstunned || webstunned || in_ending()) return;
        facing = side_of_hero();
        turn_sprite(facing);
        firing = true;
        show(spr_pistolbanditfire);
        shoot();
        set_alarm(second_shot, second_shot_after);
        set_alarm(volley_end, pose_frames);
    }

    // In the direction he is drawn: a ledge may have turned him round since he took aim.
    void shoot() {
        hspeed = 0;
        create<obj_enemybullet>(x + muzzle.x * xscale, y + muzzle.y).hspeed = bullet_speed * xscale;
        restart_sound(*world, snd_enemyshoot);
    }

    void alarm(int which) override {
        switch (which) {
        case volley:
            open_fire();
            set_alarm(volley,
                      state.newgameplus == 1 ? one_of({30, 60, 90}) : one_of({60, 90, 120}));
            break;
        case second_shot:
            if (!swordstunned) shoot();
            break;
        case volley_end:
            firing = false;
            sprite = &spr_pistolbandit;
            break;
        case shot_stun_end: stunned = false; break;  // he keeps his pose
        default: Enemy::alarm(which);
        }
    }
};

const Named<obj_shooter1> named;

// clang-format off
const HpByRoom hp_by_room{
    {"rm_level#", {
        {1, 20}, {5, 22}, {7, 23}, {10, 25}, {15, 26}, {18, 27}, {22, 28}, {25, 29}, {29, 30},
        {36, 31}, {40, {32, 30, 29, 28, 27}}, {41, 32}, {45, 33}, {51, 34},
        {56, {34, 33, 32, 31, 31}}, {57, 34}, {70, 35}, {78, 36}, {84, 37}, {88, 38}, {93, 39},
        {97, 40}, {99, 42}, {100, 43}, {105, 45}}},
    {"rm_boss#", {{1, 22}, {2, 27}, {3, 31}, {4, 34}, {5, 35}, {6, 39}, {7, 42}}},
    {"rm_ending", {{0, 20}}},
    {"rm_endingregular", {{0, 20}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_level#vodo", {{91, 38}}},
    {"rm_vodo#", {{6, 20}}},
    {"rm_level#plus", {
        {1, 80}, {6, 81}, {10, 82}, {15, 83}, {19, 84}, {26, 85}, {30, 86}, {34, 87}, {37, 88},
        {41, 89}, {45, 90}, {49, 91}, {51, 92}, {55, 93}, {58, 94}, {62, 95}, {71, 96}, {74, 97},
        {78, 98}, {84, 99}, {88, 100}, {92, 101}, {97, 102}, {102, 103}, {105, 104}, {107, 105}}},
    {"rm_boss#plus", {{1, 45}, {2, 47}, {3, 61}, {4, 93}, {5, 67}, {6, 99}, {7, 61}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_berazone#", {{1, 15}}},
};
// clang-format on

}  // namespace
