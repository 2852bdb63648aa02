#include "game/enemies/shots/returned_shot.h"

#include "game/enemies/enemy.h"

constexpr double shooter_reach = 2;
constexpr double return_turn = 100;  // degrees a frame

void ReturnedShot::created() {
    if (Enemy* it = nearest_of(fired_by_)) shooter_ = *it;
}

Enemy* ReturnedShot::shooter() const {
    Enemy* it = shooter_.get();
    return it && it->awake() ? it : nullptr;
}

bool ReturnedShot::hit_shooter(double damage) {
    Enemy* it = shooter();
    if (!is_parried || !it || box().gap(it->box()) > shooter_reach) return false;
    it->take_hit({.attack = Attack::parried_shot,
                  .at = {x, y},
                  .from = x,
                  .damage = damage,
                  .flashes = it->is(Rank::boss),
                  .unblockable = true});
    return true;
}

void ReturnedShot::steer(double limit) {
    if (is_parried) {
        set_speed(traits.parried_speed);
        if (const Enemy* it = shooter()) turn_towards(*it, return_turn);
    } else if (const auto* hero = first<obj_player>()) {
        turn_towards(*hero, limit);
    }
}
