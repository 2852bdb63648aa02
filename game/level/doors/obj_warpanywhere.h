#pragma once
#include "game/level/rooms/rooms.h"

// A door: touching it takes the hero to its landing point in another room. Players are often still
// running or dashing as she comes in near a door, and would be out again at once. So that door
// stays shut until they have let go and head for it again, not just with the taps for a dash, or
// until she has left it well behind. Once it was high above her, letting go is enough.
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

protected:
    int longest_tap = 10;  // frames; shorter presses and pauses may be those for a dash
    int let_go_for_ = 0;   // frames between the last two presses of the button for its side

private:
    int side_ = 0;                 // the side on which she had it as she came in
    bool was_high_above_ = false;  // since she came in, as a store on a shelf is
    int headed_for_ = 0;           // frames of the latest press
};
