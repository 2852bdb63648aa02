#pragma once
#include "game/level/rooms/rooms.h"

#include <string>

// A monkey is left alone with the game for a while, in any room and with any equipment. The same
// round plays out the same way every time.
struct MonkeyRound {
    RoomNumber room;
    unsigned seed;
    int frames;

    // In a new world, and with what the saves hold. Returns what went wrong, if anything.
    std::string play(World&) const;
};
