#include "game/player/obj_youhavedied1.h"

#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/enemies/tanks/obj_septictank.h"
#include "game/level/effects/effects.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/checkpoints.h"
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "sprites/menus.h"

#include <algorithm>

constexpr int darkening = 30, length = 120;  // frames
constexpr double darkness = 0.85;
constexpr double height = 0.25;  // of the words, in the view

obj_youhavedied1::obj_youhavedied1() { depth = depths::hud - 1; }

void obj_youhavedied1::created() { ++state.timesdied; }

void obj_youhavedied1::step() {
    if (++age_ >= length) respawn_hero();
}

void obj_youhavedied1::tapped_anywhere() {
    if (world->is_changing_room()) return;  // two thumbs may tap at once
    if (age_ > darkening) respawn_hero();
}

void obj_youhavedied1::draw() const {
    const View& view = world->view();
    const double shown = std::min(1.0, age_ / double(darkening));
    // Over everything in the room but her.
    draw_at_depth(depths::hud + 2, [&] { draw_box(view.box(), black, darkness * shown); });
    if (const auto* hero = first<obj_player>())
        draw_at_depth(depths::hud + 1, [&] { hero->draw(); });
    const double size = 2 - shown;  // it falls onto the screen
    draw_sprite(spr_knockedout, 0, {view.centre().x, view.y + view.size.y * height},
                {.xscale = size, .yscale = size, .alpha = shown});
}

// Whether a defeat sends her back to a checkpoint instead of restarting the room.
static bool has_checkpoints(RoomNumber room) {
    const bool in_expansion = traits_of(room).zone == expansion_zone && !is_tank_arena(room);
    return state.beramode != 1 && (is_level(room) || in_expansion);
}

// She returns to the last checkpoint that she passed. New Game+ and the expansion share one value.
static RoomNumber last_checkpoint(RoomNumber room) {
    const bool expansion = traits_of(room).zone == expansion_zone, plus = is_plus_copy(room);
    const int checkpoint = static_cast<int>(expansion || plus ? state.mostrecentcheckpointplus
                                                              : state.mostrecentcheckpoint);
    if (checkpoint == 0 || expansion != (checkpoint > expansion_checkpoints)) return room;
    return plus ? plus_copy(checkpoint_room(checkpoint)) : checkpoint_room(checkpoint);
}

// A fight counts as won if the boss is gone, even if she fell in the same moment.
static bool is_won(const Instance& arena) {
    const RoomNumber room = here(*arena.world);
    return (is_boss_room(room) || is_tank_arena(room)) &&
           !arena.first<AnyOf<Boss, obj_septictank>>();
}

void obj_youhavedied1::respawn_hero() {
    state.health = state.maxhp;
    state.camefromdeath = 1;
    create<FadeIn>(x, y);
    const RoomNumber room = here(*world);
    if (is_survival(room) || is_won(*this)) {  // the wave goes on, and a win is a win
        if (auto* hero = first<obj_player>()) hero->x = state.startx, hero->y = state.starty;
        return remove();
    }
    state.warpfrommap = 1;
    const RoomNumber back = has_checkpoints(room) ? last_checkpoint(room) : room;
    if (back != room && state.torchactive == 1)  // the lamp lights the way back to this very room
        state.torchactive = 0, state.showtorch = 1;
    else if (go_to_room(*world, back))
        return;
    go_to_room(*world, room);
}
