#pragma once
#include "engine/world.h"

// The web that a web shot leaves where it hits. Most enemies in it can't move.
struct obj_stickied : Instance {
    obj_stickied();
    void created() override;
    void alarm(int) override { remove(); }
};
