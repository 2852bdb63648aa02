#pragma once
#include "game/layout.h"

#include <cstdio>
#include <string>

// The place in the room that lies `offset` away from the view's upper left corner.
inline Point view_to_room(const World& world, Point offset) {
    return {world.view().x + offset.x, world.view().y + offset.y};
}
inline Point view_to_room(const World& world, const ByLayout<Point>& offsets) {
    return view_to_room(world, offsets[layout_of(world)]);
}

inline Look sized(double size) { return {.xscale = size, .yscale = size}; }

// Draws a picture with its middle at a place, whatever its origin.
inline void draw_sprite_centred(const Instance& who, const Sprite& picture, double frame,
                                Point middle, double size, Look look = {}) {
    look.xscale = look.yscale = size;
    who.draw_sprite(picture, frame,
                    {middle.x + (picture.origin.x - picture.size.x / 2) * size,
                     middle.y + (picture.origin.y - picture.size.y / 2) * size},
                    look);
}

// The scale at which a picture just fits into `area`.
inline double scale_to_fit(Point area, const Sprite& picture) {
    return std::min(area.x / picture.size.x, area.y / picture.size.y);
}

// Draws a picture animated by the game's clock, for a figure that is not an instance of its own.
inline void draw_animated(const Instance& who, const Sprite& picture, Point at,
                          const Look& look = {}) {
    who.draw_sprite(picture, who.world->now * picture.speed, at, look);
}

// A whole number as it is, any other with two decimals.
inline std::string format_number(double value) {
    char text[32];
    std::snprintf(text, sizeof text, equal(value, std::round(value)) ? "%.0f" : "%.2f", value);
    return text;
}

// Draws text with the middle of its upper edge at `top`.
inline void draw_text_below(const Instance& who, const Font& font, const char* text, Point top,
                            const Look& look = {}) {
    who.draw_text(font, text, {top.x - font.width(text) / 2, top.y}, look);
}

// The y for a line's top that puts the middle of its capitals at `middle`.
inline double top_of_line(const Font& font, double middle, double size = 1) {
    return middle - font.height * 0.57 * size;
}

inline void draw_text_centred(const Instance& who, const Font& font, const std::string& text,
                              Point middle, const Look& look = {}) {
    who.draw_text(font, text,
                  {middle.x - font.width(text.c_str()) * look.xscale / 2,
                   top_of_line(font, middle.y, look.yscale)},
                  look);
}
