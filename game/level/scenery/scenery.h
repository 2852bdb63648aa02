#pragma once
#include "engine/world.h"

// Makes an instance a fixed part of the room. It collides by its mask, whatever picture it shows.
void become_scenery(Instance&, const Sprite& mask, double depth);

// Most pictures of the ground have several variants. A cell's position chooses one, so that the
// ground never repeats, yet looks the same on every visit.
void show_variant(Instance&, const Sprite&);

// Earth and back walls are seamless pictures larger than the screen. Draws what falls on this part
// of the instance's cell.
void draw_seamless(const Instance&, const Sprite& picture, Box of_cell, const Look&);
inline void draw_seamless(const Instance& it, const Sprite& picture, const Box& of_cell) {
    draw_seamless(it, picture, of_cell, it.look());
}

// A tile chooses its picture by the sides on which a Neighbour touches it, a bit for each.
constexpr int right_side = 1, upper_side = 2, left_side = 4, lower_side = 8, all_sides = 15;
template <class Neighbour> int closed_sides(const Instance& tile) {
    return (tile.touching<Neighbour>(1, 0) ? right_side : 0) |
           (tile.touching<Neighbour>(0, -1) ? upper_side : 0) |
           (tile.touching<Neighbour>(-1, 0) ? left_side : 0) |
           (tile.touching<Neighbour>(0, 1) ? lower_side : 0);
}

// The number of cells after which all scenery repeats, so that a room can scroll by endlessly.
constexpr unsigned scenery_repeats_after = 106;

inline constexpr Sprite whole_cell{"whole_cell", "", 1, {32, 32}, {}, {0, 0, 32, 32}};
