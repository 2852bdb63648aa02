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
    headed_for_ = let_go_for_ = hero && hero->is_running(-side_) ? longest_tap : 0;
}

void obj_warpanywhere::step() {
    const auto* hero = first<obj_player>();
    if (!shut || !hero) return;
    if (hero->is_running(side_)) {
        ++headed_for_;
    } else if (hero->facing != side_) {  // from there, any step back is meant
        headed_for_ = let_go_for_ = longest_tap;
    } else {
        let_go_for_ = headed_for_ > 0 ? 1 : let_go_for_ + 1;
        headed_for_ = 0;
    }
    was_high_above_ = was_high_above_ || hero->y - y > high_above;
    const bool has_let_go = let_go_for_ >= longest_tap;
    const bool means_to_go = has_let_go && (was_high_above_ || headed_for_ > longest_tap);
    shut = !means_to_go && std::abs(hero->x - x) < well_behind;
}

void obj_warpanywhere::removed() { create<obj_bigpuff>(x, y); }
