#pragma once
#include "engine/sprite.h"

// The pictures for every look that a room can have: sets 1 to 10 and 12.

// Only the crust of a block, by its closed sides as closed_sides() encodes them. The earth shows
// through; a block closed all round is nothing but earth.
const Sprite& crust_picture(int set, int closed_sides);
const Sprite& earth_picture(int set);
enum Corner { top_left, top_right, bottom_left, bottom_right };
const Sprite& inside_corner_picture(int set, Corner);
const Sprite& boulder_picture(int set, bool second);

// Sets 1 to 9 and 12 only. Decorations are counted from 1.
const Sprite& platform_picture(int set);
const Sprite& decoration_picture(int set, int which);

// What the back walls are made of where the ground comes from this set. The pictures are pale.
struct WallFace {
    const Sprite *picture, *ornaments, *openings;
    int tint;
};
const WallFace& wall_face(int set);
// Sets 1, 2, 10 and 12 only. The pieces 1 to 8 of the frame round a back wall.
const Sprite& wall_rim_picture(int set, int piece);

const Sprite* tuft_picture(int set);  // null where no grass grows

const Sprite& backdrop_picture(int number);
// How the air of a set colours a backdrop that belongs elsewhere.
struct Air {
    int light, haze;
    double haze_alpha;
};
const Air* air_between(int set, int backdrop);  // null if it is at home there
