// The verbs from which enemies build their step.
#include "game/colours.h"
#include "game/enemies/enemy.h"
#include "game/level/rooms/rooms.h"
#include "game/level/scenery/solids.h"
#include "game/weapons/shots/obj_stickied.h"

constexpr double usual_wall_reach = 5;
constexpr Point usual_ledge_reach{50, 27};
constexpr double floor_behind = 64;
constexpr double pause_range = 50;
constexpr int sick = 0x8CF0B4, cold = 0xFFD29C;  // tints

// One frame later, so that the frame's other hits still find the enemy, and it dies only once.
void Enemy::die_without_hp() { set_alarm(death, out_of_hp() ? 1 : 0); }

void Enemy::die_in_water() {
    if (touching<obj_watersurface>()) set_alarm(death, 1);
}

void Enemy::turn_sprite(int side) { xscale = std::abs(xscale) * side; }

void Enemy::show(const Sprite& pose) {
    if (sprite != &pose) frame = 0;
    sprite = &pose;
}

void Enemy::stay_in_room() { x = std::clamp(x, 1.0, world->room.size.x - 1); }

void Enemy::apply_frost_and_poison() {
    animation_speed = frozen ? 0 : 1;
    tint = poisoned ? sick : frozen ? cold : white;
    if (frozen) stop();
}

void Enemy::stop_in_web() {
    webstunned = touching<obj_stickied>();
    if (webstunned) stop();
}

void Enemy::stop_if_swordstunned() {
    if (!swordstunned) return;
    if (traits.hurt_sprite) sprite = traits.hurt_sprite;
    stop();
}

void Enemy::pause_beside_hurt_hero() {
    if (hero_is_hurt() && gap<obj_player>() <= pause_range) hspeed = 0;
}

void Enemy::pose_for_ending(int side_at_ending, int side_at_regular_ending) {
    if (in_ending())
        turn_sprite(here(*world) == rm_ending ? side_at_ending : side_at_regular_ending);
    pose_for_ending();
}

void Enemy::pose_for_ending() {
    if (!in_ending()) return;
    stop();
    animation_speed = 0.5;
}

bool Enemy::in_ending() const { return is_story_ending(here(*world)); }

bool Enemy::sees_hero() const {
    const auto* hero = first<obj_player>();
    return hero && !between<Solid>({x, y}, {hero->x, hero->y});
}

bool Enemy::hero_is_hurt() const {
    const auto* hero = first<obj_player>();
    return hero && hero->is_knocked_back();
}

int Enemy::side_of_hero() const {
    const auto* hero = first<obj_player>();
    return !hero ? facing : hero->x < x ? left : right;
}

void Enemy::turn_to_hero() {
    const auto* hero = first<obj_player>();
    if (!hero || hero->x == x) return;
    facing = side_of_hero();
    turn_sprite(facing);
}

void Enemy::turn_at_walls(double reach) {
    if (touching<Ground>(reach, -4)) facing = left;
    if (touching<Ground>(-reach, -4)) facing = right;
}

void Enemy::turn_at_ledges(double reach, double step_down) {
    if (!touching<Ground>(0, 1)) return;
    if (facing == right && !touching<Ground>(reach, step_down)) facing = left;
    if (facing == left && !touching<Ground>(-reach, step_down)) facing = right;
}

void Enemy::turn_at_walls_and_ledges() {
    turn_at_walls(usual_wall_reach);
    turn_at_ledges(usual_ledge_reach.x, usual_ledge_reach.y);
}

void Enemy::turn_to_hero_behind(double range, double height, int cooldown) {
    const auto* hero = first<obj_player>();
    if (!hero || alarm_left(turn_cooldown) || gap<obj_player>() > range) return;
    const bool behind = (hero->x - x) * facing < 0;
    if (!behind || hero->y <= y - height || !touching<Solid>(-floor_behind * facing, 1)) return;
    if (!sees_hero()) return;
    if (hero->y < y + height) facing = -facing;
    set_alarm(turn_cooldown, cooldown);  // also for a hero too far below to turn to
}

template <class Floor> static void fall_onto(Enemy& it, double fall_gravity) {
    if (!it.touching<Floor>(0, 1)) {
        it.gravity = fall_gravity;
        return;
    }
    it.y -= sunk_into<Floor>(it);  // or it would take the floor for a wall on either side
    it.vspeed = it.gravity = 0;
}

void Enemy::fall_or_stand(double fall_gravity) { fall_onto<Ground>(*this, fall_gravity); }
void Enemy::fall_or_stand_on_any_solid(double fall_gravity) {
    fall_onto<Solid>(*this, fall_gravity);
}

void Enemy::walk(double speed) {
    hspeed = speed * facing;
    turn_sprite(facing);
}

void Enemy::fly_between_walls(double speed, double reach) {
    walk(speed);
    if (touching<Solid>(reach, 0)) facing = left;
    if (touching<Solid>(-reach, 0)) facing = right;
}
