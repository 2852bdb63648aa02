#pragma once
#include "game/layout.h"

// What the close-up map of a zone shows, and where: from the view's upper left corner.
struct ZoneMap {
    const char* name;
    int first_checkpoint, last_checkpoint;
    const Sprite& picture;
    ByLayout<Point> at;
    ByLayout<double> scale;
    const Sprite& ribbon;  // with its name
    ByLayout<double> ribbon_x;
    double ribbon_y;
    ByLayout<double> ribbon_scale{1, 1, 1, 1};
};

extern const std::array<ZoneMap, 9> zone_maps;  // the story's eight, then the expansion's
const ZoneMap& map_with(int checkpoint);

// Where spr_mapdim covers a checkpoint on its map.
struct Patch {
    Point corner, scale;
};
Patch patch_over(int checkpoint, Layout);
