#pragma once
#include "tools/checker/reach.h"

// Proves that a room can be played: it holds what the game expects there, nobody falls out of it or
// gets stuck, and a careful player gets from every place where she comes in to every way out and
// every find. Each path is then played in the game itself.
struct RoomReport {
    std::vector<std::string> faults, notes;  // notes are only worth a look
    bool loads = true;
    Moves road;                               // from the start to the way on
    std::map<int, Places> careful, anything;  // where she stands, by the height of the floor
};
RoomReport check_room(RoomNumber);
