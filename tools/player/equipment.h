#pragma once
#include "tools/player/modes.h"

// For trying a room without playing up to it: turns a new game into that of a player who has got
// that far. She has every find on the way, and the levels that assets/rooms/BALANCE.md expects.
void equip_for(const Mode&, RoomNumber);
