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
static constexpr int moment = 12;           // frames; a double tap is quicker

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
    let_go_for_ = hero && hero->is_running(-side_) ? moment : 0;
}

void obj_warpanywhere::step() {
    const auto* hero = first<obj_player>();
    if (!shut || !hero) return;
    const bool heads_for_it = hero->is_running(side_);
    const bool has_left_it =
        std::abs(hero->x - x) >= well_behind || (!heads_for_it && hero->y - y > high_above);
    if (has_left_it || (heads_for_it && let_go_for_ >= moment)) shut = false;
    let_go_for_ = heads_for_it ? 0 : let_go_for_ + 1;
}

void obj_warpanywhere::removed() { create<obj_bigpuff>(x, y); }
