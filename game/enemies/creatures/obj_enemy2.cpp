#include "game/enemies/creatures/spider.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

constexpr double leap_range = 192;
constexpr double leap_lift = 8, leap_speed = 4, fall_gravity = 0.6;
constexpr double aims_above = 15;
constexpr int decision_frames = 15, pose_frames = 60;

namespace {

constexpr HpByPower always_40{40, 40, 40, 40, 40};

const EnemyTraits spider{
    .foe = Foe::spider,
    .name = "Spider",
    .met = &GameState::spidertouched,
    .sprite = spr_enemy2,
    .hurt_sprite = &spr_spiderhurt,
    .keeps_pose = true,
    .killed = &GameState::spiderskilled,
    .hp = &Spider::hp_by_room,
    .newgameplus_bonus = 30,
    .spawned_hp = {25, always_40, always_40, always_40},
    .poison = 0,
    .ice = &spr_modice,
    .coins = {{{0, 2, -2, 4, -4},
               {0, 2, -2, 4, -4, -10},
               {0, 2, -2, 4, -4, -10, 6, -6, 8},
               {0, 2, -2, 4, -4, 11, 6, -6, 8, -8, -11},
               {0, 2, -2, 4, -4, 11, 6, -6, 8, -8}}},
};

struct obj_enemy2 : Spider {
    obj_enemy2() : Spider(spider, spr_spiderattack, leap_speed) { hp = 40; }
};

const Named<obj_enemy2> named;

}  // namespace

void spawn_spider(World& world, Point at) { world.create<obj_enemy2>(at.x, at.y); }

Spider::Spider(const EnemyTraits& traits, const Sprite& leaping, double speed)
    : Enemy(traits), leaping_(leaping), leap_speed_(speed) {
    mask = &traits.sprite;
}

void Spider::created() {
    Enemy::created();
    set_alarm(decision, decision_frames);
}

void Spider::step() {
    fall_or_land();
    die_without_hp();
    drown();
    stay_in_room();
    if (first<obj_player>()) turn_sprite(side_of_hero());
    if (!stunned && !jumping_) sprite = &traits.sprite;
    apply_frost_and_poison();
    if (traits.hurt_sprite && (stunned || swordstunned)) sprite = traits.hurt_sprite;
    if (swordstunned) hspeed = 0;
    pose_for_ending(right, left);
    pause_beside_hurt_hero();
    stop_in_web();
}

void Spider::fall_or_land() {
    gravity = fall_gravity;
    if (touching<Solid>(0, vspeed)) vspeed = gravity = 0;  // a ceiling ends a leap, too
}

void Spider::drown() {
    if (has_drowned_ || !touching<obj_watersurface>()) return;
    has_drowned_ = true;
    set_alarm(death, 1);
}

void Spider::alarm(int which) {
    switch (which) {
    case decision:
        jumping_ = !jumping_ && !webstunned && gap<obj_player>() <= leap_range;
        set_alarm(leap, 1);
        set_alarm(decision, decision_frames);
        break;
    case leap: leap_at_hero(); break;
    case pose_end:
        jumping_ = false;
        sprite = &traits.sprite;
        break;
    default: Enemy::alarm(which);
    }
}

void Spider::leap_at_hero() {
    const auto* hero = first<obj_player>();
    if (!hero || !jumping_ || webstunned || !touching<Solid>(0, 1)) return;
    set_alarm(pose_end, pose_frames);
    if (hero->x == x) return;
    const double ahead = hero->x - x;
    if (!touching<Solid>(ahead > 0 ? 10 : -10, -4))
        hspeed = leap_speed_ * ahead / std::hypot(ahead, hero->y - aims_above - y);
    vspeed = -leap_lift;
    sprite = &leaping_;
    play(*world, snd_spiderjump);
}

void Spider::before_draw() {
    if (touching<Solid>(hspeed, 0)) hspeed = 0;
    Enemy::before_draw();
}

// clang-format off
const HpByRoom Spider::hp_by_room{
    {"rm_level#", {
        {1, 20}, {5, 22}, {7, 23}, {10, 25}, {15, 26}, {18, 27}, {20, 50}, {28, 51}, {36, 52},
        {41, 53}, {45, 54}, {55, {55, 54, 53, 52, 50}}, {56, 55}, {60, 56}, {75, 57}, {85, 58},
        {95, {58, 57, 55, 54, 53}}, {100, 58}, {105, 60}}},
    {"rm_level#vodo", {{91, 58}, {92, {58, 57, 55, 54, 53}}}},
    {"rm_level#plus", {
        {1, 75}, {6, 76}, {11, 77}, {20, 78}, {25, 79}, {26, {79, 78, 76, 75, 74}}, {27, 79},
        {29, 80}, {35, 81}, {45, 82}, {50, 83}, {55, 84}, {60, 85}, {65, 86}, {70, 87}, {80, 88},
        {86, 89}, {87, {89, 88, 86, 85, 84}}, {88, 89}, {90, 90}, {95, 91}, {100, 92},
        {105, 93}}},
    {"rm_boss#", {
        {1, 22}, {2, 27}, {3, 52}, {4, 55}, {5, 41}, {6, 43}, {7, {43, 42, 40, 39, 38}}}},
    {"rm_boss#plus", {{1, 55}, {2, 57}, {3, 81}, {4, 64}, {5, 87}, {6, 68}, {7, 71}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_ending", {{0, 20}}},
    {"rm_endingregular", {{0, 20}}},
    {"rm_berazone#", {{1, 15}}},
};
// clang-format on
