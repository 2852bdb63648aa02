#pragma once
#include "game/enemies/flash.h"

// Zorudi's great machine, which the tanks of the last arena feed. It neither hurts nor is hurt: it
// flashes, and bursts when it is removed.
struct obj_prototypeobject : Instance {
    bool flashing = false;  // white for one frame

    obj_prototypeobject();
    void lose_a_tank();

    void step() override;
    void place_view(View&, bool arrived) override;
    void before_draw() override;
    void draw() const override;
    void removed() override;

private:
    bool is_in_sight() const;

    int since_intro_ = -1;  // frames; -1 before it
    Flash flash_;
};
