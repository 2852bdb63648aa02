#pragma once
#include "engine/world.h"

// What the hero takes by touching it.
struct Pickup : Instance {
    virtual bool can_be_taken() const { return vspeed > -0.99; }  // it still flies off
    virtual void collect() = 0;

protected:
    void earn(double coins);  // as many as the player's multiplier makes of them
};

struct obj_coin : Pickup {
    obj_coin();
    void collect() override { earn(1); }
};
