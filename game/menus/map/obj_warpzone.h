#pragma once
#include "game/menus/map/zone_maps.h"
#include "game/menus/screen.h"

// The close-up map of one zone. A tap on a checkpoint that she has reached offers to take her
// there; the others are dimmed.
struct obj_warpzone : Screen {
    const ZoneMap* map = nullptr;

    void go_back() override;
    void draw() const override;
};

void open_zone_map(Screen& in_place_of, const ZoneMap&);
