#pragma once
#include "engine/geometry.h"

#include <array>
#include <vector>

constexpr int white = 0xFFFFFF, black = 0;  // colours are blue-green-red numbers

struct Sprite {
    const char* name;
    const char* family;  // the folder of its picture
    int frames;
    Point size, origin;  // logical pixels, like everything here
    Box box;             // what collides, measured from the origin
    double speed = 1;    // pictures per game frame, while an instance animates at speed 1
};

extern const std::vector<const Sprite*> all_sprites;

struct Sound {
    const char* name;
    int frames;     // how long it plays
    int takes = 1;  // recordings of it, one of which is played
    bool music = false;
};

struct Font {
    struct Glyph {
        double left = 0, width = 0, advance = 0;  // in the picture; advance: to the next glyph
    };
    const char* name;
    double height;                  // of a line
    std::array<Glyph, 128> glyphs;  // by character; missing ones have no width

    double width(const char* text) const;  // of its longest line
};
