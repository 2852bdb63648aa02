#include "game/level/scenery/scenery.h"

#include "game/level/rooms/rooms.h"

void become_scenery(Instance& it, const Sprite& mask, double depth) {
    it.scenery = true;
    it.mask = &mask;
    it.depth = depth;
}

static unsigned cell_of(double at) { return static_cast<unsigned>(std::lround(at / cell_size)); }

void show_take(Instance& it, const Sprite& picture) {
    const unsigned column = cell_of(it.x) % scenery_repeats_after, row = cell_of(it.y);
    unsigned mixed = column * 0x9E3779B1U ^ row * 0x85EBCA77U;
    mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6DU;
    it.sprite = &picture;
    it.frame = (mixed ^ mixed >> 13) % static_cast<unsigned>(picture.frames);
    it.animation = 0;
}

void draw_share(const Instance& it, const Sprite& picture, Box of_cell, const Look& look) {
    constexpr double over_next = 0.5;  // px, or the backdrop would shine through as a hairline
    const double left = cell_of(it.x) % scenery_repeats_after % cell_of(picture.size.x) * cell_size,
                 top = cell_of(it.y) % cell_of(picture.size.y) * cell_size;
    of_cell.right = std::min(of_cell.right + over_next, picture.size.x - left);
    of_cell.bottom = std::min(of_cell.bottom + over_next, picture.size.y - top);
    it.draw_part(picture, 0, of_cell.moved(left, top), {it.x - left, it.y - top}, look);
}
