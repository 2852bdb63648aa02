#pragma once
#include <algorithm>
#include <chrono>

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
