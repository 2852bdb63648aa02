#pragma once
#include "engine/input.h"

#include <utility>

// What is held down in a frame.
struct Buttons {
    int side = 0;
    bool jump = false, shoot = false, sword = false, roll = false;
    bool planned = false;  // the jump is part of a route, which has its own timing errors

    void press(Input& input) const {
        const std::pair<Key, bool> keys[] = {{Key::left, side < 0}, {Key::right, side > 0},
                                             {Key::space, jump},    {Key::z, shoot},
                                             {Key::x, sword},       {Key::shift, roll}};
        for (const auto& [key, down] : keys)
            if (down != input.held(key)) down ? input.press(key) : input.release(key);
    }
};
