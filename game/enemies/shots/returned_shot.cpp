#include "game/enemies/shots/returned_shot.h"

#include "game/enemies/enemy.h"

constexpr double home_reach = 2;
constexpr double homeward_turn = 100;  // degrees a frame

void ReturnedShot::created() {
    if (Enemy* it = nearest_of(shooter_)) home_ = *it;
}

Enemy* ReturnedShot::home() const {
    Enemy* it = home_.get();
    return it && it->awake() ? it : nullptr;
}

bool ReturnedShot::strike_home(double damage) {
    Enemy* it = home();
    if (!tagged || !it || box().gap(it->box()) > home_reach) return false;
    it->take_hit({.attack = Attack::parried_shot,
                  .at = {x, y},
                  .from = x,
                  .damage = damage,
                  .flashes = it->is(Rank::boss),
                  .unblockable = true});
    return true;
}

void ReturnedShot::steer(double limit) {
    if (tagged) {
        set_speed(traits.parried_speed);
        if (const Enemy* it = home()) turn_towards(*it, homeward_turn);
    } else if (const auto* hero = first<obj_player>()) {
        turn_towards(*hero, limit);
    }
}
