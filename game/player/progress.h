#pragma once
#include "game/level/rooms/rooms.h"

// Whether she has been in a room; null for those that nobody keeps count of.
double* visited(RoomNumber);

void record_progress(RoomNumber entered);
