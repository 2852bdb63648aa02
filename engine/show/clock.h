#pragma once
#include <algorithm>
#include <chrono>

// Works out how many frames are due.
class Clock {
public:
    int frames_due() {
        const auto now = std::chrono::steady_clock::now();
        owed_ += 60 * std::chrono::duration<double>(now - last_).count();
        last_ = now;
        // Refreshes are never quite evenly spaced. This still runs one frame for each refresh of a
        // 60 Hz screen.
        const int frames = owed_ < .2 ? 0 : owed_ < 1.8 ? 1 : static_cast<int>(owed_ + .2);
        constexpr int max_frames = 4;  // a slow machine skips what it cannot catch up on
        owed_ = frames > max_frames ? 0 : owed_ - frames;
        return std::min(frames, max_frames);
    }

private:
    std::chrono::steady_clock::time_point last_ = std::chrono::steady_clock::now();
    double owed_ = 1;
};
