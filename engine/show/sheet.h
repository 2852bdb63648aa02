#pragma once
#include "engine/show/pixels.h"
#include "engine/sprite.h"

// The frames of a sprite or the glyphs of a font, laid out so that a texture can hold them.
struct Sheet {
    std::optional<Pixels> pixels;  // none if the file is faulty
    std::vector<Point> cells;      // where its frames or glyphs lie in `pixels`
    double density = 1;            // pixels per logical pixel
    double height = 0;             // of a frame or a glyph, in logical pixels
};

Sheet read_sheet(const std::string& path, const Sprite&, int max_width);
Sheet read_sheet(const std::string& path, const Font&, int max_width);
