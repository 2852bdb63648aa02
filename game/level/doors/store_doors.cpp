#include "game/level/doors/store_doors.h"

#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "sprites/level.h"

static const Named<obj_storedoor, obj_storeexit> named;
static const OnCollision<&obj_storedoor::remember_the_way> remembers;

constexpr Point arena_start{128, 224}, level6_start{128, 160};

static void set_store_exits(RoomNumber back, Point back_at, RoomNumber on, Point on_at) {
    state.levelcamefrom = back;
    state.camefromstartx = back_at.x;
    state.camefromstarty = back_at.y;
    state.levelgoingto = on;
    state.goingtostartx = on_at.x;
    state.goingtostarty = on_at.y;
}

void set_default_store_exits(bool plus) {
    set_store_exits(plus ? rm_boss1plus : rm_boss1, arena_start, plus ? rm_level6plus : rm_level6,
                    level6_start);
}

obj_storedoor::obj_storedoor() { sprite = &spr_storedoor; }

void obj_storedoor::fields(Fields& set) {
    obj_warpanywhere::fields(set);
    set("backx", backx);
}

void obj_storedoor::remember_the_way(obj_player&) {
    set_store_exits(here(*world), {backx, y}, here(*world), {backx, y});
}

void obj_storeexit::fields(Fields& set) { set("onward", onward); }

void obj_storeexit::room_started() {
    obj_warpanywhere::room_started();
    if (state.levelcamefrom < 0) set_default_store_exits(state.newgameplus == 1);
    warproom = static_cast<int>(onward ? state.levelgoingto : state.levelcamefrom);
    warpx = onward ? state.goingtostartx : state.camefromstartx;
    warpy = onward ? state.goingtostarty : state.camefromstarty;
    lastroom = rm_dadoza;
    nextroom = warproom;
    allowtransition = onward && state.levelgoingto != state.levelcamefrom;  // a new zone
}
