#pragma once
#include "engine/world.h"

// What the hero takes by touching it.
struct Pickup : Instance {
    virtual bool can_be_taken() const { return vspeed > -0.99; }  // not while it is still flying up
    virtual void collect() = 0;

protected:
    void earn(double coins);  // times the player's coin multiplier
};

struct obj_coin : Pickup {
    obj_coin();
    void collect() override { earn(1); }
};
