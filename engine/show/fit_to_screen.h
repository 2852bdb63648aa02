#pragma once
#include "engine/world.h"

#include <algorithm>

// Chooses the view that fits the screen's shape, and what a wider screen shows beside it. A phone's
// notch or rounded corners take up `notch_left` and `notch_right` of the screen's pixels.
inline void fit_to_screen(World& world, Point screen, double notch_left = 0,
                          double notch_right = 0) {
    world.shown_view = view_for(screen.x / screen.y);
    constexpr double max_width = 680;  // px: the page's shape in an iPhone's browser, 2.5:1
    constexpr double margin = 8;       // px that a button keeps from an edge anyway
    const Point view = world.view().size;
    const double scale = std::min(screen.x / view.x, screen.y / view.y),
                 width = std::max(0.0, (std::min(screen.x / scale, max_width) - view.x) / 2);
    auto clear_of = [&](double notch) {
        return std::clamp(width + margin - notch / scale, 0.0, width);
    };
    world.sides = {width, clear_of(notch_left), clear_of(notch_right)};
}
