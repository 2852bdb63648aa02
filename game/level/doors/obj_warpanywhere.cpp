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

static constexpr double close_by = 64;  // px between their boxes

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

bool obj_warpanywhere::on_its_right() const {
    return first<obj_player>() && first<obj_player>()->x > x;
}

void obj_warpanywhere::room_started() {
    shut = gap<obj_player>() < close_by;
    came_in_on_its_right_ = on_its_right();
}

void obj_warpanywhere::step() {
    const auto* hero = first<obj_player>();
    if (!shut || !hero || state.roomstart == 1 || touching<obj_player>()) return;
    const bool stands_before_it = hero->hsp == 0 && on_its_right() == came_in_on_its_right_;
    shut = !stands_before_it && gap<obj_player>() < close_by;
}

void obj_warpanywhere::removed() { create<obj_bigpuff>(x, y); }
