#pragma once
#include "game/level/rooms/rooms.h"

// A door that appears when a fight is won. If she is near it, it waits until the player heads for
// it: her prizes are still lying about.
struct ArenaExit {
    Point door;
    RoomNumber to;
    Point land;
    double lastroom = 0, nextroom = 0;
    bool allowtransition = false;

    void open(World&, bool to_plus_copy = false) const;
};
