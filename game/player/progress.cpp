#include "game/player/progress.h"

#include "game/level/room_files/traits.h"
#include "game/level/rooms/checkpoints.h"
#include "game/state/saves.h"

#include <string>

// The flag of rm_level3plus is level3visitedplus, and so on.
double* visited_flag(RoomNumber room) {
    const RoomNumber regular = regular_twin(room);
    std::string name = room_name(regular) + std::string_view("rm_").size();
    if (regular == rm_town) name = "roomtown";
    return find_value(name + (regular == room ? "visited" : "visitedplus"));
}

void record_progress(RoomNumber room) {
    if (double* flag = visited_flag(room)) *flag = 1;
    if (room == rm_town) state.checkpoint1visited = 1;  // the story's first one is reached early

    if (const int checkpoint = traits_of(room).checkpoint) {
        const bool plus = is_plus_copy(room);
        checkpoint_visited(checkpoint, plus) = 1;
        (plus || checkpoint > expansion_checkpoints ? state.mostrecentcheckpointplus
                                                    : state.mostrecentcheckpoint) = checkpoint;
    }
    save_progress();
}
