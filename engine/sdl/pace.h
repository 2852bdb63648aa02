#pragma once
#include "engine/geometry.h"

#include <algorithm>
#include <chrono>

// The view that fits the screen's shape. In between, the nearer one shows black bars.
inline int view_for(Point screen) {
    const double shape = screen.x / screen.y;
    if (shape < (4 / 3. + 3 / 2.) / 2) return 3;
    if (shape < (3 / 2. + 16 / 9.) / 2) return 1;
    return shape < 1.9 ? 0 : 6;
}

// Tells how many frames are due.
class Clock {
public:
    int due() {
        const auto now = std::chrono::steady_clock::now();
        owed_ += 60 * std::chrono::duration<double>(now - last_).count();
        last_ = now;
        // One at a time wherever that will do: a screen that shows nearly 60 pictures a second gets
        // a new one each time, although they never come at quite the same distance.
        const int frames = owed_ < .2 ? 0 : owed_ < 1.8 ? 1 : static_cast<int>(owed_);
        constexpr int most = 4;  // what a slow machine cannot catch up with, it leaves out
        owed_ = frames > most ? 0 : owed_ - frames;
        return std::min(frames, most);
    }

private:
    std::chrono::steady_clock::time_point last_ = std::chrono::steady_clock::now();
    double owed_ = 1;
};
