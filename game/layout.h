#pragma once
#include "engine/world.h"

// Screens come in four shapes, and whatever stands on the screen is laid out for each.
enum Layout { layout_a, layout_b, layout_c, layout_d, layout_count };

inline Layout layout_of(const World& world) {
    constexpr Layout of_view[] = {layout_a, layout_b, layout_a, layout_c,
                                  layout_c, layout_a, layout_d};
    return of_view[world.shown_view];
}

template <class T> using ByLayout = std::array<T, layout_count>;

// Draws a picture with its middle at a place, whatever its origin.
inline void draw_middle(const Instance& who, const Sprite& picture, double frame, Point middle,
                        double size, Look look = {}) {
    look.xscale = look.yscale = size;
    who.draw_sprite(picture, frame,
                    {middle.x + (picture.origin.x - picture.size.x / 2) * size,
                     middle.y + (picture.origin.y - picture.size.y / 2) * size},
                    look);
}

// So large that a picture just fits.
inline double size_within(Point room, const Sprite& picture) {
    return std::min(room.x / picture.size.x, room.y / picture.size.y);
}
