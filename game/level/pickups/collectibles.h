#pragma once
#include "game/level/rooms/rooms.h"

#include <vector>

std::vector<const char*> collectibles_in(RoomNumber);  // the kinds that are hidden there
int length_of_series(std::string_view name);           // 0 if there is none by that name
double wanted_for_bonus(std::string_view name);        // how many of that series open its room

// Takes a hero who has found a whole series to its bonus room.
void enter_bonus_room(const Instance& hud);
