#include "game/enemies/creatures/wolf.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

constexpr double walking_speed = 4;
constexpr double bite_range = 30;
constexpr int bite_frames = 12;
constexpr double turning_range = 100, turning_height = 20;

namespace {

const EnemyTraits wolf{
    .foe = Foe::wolf,
    .name = "Direwolf",
    .met = &GameState::wolftouched,
    .floor_cells = 4,
    .sprite = spr_wolf,
    .hurt_sprite = &spr_wolfhurtsmall,
    .killed = &GameState::wolfkilled,
    .hp = &Wolf::hp_by_room,
    .newgameplus_bonus = 12,
    .spawned_hp = {30, 35, 40, 40},
    .explode = 2,
    .shard_offsets = {6, 12, 18, 24},
    .coins = {{{0, 2, -2, 4, -4},
               {0, 2, -2, 4, -4, -10, 6, -6, 8},
               {0, 2, -2, 4, -4, -10, 6, -6, 8, -8},
               {0, 2, -2, 4, -4, 11, 6, -6, 8},
               {0, 2, -2, 4, -4, 11, 6, -6, 8, -8}}},
};

struct obj_wolf : Wolf {
    obj_wolf() : Wolf(wolf, spr_wolfattack) {}

    void step() override {
        die_without_hp();
        stay_in_room();
        bite_at_hero();
        patrol();
        pose_for_ending(left, right);
        stop_in_web();
    }

    void draw_status_effects() const override {
        Enemy::draw_status_effects();
        if (frozen) draw_sprite(spr_modicemedium, 0, {x, y}, {.angle = 90});  // it lies on its side
    }
};

const Named<obj_wolf> named;

}  // namespace

Wolf::Wolf(const EnemyTraits& traits, const Sprite& biting) : Enemy(traits), biting_(biting) {}

void Wolf::patrol() {
    fall_or_stand();
    turn_at_walls(10);
    turn_at_walls(1);
    turn_at_ledges(50);
    turn_at_ledges(10);
    walk(walking_speed);
    apply_frost_and_poison();
    if (state.newgameplus == 1) turn_to_hero_behind(turning_range, turning_height);
    stop_if_swordstunned();
}

void Wolf::bite_at_hero() {
    if (is_biting_ || gap<obj_player>() > bite_range) return;
    is_biting_ = true;
    set_alarm(bite, 1);
}

void Wolf::alarm(int which) {
    switch (which) {
    case bite:
        if (const auto* hero = first<obj_player>(); hero && (hero->x - x) * facing > 0) {
            sprite = &biting_;
            frame = 0;
        }
        set_alarm(bite_end, bite_frames);
        break;
    case bite_end:
        if (!swordstunned) play(*world, snd_direwolfbite);
        is_biting_ = false;
        sprite = &traits.sprite;
        break;
    default: Enemy::alarm(which);
    }
}

void Wolf::before_draw() {
    if (stunned) vspeed = 0;
    Enemy::before_draw();
}

// clang-format off
const HpByRoom Wolf::hp_by_room{
    {"rm_level#", {
        {1, 8}, {2, 9}, {3, 11}, {4, 12}, {6, 20}, {7, 21}, {11, 22}, {13, 23},
        {15, {23, 22, 20, 19, 18}}, {16, 24}, {24, 25}, {30, 26}, {37, 27}, {42, 28}, {50, 29},
        {52, 28}, {53, 29}, {58, 30}, {60, 31}, {69, 32}, {74, 33}, {78, 34}, {83, 35},
        {87, {35, 34, 32, 31, 30}}, {88, 36}, {92, 37}, {95, 38}, {97, 39}, {99, 40},
        {105, {41, 42, 40, 39, 38}}, {106, 41}, {109, 42}, {110, 45}}},
    {"rm_boss#", {{1, 22}, {2, 27}, {3, 31}, {4, 35}, {5, 32}, {6, 35}, {7, 42}}},
    {"rm_vodo#", {{1, 8}}},
    {"rm_level#vodo", {{91, 37}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_ending", {{0, 8}}},
    {"rm_endingregular", {{0, 8}}},
    {"rm_level#plus", {
        {1, 65}, {6, 66}, {11, 67}, {16, 68}, {19, 69}, {21, 70}, {24, 71}, {28, 72}, {31, 73},
        {33, 74}, {35, 75}, {37, 76}, {39, 77}, {43, 78}, {46, 79}, {50, 80}, {54, 81}, {57, 82},
        {58, 83}, {60, 84}, {64, 85}, {69, 86}, {71, 87}, {75, 88}, {80, 89}, {85, 90}, {91, 91},
        {94, 92}, {97, 93}, {100, 94}, {103, 95}, {106, 96}}},
    {"rm_boss#plus", {{1, 65}, {2, 69}, {3, 75}, {4, 82}, {5, 67}, {6, 58}, {7, 93}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_berazone#", {{1, 10}}},
};
// clang-format on
