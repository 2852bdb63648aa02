#pragma once
#include "game/level/rooms/rooms.h"

// A door: touching it takes the hero to its landing point in another room. Players are often still
// running as she comes in near a door, and would be out again at once. So that door stays shut
// until they have let go for a moment and head for it again, or until she has left it well behind.
// If it is high above her, letting go is enough. If she comes in running away from it, she may turn
// back at once.
struct obj_warpanywhere : Instance {
    int warproom = rm_start;
    double warpx = 0, warpy = 0;
    double lastroom = 0, nextroom = 0;  // copied to the state on the way; no rule reads them
    bool allowtransition = false;       // the next room shows its zone's name
    bool shut = false;

    obj_warpanywhere();
    void fields(Fields&) override;
    void room_started() override;
    void step() override;
    void removed() override;

private:
    int side_ = 0;        // the side on which she had it as she came in
    int let_go_for_ = 0;  // frames without the button that takes her to that side
};
