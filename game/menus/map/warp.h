#pragma once
#include "engine/world.h"

bool can_warp_to(int checkpoint);  // she has been there, in the current game

// Takes her from the pause to a checkpoint's start, rested and herself again.
void warp_to(World&, int checkpoint);
