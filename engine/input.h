#pragma once
#include "engine/geometry.h"

#include <array>
#include <bitset>
#include <vector>

enum class Key {
    left,
    right,
    up,
    down,
    space,
    shift,
    enter,
    escape,
    z,
    x,
    c,
    cheat,  // this one and the next two are only for developers
    rebuild,
    boxes,
    count
};
inline bool developer = DEVELOPER;  // whether these keys do anything

// A finger on the screen, or the mouse.
struct Finger {
    Point at;                                // in the room, through the view as last drawn
    Point on_screen;                         // from the view's top left corner
    bool down = false;                       // it touches the screen
    bool pressed = false, released = false;  // the touch began, or ended, in this frame
};

// What the player does. The platform layer reports it as it happens; a frame sees what was reported
// before it began.
class Input {
public:
    std::array<Finger, 5> fingers;

    void press(Key key) { keys_pressed_.push_back(key), held_.set(static_cast<int>(key)); }
    void release(Key key) { held_.reset(static_cast<int>(key)); }
    bool held(Key key) const { return held_.test(static_cast<int>(key)); }

    void touch(int finger, Point on_screen, bool down);
    void release_all();  // keys and fingers, as when the player switches to another window
    void forget_taps();  // since the last frame; what is held down still counts

    // The first finger that touches the box.
    const Finger* touching(const Box&) const;

    void begin_frame(Point view);
    const std::vector<Key>& pressed() const { return pressed_; }
    bool anything_pressed() const;  // a key or a finger

private:
    struct Report {
        int finger;
        Point on_screen;
        bool down;
    };
    std::vector<Report> reports_;
    std::vector<Key> keys_pressed_, pressed_;
    std::bitset<static_cast<int>(Key::count)> held_;
};
