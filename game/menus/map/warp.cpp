#include "game/menus/map/warp.h"

#include "game/level/effects/effects.h"
#include "game/level/rooms/checkpoints.h"
#include "game/level/rooms/obj_music.h"
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"

bool can_warp_to(int checkpoint) {
    if (state.regular == 1)
        return checkpoint < expansion_checkpoints && checkpoint_visited(checkpoint, false) == 1;
    return state.newgameplus == 1 && checkpoint_visited(checkpoint, true) == 1;
}

// The hero that the pause menu stopped stays behind with her room, and a new one arrives.
void warp_to(World& world, int checkpoint) {
    const RoomNumber room = checkpoint_room(checkpoint);
    if (!go_to_room(world, state.regular == 1 ? room : plus_copy(room))) return;
    state.warpfrommap = 1;
    state.allowtransition = 0;
    state.beramode = 0;  // the checkpoint in the bear's chapter would leave it on
    const auto& hero = world.create<obj_player>(state.startx, state.starty);
    hero.wake_all<obj_music>();  // it ends this room's track and is carried over
    world.create<FadeIn>(0, 0);
}
