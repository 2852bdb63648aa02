#pragma once
#include "game/level/rooms/rooms.h"

// Asks for a change of room. Where the way is still closed, the player is told, nothing else
// happens, and the answer is false.
bool go_to_room(World&, RoomNumber);
