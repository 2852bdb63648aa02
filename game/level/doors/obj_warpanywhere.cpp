#include "game/level/doors/obj_warpanywhere.h"

#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/rooms/sleeping.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "sprites/level.h"

static const Named<obj_warpanywhere> named;

// Wide enough for a hero who has jumped over the door and stands between it and the wall.
static constexpr Sprite doorway{"doorway", "", 1, {28, 32}, {14, 0}, {-14, 0, 14, 32}};

static constexpr double close_by = 64;    // px between their boxes
static constexpr double far_behind = 90;  // px between their middles

obj_warpanywhere::obj_warpanywhere() {
    sprite = &spr_door;
    mask = &doorway;
    depth = depths::door;
    sleeps_beyond = sleeping_distance::fixtures;
}

void obj_warpanywhere::fields(Fields& set) {
    set("warproom", warproom);
    set("warpx", warpx);
    set("warpy", warpy);
    set("lastroom", lastroom);
    set("nextroom", nextroom);
    set("allowtransition", allowtransition);
}

double obj_warpanywhere::hero_aside() const {
    const auto* hero = first<obj_player>();
    return hero ? hero->x - x : std::numeric_limits<double>::infinity();
}

bool obj_warpanywhere::is_run_at() const {
    const auto* hero = first<obj_player>();
    if (!hero) return false;
    const bool is_there = hero->box().right > box().left && hero->box().left < box().right;
    return is_there || hero_aside() * hero->hsp < 0;
}

void obj_warpanywhere::room_started() {
    shut = gap<obj_player>() < close_by;
    came_in_on_its_right_ = hero_aside() > 0;
}

void obj_warpanywhere::step() {
    if (!shut || state.roomstart == 1) return;
    const bool ran_past = (hero_aside() > 0) != came_in_on_its_right_;
    shut = is_run_at() || (ran_past && std::abs(hero_aside()) < far_behind);
}

void obj_warpanywhere::removed() { create<obj_bigpuff>(x, y); }
