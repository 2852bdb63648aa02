#pragma once
#include "tools/checker/room_check.h"

// Writes ROOM.png and ROOM-way.png into a folder: how a room looks to whoever draws it.
void take_pictures(RoomNumber, const RoomReport&, const std::string& folder);
