#pragma once
#include "game/level/rooms/rooms.h"

// A door: touching it takes the hero to its landing point in another room. Players are often still
// running as she comes in beside a door, and would be out again at once. So that door waits until
// they have let go and head for it again.
struct obj_warpanywhere : Instance {
    int warproom = rm_start;
    double warpx = 0, warpy = 0;
    double lastroom = 0, nextroom = 0;  // copied to the state on the way; no rule reads them
    bool allowtransition = false;       // the next room shows its zone's name
    bool shut = false;                  // for the moment it lets nobody through

    obj_warpanywhere();
    void fields(Fields&) override;
    void room_started() override;
    void step() override;
    void removed() override;

private:
    int towards_ = 0;          // the side on which she has it
    bool has_let_go_ = false;  // she has stopped heading for it since
};
