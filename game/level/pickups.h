#pragma once
#include "engine/world.h"

// What the hero takes by touching it.
struct Pickup : Instance {
    virtual void collect() = 0;

protected:
    void earn(double coins);  // as many as the player's multiplier makes of them
};

struct obj_coin : Pickup {
    obj_coin();
    void collect() override { earn(1); }
};
