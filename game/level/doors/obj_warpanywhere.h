#pragma once
#include "game/level/rooms/rooms.h"

// A door: it takes the hero who touches it to its landing point in another room.
struct obj_warpanywhere : Instance {
    int warproom = rm_start;
    double warpx = 0, warpy = 0;
    double lastroom = 0, nextroom = 0;  // copied to the state on the way; no rule reads them
    bool allowtransition = false;       // the next room shows its zone's name
    bool shut = false;                  // for the moment it lets nobody through

    obj_warpanywhere();
    void fields(Fields&) override;
    void removed() override;
};
