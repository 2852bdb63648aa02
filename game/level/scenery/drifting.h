#pragma once
#include "engine/world.h"

// What is in the air where the ground is of that set, such as snow. It lies behind everything but
// the backdrop, and nobody meets it.
void draw_drifting(const Instance& by, int set);
