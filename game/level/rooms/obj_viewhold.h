#pragma once
#include "engine/world.h"

// A room file's `view` line: while the hero is inside these bounds, the view stays inside them too,
// as far as it can without losing her.
struct obj_viewhold : Instance {
    double width = 0, height = 0;

    Box bounds() const { return {x, y, x + width, y + height}; }
    void fields(Fields&) override;
};
