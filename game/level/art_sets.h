#pragma once
#include "engine/sprite.h"

// The pictures of the eleven looks that a room's ground can have: sets 1 to 10 and 12.

// By its closed sides, of which 1 is the right, 2 the upper, 4 the left and 8 the lower one.
const Sprite& ground_picture(int set, int closed_sides);
enum Corner { top_left, top_right, bottom_left, bottom_right };
const Sprite& inside_corner_picture(int set, Corner);

const Sprite& backdrop_picture(int number);
