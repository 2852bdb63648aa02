#include "game/player/obj_youhavedied1.h"

#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/rooms/checkpoints.h"
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "sprites/menus.h"

#include <algorithm>

constexpr int darkening = 30, length = 120;  // frames
constexpr double darkness = 0.85;
constexpr double height = 0.25;  // of the words, in the view

void obj_youhavedied1::created() { ++state.timesdied; }

void obj_youhavedied1::step() {
    const bool skipped = age_ > darkening && world->input.anything_pressed();
    if (++age_ >= length || skipped) bring_back();
}

void obj_youhavedied1::draw() {
    const View& view = world->view();
    const double shown = std::min(1.0, age_ / double(darkening));
    depth = depths::hero + 1;
    draw_box(view.box(), black, darkness * shown);
    depth = depths::hud - 1;
    const double size = 2 - shown;  // it falls onto the screen
    draw_sprite(spr_knockedout, 0, {view.centre().x, view.y + view.size.y * height},
                {.xscale = size, .yscale = size, .alpha = shown});
}

// The checkpoint that she came through last; modes without any begin the same room anew.
static RoomNumber room_of_return(RoomNumber room) {
    const std::string_view name = room_name(room);
    const bool expansion = name.starts_with("rm_expansion"), plus = regular_twin(room) != room;
    const double checkpoint =
        expansion || plus ? state.mostrecentcheckpointplus : state.mostrecentcheckpoint;
    if (checkpoint == 0 || state.beramode == 1 || room == rm_expansionboss1 ||
        room == rm_expansionboss2 || !(expansion || name.starts_with("rm_level")))
        return room;
    const RoomNumber story = checkpoint_room(static_cast<int>(checkpoint));
    return plus ? plus_copy(story) : story;
}

void obj_youhavedied1::bring_back() {
    state.health = state.maxhp;
    state.camefromdeath = 1;
    const RoomNumber room = here(*world);
    if (within(room, rm_survival1, rm_survival3)) {  // the wave goes on
        if (auto* hero = first<obj_player>()) hero->x = state.startx, hero->y = state.starty;
        return remove();
    }
    create<Passage>(x, y);
    state.warpfrommap = 1;
    const bool lamp = state.torchactive == 1;  // lights the way back to this very room
    if (lamp) state.torchactive = 0, state.showtorch = 1;
    if (lamp || !go_to_room(*world, room_of_return(room))) go_to_room(*world, room);
}
