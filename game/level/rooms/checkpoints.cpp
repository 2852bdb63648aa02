#include "game/level/rooms/checkpoints.h"

#include "game/level/room_files/traits.h"
#include "game/state/state.h"

#include <string>

RoomNumber checkpoint_room(int checkpoint) {
    for (const RoomNumber it : all_rooms())
        if (traits_of(it).checkpoint == checkpoint) return regular_twin(it);
    return rm_start;
}

static double* flag_of(int checkpoint, bool plus) {
    if (checkpoint > expansion_checkpoints)
        return find_value("expansioncheckpoint" +
                          std::to_string(checkpoint - expansion_checkpoints) + "visited");
    return find_value("checkpoint" + std::to_string(checkpoint) +
                      (plus ? "visitedplus" : "visited"));
}

bool is_checkpoint(int number) { return flag_of(number, false); }

double& checkpoint_visited(int checkpoint, bool plus) { return *flag_of(checkpoint, plus); }
