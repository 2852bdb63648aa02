#pragma once
#include "engine/instance.h"

#include <string>

// Something to eat or buy, as the player sees it.
struct Item {
    const Sprite* picture;
    std::string name;
    std::array<const char*, 2> effect;  // lines of up to 36 characters
    double angle = 0;

    void draw_picture(const Instance& painter, Point middle, double size, double alpha = 1) const;
    // Picture, name and effect on a dialog's panel. Returns where the next line would start.
    Point draw_on_panel(const Instance& painter, Point middle) const;
};
