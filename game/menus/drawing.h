#pragma once
#include "game/layout.h"

#include <string>

// Small helps for whoever draws a screen.

// The place in the room that lies so far from the view's upper left corner.
inline Point in_view(const World& world, Point offset) {
    return {world.view().x + offset.x, world.view().y + offset.y};
}
inline Point in_view(const World& world, const ByLayout<Point>& offsets) {
    return in_view(world, offsets[layout_of(world)]);
}

inline Look sized(double size) { return {.xscale = size, .yscale = size}; }

// Where a line's top belongs if its capitals shall stand evenly about a height.
inline double top_of_line(const Font& font, double middle, double size = 1) {
    return middle - font.height * 0.57 * size;
}

inline void draw_centred(const Instance& who, const Font& font, const std::string& text,
                         Point middle, const Look& look = {}) {
    who.draw_text(font, text,
                  {middle.x - font.width(text.c_str()) * look.xscale / 2,
                   top_of_line(font, middle.y, look.yscale)},
                  look);
}
