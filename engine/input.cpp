#include "engine/input.h"

#include <algorithm>
#include <utility>

void Input::touch(int finger, Point on_screen, bool down) {
    if (finger >= 0 && finger < static_cast<int>(fingers.size()))
        reports_.push_back({finger, on_screen, down});
}

void Input::release_all() {
    held_.reset();
    for (int i = 0; i < static_cast<int>(fingers.size()); ++i)
        reports_.push_back({i, {-1000, -1000}, false});
}

void Input::forget_taps() {
    std::vector<Report> last;
    for (const Report& it : reports_) {
        // The end of a touch stays if the finger is back: that is a new touch.
        std::erase_if(last, [&](const Report& earlier) {
            return earlier.finger == it.finger && (earlier.down || !it.down);
        });
        last.push_back(it);
    }
    reports_ = std::move(last);
    std::erase_if(keys_pressed_, [&](Key it) { return !held(it); });
}

const Finger* Input::touching(const Box& box) const {
    for (const Finger& it : fingers)
        if (it.down && box.contains(it.at)) return &it;
    return nullptr;
}

bool Input::anything_pressed() const {
    return !pressed_.empty() || std::ranges::any_of(fingers, &Finger::pressed);
}

void Input::begin_frame(Point view) {
    for (Finger& it : fingers) it.pressed = it.released = false;
    // A tap shorter than a frame lasts a whole one: its second report waits for the next frame.
    std::vector<Report> later;
    std::array<bool, 5> changed{};
    for (const Report& report : reports_) {
        Finger& finger = fingers[report.finger];
        if (changed[report.finger]) {
            later.push_back(report);
            continue;
        }
        finger.on_screen = report.on_screen;
        if (finger.down == report.down) continue;
        changed[report.finger] = true;
        finger.down = report.down;
        (report.down ? finger.pressed : finger.released) = true;
    }
    reports_ = std::move(later);
    for (Finger& it : fingers) it.at = {view.x + it.on_screen.x, view.y + it.on_screen.y};

    pressed_.clear();
    std::swap(pressed_, keys_pressed_);
}
