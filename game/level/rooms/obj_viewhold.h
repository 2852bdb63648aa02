#pragma once
#include "engine/world.h"

// A room file's `view` line: while the hero is inside this stretch, the view stays inside it too,
// as far as it can without losing her.
struct obj_viewhold : Instance {
    double width = 0, height = 0;

    Box stretch() const { return {x, y, x + width, y + height}; }
    void fields(Fields&) override;
};
