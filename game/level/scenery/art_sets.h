#pragma once
#include "engine/sprite.h"

// The pictures of the looks that a room can have: sets 1 to 10 and 12.

// By its closed sides, of which 1 is the right, 2 the upper, 4 the left and 8 the lower one.
const Sprite& ground_picture(int set, int closed_sides);
enum Corner { top_left, top_right, bottom_left, bottom_right };
const Sprite& inside_corner_picture(int set, Corner);
const Sprite& boulder_picture(int set, bool other_one);

// Sets 1 to 9 and 12 only. Decorations are counted from 1.
const Sprite& platform_picture(int set);
const Sprite& decoration_picture(int set, int which);

// Sets 1, 2, 10 and 12 only. 1 to 9, where 9 is the middle of the wall.
const Sprite& back_wall_picture(int set, int piece);

const Sprite& backdrop_picture(int number);
