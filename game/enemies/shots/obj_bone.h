#pragma once
#include "game/enemies/shots/redirected_shot.h"

// Skeletons and skeleton warriors throw it at the hero.
struct obj_bone : RedirectedShot {
    obj_bone();
    void created() override;
    void step() override;
};
