#pragma once
#include "tools/checker/room_check.h"

// Writes ROOM.png and ROOM-way.png into a folder, to show whoever draws a room how it looks.
void take_pictures(RoomNumber, const RoomReport&, const std::string& folder);
