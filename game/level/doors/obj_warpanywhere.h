#pragma once
#include "game/level/rooms/rooms.h"

// A door: touching it takes the hero to its landing point in another room. She may come in beside
// it, running towards it: so that it does not take her straight back, it then stays shut until she
// has stopped or turned round in front of it, or left it behind.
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

protected:
    // The hero's place, in px to its right. Height does not count: a leap is no way out of it.
    double hero_aside() const;
    bool is_run_at() const;  // she runs towards it, or is in it or above it already

private:
    bool came_in_on_its_right_ = false;
};
