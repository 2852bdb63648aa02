#pragma once
#include "engine/world.h"

constexpr double menu_tile = 32;  // of the rock and the blocks that frame the screens

// The black background of a screen. A wider display shows dim rock on either side of it.
void draw_background(const Instance& screen);

// Rock with a waterfall down each side of the view, and this many rows of it above and below.
void draw_cave_walls(const Instance& screen, int rows_above, int rows_below);
