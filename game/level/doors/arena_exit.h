#pragma once
#include "game/level/rooms/rooms.h"

// A door that appears when a fight is won.
struct ArenaExit {
    Point door;
    RoomNumber to;
    Point land;
    double lastroom, nextroom;
    bool allowtransition = false;

    void open(World&, bool to_plus_copy = false) const;
};
