#include "game/level/doors/obj_warpanywhere.h"

#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/rooms/sleeping.h"
#include "sprites/level.h"

static const Named<obj_warpanywhere> named;

// Wide enough for a hero who has jumped over the door and stands between it and the wall.
static constexpr Sprite doorway{"doorway", "", 1, {28, 32}, {14, 0}, {-14, 0, 14, 32}};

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

void obj_warpanywhere::removed() { create<obj_bigpuff>(x, y); }
