#pragma once
#include "game/level/rooms/rooms.h"

// A door that appears when a fight is won. If that is where she stands, it waits until she has
// stepped off: what she has won still lies about.
struct ArenaExit {
    Point door;
    RoomNumber to;
    Point land;
    double lastroom = 0, nextroom = 0;
    bool allowtransition = false;

    void open(World&, bool to_plus_copy = false) const;
};
