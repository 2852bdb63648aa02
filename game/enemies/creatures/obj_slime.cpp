#include "game/enemies/creatures/slime.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double fall_gravity = 0.7, hop_lift = 5, jump_lift = 8;
constexpr double hops_within = 2;   // px of a floor
constexpr double hard_landing = 2;  // a faster one is heard
constexpr double watching_range = 200, pose_range = 50;
constexpr int first_hop = 30, hop_pose_frames = 10, hops_every = 60, drift_frames = 90;
constexpr std::initializer_list<double> drifts{-2, 1, 2, 3};

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits slime{
    .foe = Foe::slime,
    .name = "Slime",
    .met = &GameState::slimetouched,
    .sprite = spr_blobidle,
    .hurt_sprite = &spr_blobhurt,
    .keeps_pose = true,
    .killed = &GameState::greenslimeskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 15,
    .spawned_hp = {35, 40, 50, 50},
    .shock = 0,
    .frost = 30,
    .explode = 0,
    .ice = &spr_modicebig,
    .coins = rows_of_coins({3, 5, 9, 10, 11}),
};

struct obj_slime : Slime {
    obj_slime() : Slime(slime, spr_blobjump, hops_within) { hp = 20; }

    void step() override {
        die_without_hp();
        stay_in_room();
        common_step();
        pose_for_ending();
        stop_in_web();
    }
};

const Named<obj_slime> named;
const OnCollision<&Slime::bounce_off> bounces;

}  // namespace

Slime::Slime(const EnemyTraits& traits, const Sprite& jumping, double hop_reach)
    : Enemy(traits), jumping_sprite_(jumping), hop_reach_(hop_reach) {
    mask = &traits.sprite;
}

void Slime::created() {
    Enemy::created();
    if (in_ending()) return;
    set_out();
    set_alarm(hop, first_hop);
    set_alarm(jump_end, first_hop + hop_pose_frames);
    set_alarm(new_drift, drift_frames);
}

void Slime::set_out() { drift(drifts); }

void Slime::drift(std::initializer_list<double> speeds_towards_hero) {
    if (const auto* hero = first<obj_player>(); hero && hero->x != x)
        hspeed = one_of(speeds_towards_hero) * side_of_hero();
}

void Slime::common_step() {
    if (!in_ending()) watch_and_jump();
    fall_or_rest();
    animation_speed = frozen ? 0 : 1;
    if (frozen) stop();
    choose_pose();
    stop_if_swordstunned();
    if (in_ending()) sprite = &traits.sprite;
}

void Slime::fall_or_rest() {
    gravity = vspeed >= 0 && touching<Solid>(0, 1) ? 0 : fall_gravity;
    if (touching<Solid>(0, -3)) vspeed = 0;
}

void Slime::watch_and_jump() {
    if (!sees_hero()) return;
    if (gap<obj_player>() < watching_range) turn_sprite(x < first<obj_player>()->x ? right : left);
    if (frozen || !touching<Solid>(0, 1)) return;
    sprite = &traits.sprite;
    vspeed = -jump_lift;
    jumping_ = true;
}

void Slime::choose_pose() {
    if (stunned)
        sprite = traits.hurt_sprite;
    else if (!jumping_)
        sprite = &traits.sprite;
    else if (gap<obj_player>() <= pose_range)
        sprite = &jumping_sprite_;
}

void Slime::bounce_off(Solid&) {
    if (in_ending()) return;
    if (vspeed > hard_landing) play_quietly_off_screen(*this, snd_slimebounce);
    if (const double sunk = sunk_into<Solid>(*this)) {
        y -= sunk;  // it lands
        vspeed = 0;
    } else {
        bounce<Solid>();
    }
}

void Slime::alarm(int which) {
    switch (which) {
    case hop:
        set_alarm(hop, hops_every);
        if (frozen || !touching<Solid>(0, hop_reach_)) break;
        vspeed = -hop_lift;
        jumping_ = true;
        play_quietly_off_screen(*this, snd_slimebounce);
        break;
    case jump_end:
        jumping_ = false;
        set_alarm(jump_end, hops_every);
        break;
    case new_drift:
        drift(drifts);
        set_alarm(new_drift, drift_frames);
        break;
    default: Enemy::alarm(which);
    }
}

namespace {

// clang-format off
const HpByRoom hp_by_room{
    {"rm_level#", {
        {1, 20}, {5, 22}, {6, 30}, {16, 31}, {20, 32}, {23, 33}, {31, 34}, {37, 35}, {44, 36},
        {56, {36, 35, 33, 32, 31}}, {61, 36}, {70, 37}, {72, 38}, {80, 39}, {85, 40}, {90, 41},
        {95, 42}, {100, 43}, {105, 45}}},
    {"rm_level#vodo", {{91, 41}}},
    {"rm_boss#", {{1, 22}, {2, 27}, {3, 31}, {4, {36, 35, 33, 32, 31}}, {5, 37}, {6, 39}, {7, 42}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_ending", {{0, 20}}},
    {"rm_endingregular", {{0, 20}}},
    {"rm_level#plus", {
        {1, 55}, {6, 56}, {11, 57}, {20, 58}, {25, 59}, {26, {59, 58, 56, 55, 54}}, {27, 59},
        {29, 60}, {35, 61}, {45, 62}, {50, 63}, {55, 64}, {60, 65}, {65, 66}, {70, 67}, {80, 68},
        {86, 69}, {87, {69, 68, 66, 65, 64}}, {88, 69}, {90, 70}, {95, 71}, {100, 72}, {105, 73}}},
    {"rm_boss#plus", {{1, 55}, {2, 57}, {3, 61}, {4, 64}, {5, 67}, {6, 68}, {7, 71}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_berazone#", {{1, 10}}},
};
// clang-format on

}  // namespace
