#pragma once
#include "engine/world.h"

#include <algorithm>
#include <chrono>

// Chooses the view that fits the screen's shape, and what a wider screen shows beside it. A phone's
// notch or round corners take `notch_left` and `notch_right` of the screen's pixels.
inline void fit(World& world, Point screen, double notch_left = 0, double notch_right = 0) {
    world.shown_view = view_for(screen.x / screen.y);
    constexpr double widest = 680;  // px: an iPhone's browser leaves 2.5:1 to a page
    constexpr double free = 8;      // px that a button leaves at an edge anyway
    const Point view = world.view().size;
    const double scale = std::min(screen.x / view.x, screen.y / view.y),
                 width = std::max(0.0, (std::min(screen.x / scale, widest) - view.x) / 2);
    auto clear_of = [&](double notch) {
        return std::clamp(width + free - notch / scale, 0.0, width);
    };
    world.sides = {width, clear_of(notch_left), clear_of(notch_right)};
}

// Tells how many frames are due.
class Clock {
public:
    int due() {
        const auto now = std::chrono::steady_clock::now();
        owed_ += 60 * std::chrono::duration<double>(now - last_).count();
        last_ = now;
        // One frame at a time wherever that will do: then a screen that shows about 60 pictures a
        // second gets a new one each time, although they are never quite evenly apart.
        const int frames = owed_ < .2 ? 0 : owed_ < 1.8 ? 1 : static_cast<int>(owed_ + .2);
        constexpr int most = 4;  // what a slow machine cannot catch up with, it leaves out
        owed_ = frames > most ? 0 : owed_ - frames;
        return std::min(frames, most);
    }

private:
    std::chrono::steady_clock::time_point last_ = std::chrono::steady_clock::now();
    double owed_ = 1;
};
