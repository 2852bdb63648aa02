#include "game/level/rooms/checkpoints.h"

#include "game/state/state.h"

#include <array>
#include <string>

// clang-format off
constexpr std::array story{
    rm_level1, rm_level5,
    rm_level6, rm_level10, rm_level14, rm_level17, rm_level19,
    rm_level20, rm_level24, rm_level27, rm_level31, rm_level36,
    rm_level37, rm_level42, rm_level45, rm_level51, rm_level57,
    rm_level58, rm_level62, rm_level67, rm_level70,
    rm_level71, rm_level76, rm_level79, rm_level83,
    rm_level85, rm_level89, rm_level90, rm_level95, rm_level98,
    rm_level99, rm_level102, rm_level105, rm_level108, rm_level110,
};
constexpr std::array expansion{
    rm_expansion1, rm_expansion5, rm_expansion9, rm_expansion12, rm_expansion15, rm_expansion16,
    rm_expansion20, rm_expansion23, rm_expansion27, rm_expansion30, rm_expansion32,
};
// clang-format on

template <std::size_t count>
static int place_in(const std::array<RoomNumber, count>& rooms, RoomNumber room) {
    const auto at = std::ranges::find(rooms, room);
    return at == rooms.end() ? 0 : static_cast<int>(at - rooms.begin()) + 1;
}

int checkpoint_in(RoomNumber room) {
    if (const int number = place_in(story, regular_twin(room))) return number;
    const int number = place_in(expansion, room);
    return number ? expansion_checkpoints + number : 0;
}

RoomNumber checkpoint_room(int checkpoint) {
    return checkpoint > expansion_checkpoints ? expansion.at(checkpoint - expansion_checkpoints - 1)
                                              : story.at(checkpoint - 1);
}

double& checkpoint_visited(int checkpoint, bool plus) {
    if (checkpoint > expansion_checkpoints)
        return *find_value("expansioncheckpoint" +
                           std::to_string(checkpoint - expansion_checkpoints) + "visited");
    return *find_value("checkpoint" + std::to_string(checkpoint) +
                       (plus ? "visitedplus" : "visited"));
}
