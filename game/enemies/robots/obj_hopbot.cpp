#include "game/enemies/robots/obj_hopbot.h"

#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/enemies.h"

namespace {

constexpr double near_range = 150;
constexpr Point far_leap{5, -10}, near_leap{8, -5};
constexpr double fall_gravity = 0.6;
constexpr int min_leap_frames = 8;
constexpr int hurt_frames = 15;

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits hopbot{
    .foe = Foe::hop_bot,
    .name = "Hop Bot",
    .met = &GameState::hopbottouched,
    .sprite = spr_hopbot,
    .hurt_sprite = &spr_hopbothurt,
    .killed = &GameState::hopbotskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 25,
    .spawned_hp = {35, 40, 45, 45},
    .poison = 0,
    .frost = 0,
    .shock_at = {-2, 8},
    .shock_size = 0.6,
    .coins = three_to_seven_coins,
};

// Never walks. It leaps at the hero: high from afar, low and fast when she is near.
struct obj_hopbot : Enemy {
    enum Alarm : int { leap = 1, look_for_floor = 2 };

    obj_hopbot() : Enemy(hopbot) {
        hp = 30;
        mask = &spr_hopbot;
    }

    obj_player::Blow touch(const obj_player& hero) const override {
        obj_player::Blow blow = Enemy::touch(hero);
        blow.hurt_frames = hurt_frames;
        return blow;
    }

    void created() override {
        Enemy::created();
        set_alarm(leap, one_of({60, 75, 90, 105, 120}));
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        watch_hero();
        stop_if_swordstunned();
        pose_for_ending();
        stop_in_web();
    }

    void watch_hero() {
        facing = side_of_hero();
        turn_sprite(facing);
    }

    void alarm(int which) override {
        switch (which) {
        case leap:
            if (!webstunned) leap_at_hero();
            set_alarm(look_for_floor, min_leap_frames);
            set_alarm(leap, one_of({90, 120}));
            break;
        case look_for_floor:
            if (!touching<Solid>(0, 1)) return set_alarm(look_for_floor, 1);
            hspeed = 0;
            sprite = &spr_hopbot;
            break;
        default: Enemy::alarm(which);
        }
    }

    void leap_at_hero() {
        watch_hero();
        const Point push = gap<obj_player>() > near_range ? far_leap : near_leap;
        if (!touching<Solid>(10 * facing, -8)) hspeed = push.x * facing;
        vspeed = push.y;
        sprite = &spr_hopbotattack;
        if (!in_ending()) play(*world, snd_spiderjump);
    }

    void before_draw() override {
        land_or_rebound();
        Enemy::before_draw();
    }

    // A ceiling ends a leap, too. A corner throws it back like a wall.
    void land_or_rebound() {
        gravity = fall_gravity;
        if (touching<Ground>(0, vspeed)) hspeed = vspeed = gravity = 0;
        auto blocked = [&] {
            return touching<Ground>(hspeed, 0) || touching<Ground>(hspeed, vspeed);
        };
        if (blocked()) hspeed = -hspeed;
        if (blocked()) hspeed = 0;  // in a shaft
    }
};

const Named<obj_hopbot> named;

// clang-format off
const HpByRoom hp_by_room = with_overrides(hp_of_small_robots, {
    {"rm_level#plus", {
        {1, 81}, {3, 82}, {5, 83}, {10, 84}, {13, 85}, {15, 86}, {20, 87}, {25, 88}, {27, 89},
        {29, 90}, {35, 91}, {40, 92}, {43, 93}, {45, 94}, {50, 95}, {55, 96}, {60, 97}, {65, 98},
        {70, 99}, {75, 100}, {80, 101}, {85, 102}, {90, 103}, {95, 104}, {100, 105}, {105, 106},
        {107, 107}}},
    {"rm_boss#plus", {{1, 83}, {2, 86}, {3, 91}, {4, 96}, {5, 99}, {6, 101}, {7, 104}}},
    {"rm_berazone#", {{1, 20}}},
});
// clang-format on

}  // namespace

void spawn_hop_bot(World& world, Point at) { world.create<obj_hopbot>(at.x, at.y); }
