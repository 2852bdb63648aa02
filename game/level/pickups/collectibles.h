#pragma once
#include "game/level/rooms/rooms.h"

#include <vector>

std::vector<const char*> collectibles_in(RoomNumber);  // the kinds that are hidden there

// Whoever has found a whole series is taken to the bonus room that waits for her.
void enter_bonus_room(const Instance& display);
