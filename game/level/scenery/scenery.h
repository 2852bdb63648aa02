#pragma once
#include "engine/world.h"

// Makes an instance a still part of the room. What collides stays the same whatever picture it
// shows.
void become_scenery(Instance&, const Sprite& mask, double depth);

// Most pictures of the ground have several takes. A cell's place chooses one, so that it never
// repeats and yet looks the same on every visit.
void show_take(Instance&, const Sprite&);

// Earth and back walls are pictures larger than the screen that go on without a seam. Draws what
// falls on a part of the instance's cell.
void draw_share(const Instance&, const Sprite& picture, const Box& of_cell);

inline constexpr Sprite whole_cell{"whole_cell", "", 1, {32, 32}, {}, {0, 0, 32, 32}};
