#pragma once
#include "game/level/rooms/rooms.h"

// Requests a change of room. If its file is missing or damaged, only logs that and returns false.
bool go_to_room(World&, RoomNumber);
