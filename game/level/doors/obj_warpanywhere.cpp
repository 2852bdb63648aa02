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

static constexpr double close_by = 120;     // px between their boxes
static constexpr double well_behind = 160;  // px
static constexpr double high_above = 64;    // px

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

void obj_warpanywhere::room_started() {
    const auto* hero = first<obj_player>();
    shut = gap<obj_player>() < close_by;
    side_ = hero && hero->x < x ? right : left;
    has_let_go_ = false;
}

void obj_warpanywhere::step() {
    const auto* hero = first<obj_player>();
    if (!shut || !hero) return;
    const bool heads_for_it = hero->is_running(side_), is_below = hero->y - y > high_above;
    shut = std::abs(hero->x - x) < well_behind && !(has_let_go_ && (heads_for_it || is_below));
    has_let_go_ = has_let_go_ || !heads_for_it;
}

void obj_warpanywhere::removed() { create<obj_bigpuff>(x, y); }
