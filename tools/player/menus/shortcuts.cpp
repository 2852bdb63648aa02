#include "tools/player/menus/shortcuts.h"

#include "game/level/rooms/checkpoints.h"
#include "game/menus/map/warp.h"
#include "game/menus/map/zone_maps.h"
#include "game/state/state.h"
#include "tools/checker/roads.h"

bool has_map(RoomNumber room) { return is_story(room) || traits_of(room).zone == expansion_zone; }

int checkpoint_before(RoomNumber goal) {
    for (int place = place_of(goal); place > place_of(rm_town); --place) {
        const RoomNumber room = road()[static_cast<std::size_t>(place)];
        if (!has_map(room) && !comes_before(room, rm_finalboss3)) break;
        if (const int checkpoint = traits_of(room).checkpoint;
            checkpoint && can_warp_to(checkpoint))
            return checkpoint;
    }
    return 0;
}

RoomNumber room_of(int checkpoint) {
    const RoomNumber room = checkpoint_room(checkpoint);
    return state.regular == 1 ? room : plus_copy(room);
}

void go_by_map(RunningGame& game, int checkpoint) {
    const ZoneMap& map = map_with(checkpoint);
    game.stay.events.push_back(std::string("goes by the map to ") + room_name(room_of(checkpoint)));
    game.pause();
    game.tap("obj_mapmenu");
    game.tap("obj_gotozone", static_cast<int>(&map - zone_maps.data()));  // the expansion has none
    if (game.tap("obj_warptohere", checkpoint - map.first_checkpoint)) game.tap("obj_confirmwarp");
    game.leave_screens();
}

void quit_to_title(RunningGame& game) {
    game.pause();
    if (game.tap("obj_backtotitle")) game.tap("obj_confirmquitbutton");
    game.leave_screens();
}
