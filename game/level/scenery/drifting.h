#pragma once
#include "engine/world.h"

// What drifts in the air where the ground comes from this set, such as snow. It is behind
// everything but the backdrop, and touches nothing.
void draw_drifting(const Instance& by, int set);
