#pragma once
#include "game/level/rooms/rooms.h"

// A door: whoever plays and touches it stands at its landing point in another room.
struct obj_warpanywhere : Instance {
    int warproom = rm_start;
    double warpx = 0, warpy = 0;
    double lastroom = 0, nextroom = 0;  // she notes them in the state; no rule asks
    bool allowtransition = false;       // shows it on arrival
    bool shut = false;                  // for the moment it lets nobody through

    obj_warpanywhere();
    void fields(Fields&) override;
    void removed() override;
};
