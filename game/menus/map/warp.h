#pragma once
#include "engine/world.h"

bool can_warp_to(int checkpoint);  // she has been there, in the current game

// Takes her from the pause menu to a checkpoint, with all her hearts and as Wren.
void warp_to(World&, int checkpoint);
