#pragma once
#include "engine/world.h"

bool can_warp_to(int checkpoint);  // she has been there, in the game that is being played

// Takes her out of the pause to a checkpoint's start, rested, and herself again.
void warp_to(World&, int checkpoint);
