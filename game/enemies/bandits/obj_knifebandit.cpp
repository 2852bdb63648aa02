#include "game/enemies/enemy.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking = 4;
constexpr double stab_range = 20, stab_height = 10;
constexpr int stab_frames = 15;
constexpr double turning_range = 150, turning_height = 10;

extern const RoomTable hp_by_room;  // at the end of this file

const EnemyTraits knifebandit{
    .foe = Foe::knifebandit,
    .sprite = spr_knifebandit,
    .hurt_sprite = &spr_knifebandithurt,
    .killed = &GameState::knifebanditskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 15,
    .late_hp = {25, 30, 35, 35},
    .ice = &spr_modicemedium,
    .shock_ahead = 4,
    .heart_odds = 0,
    .coins = {{{0, 2, -2}, {0, 2, -2, 4}, {0, 2, -2}, {0, 2, -2, 4, -4}, {0, 2, -2, 4, -4}}},
    .puff_below = 4,
};

// Patrols its floor and stabs whoever stands level with it: then its knife hurts, too.
struct obj_knifebandit : Enemy {
    enum Alarm : int { stab = 1, stab_end = 2 };
    bool stabbing = false;

    obj_knifebandit() : Enemy(knifebandit) { mask = &spr_knifebandit; }

    void step() override {
        mask = sprite == &spr_knifebanditattack ? sprite : &spr_knifebandit;
        stab_at_hero();
        die_without_hp();
        stay_in_room();
        fall_or_stand();
        turn_at_walls(5);
        turn_at_ledges(35);
        walk(walking);
        stop_if_swordstunned();
        obey_frost_and_poison();
        parade(left, left);
        pause_beside_hurt_hero();
        turn_back_to_hero(turning_range, turning_height);
        stop_in_web();
    }

    void stab_at_hero() {
        const auto* hero = first<obj_player>();
        if (!hero || stabbing || swordstunned || gap<obj_player>() > stab_range ||
            std::abs(hero->y - y) >= stab_height)
            return;
        stabbing = true;
        set_alarm(stab, 1);
    }

    void alarm(int which) override {
        switch (which) {
        case stab:
            if (!webstunned) {
                play_unless_playing(*world, snd_sword);
                sprite = &spr_knifebanditattack;
            }
            set_alarm(stab_end, stab_frames);
            break;
        case stab_end:
            stabbing = false;
            sprite = &spr_knifebandit;
            break;
        default: Enemy::alarm(which);
        }
    }
};

const Named<obj_knifebandit> named{"obj_knifebandit"};

// clang-format off
const RoomTable hp_by_room{
    {"rm_level#", {
        {1, 20}, {3, 14}, {6, 18}, {7, 20}, {8, {22, 20, 19, 18, 17}}, {9, 23}, {10, 25},
        {15, 26}, {18, 27}, {22, 28}, {25, 29}, {29, 30}, {36, 31}, {40, {32, 30, 29, 28, 27}},
        {41, 32}, {45, 33}, {57, 34}, {73, 35}, {85, 36}, {93, 37}, {104, 38}}},
    {"rm_boss#", {{1, 22}, {2, 27}, {3, 31}, {4, 34}, {6, 39}, {7, 37}}},
    {"rm_vodo#", {{1, 20}}},
    {"rm_level#vodo", {{91, 36}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_ending", {{0, 20}}},
    {"rm_endingregular", {{0, 20}}},
    {"rm_level#plus", {
        {1, 70}, {6, 71}, {8, 72}, {13, 73}, {17, 74}, {20, 75}, {25, 76}, {29, 77}, {32, 78},
        {36, 79}, {37, {79, 78, 77, 76, 73}}, {38, 80}, {42, 81}, {44, 82}, {49, 83}, {53, 84},
        {57, 85}, {60, 86}, {65, 87}, {68, 88}, {71, 89}, {74, 90}, {78, 91}, {82, 92}, {85, 93},
        {88, 94}, {91, 95}, {94, 96}, {99, 97}, {104, 98}, {109, 99}}},
    {"rm_boss#plus", {{1, 55}, {2, 47}, {3, 79}, {4, 64}, {5, 57}, {6, 58}, {7, 61}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_berazone#", {{1, 10}}},
};
// clang-format on

}  // namespace
