#pragma once
#include "game/level/rooms/rooms.h"

// Asks for a change of room. If its file is missing or damaged, the log says so, nothing else
// happens, and the answer is false.
bool go_to_room(World&, RoomNumber);
