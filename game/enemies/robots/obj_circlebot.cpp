#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/heading.h"
#include "game/level/pickups/drops.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/enemies.h"

namespace {

constexpr double crawling_speed = 2;
constexpr double spin = 4, upright = 359;  // degrees
constexpr double half_a_cell = 16;
constexpr double orb_speed = 4, prize_speed = 5;

// The one thing it drops instead of coins, for each of the five patterns.
constexpr Drop& (*prizes[])(const Instance&, Point) = {
    Bonus::a<obj_silvercoin>, Bonus::a<obj_health>, Bonus::a<obj_silvercoin>,
    Bonus::a<obj_silvercoin>, Bonus::a<obj_XPorb>};

const EnemyTraits circlebot{
    .foe = Foe::circle_bot,
    .name = "Circle Bot",
    .met = &GameState::circlebottouched,
    .sprite = spr_circlebot,
    .killed = &GameState::circlebotskilled,
    .hp = &hp_of_small_robots,
    .newgameplus_bonus = 25,
    .spawned_hp = {50, 50, 50, 50},
    .poison = 0,
    .frost = 0,
    .shock_at = {0, 1},
    .shock_size = 0.5,
};

// Crawls clockwise around a free-standing block, and takes no notice of the hero. It knows only
// outer corners, and passes through anything in its way.
struct obj_circlebot : Enemy {
    enum class Side { top, right, bottom, left } side = Side::top;  // of the block
    double rotation = upright;

    obj_circlebot() : Enemy(circlebot) {
        hp = 30;
        placed_by_feet = false;
    }

    // It is placed by the corner of its cell.
    void created() override {
        Enemy::created();
        x += half_a_cell;
        y += half_a_cell;
    }

    void step() override {
        rotation = rotation > spin ? rotation - spin : upright;
        die_without_hp();
        stay_in_room();
        turn_at_corners();
        hspeed = side == Side::top ? crawling_speed : side == Side::bottom ? -crawling_speed : 0;
        vspeed = side == Side::right ? crawling_speed : side == Side::left ? -crawling_speed : 0;
        stop_if_swordstunned();
        pose_for_ending();
        stop_in_web();
    }

    void turn_at_corners() {
        auto solid = [&](double dx, double dy) { return touching<Solid>(dx, dy) != nullptr; };
        if (side == Side::left && solid(2, 1) && !solid(2, 0)) side = Side::top;
        if (side == Side::right && !solid(0, 1) && solid(-1, -1)) side = Side::bottom;
        if (side == Side::top && solid(0, 1) && !solid(2, 1)) side = Side::right;
        if (side == Side::bottom && !solid(-2, -1) && solid(0, -1)) side = Side::left;
    }

    void drop_loot() override {
        play_unless_playing(*world, snd_explode);
        if (drops_heart_) create<obj_health>(x, y);
        create<obj_XPorb>(x, y).launch(straight_up, orb_speed);
        if (!too_many_coins()) prizes[coindrop_](*this, {x, y}).launch(straight_up, prize_speed);
    }

    // Only the picture turns: its box must stay upright to find the corners.
    Look look() const override {
        Look turned = Enemy::look();
        turned.angle = rotation;
        return turned;
    }
};

const Named<obj_circlebot> named;

}  // namespace
