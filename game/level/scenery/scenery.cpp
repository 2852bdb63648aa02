#include "game/level/scenery/scenery.h"

#include "game/level/rooms/rooms.h"

void become_scenery(Instance& it, const Sprite& mask, double depth) {
    it.scenery = true;
    it.mask = &mask;
    it.depth = depth;
}

static unsigned cell_of(double at) { return static_cast<unsigned>(std::lround(at / cell_size)); }

void show_variant(Instance& it, const Sprite& picture) {
    const unsigned column = cell_of(it.x) % scenery_repeats_after, row = cell_of(it.y);
    unsigned mixed = column * 0x9E3779B1U ^ row * 0x85EBCA77U;
    mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6DU;
    it.sprite = &picture;
    it.frame = (mixed ^ mixed >> 13) % static_cast<unsigned>(picture.frames);
    it.animation_speed = 0;
}

void draw_seamless(const Instance& it, const Sprite& picture, Box of_cell, const Look& look) {
    // px, or the backdrop would shine through as a hairline. A fading picture must not overlap.
    const double over_next = look.alpha == 1 ? 0.5 : 0;
    const double left = cell_of(it.x) % scenery_repeats_after % cell_of(picture.size.x) * cell_size,
                 top = cell_of(it.y) % cell_of(picture.size.y) * cell_size;
    const Point at{it.x - left, it.y - top};
    const Box part = of_cell.moved(left, top);
    const Box more{part.left, part.top, std::min(part.right + over_next, picture.size.x),
                   std::min(part.bottom + over_next, picture.size.y)};
    // At the picture's edge there is no more of it to draw: a shifted copy covers the seam instead.
    const double aside = more.right == part.right ? over_next : 0,
                 below = more.bottom == part.bottom ? over_next : 0;
    if (aside + below > 0) it.draw_part(picture, 0, part, {at.x + aside, at.y + below}, look);
    it.draw_part(picture, 0, more, at, look);
}
