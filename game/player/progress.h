#pragma once
#include "game/level/rooms/rooms.h"

// The flag that says whether she has been in a room; null for rooms that have none.
double* visited_flag(RoomNumber);

void record_progress(RoomNumber entered);
