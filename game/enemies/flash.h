#pragma once
#include "engine/world.h"

// Whoever is hit turns white for a frame. Large figures do so three times a second at most, and
// only pale in between: more would hurt the eyes.
class Flash {
public:
    void draw(const Instance& who);

private:
    static constexpr int apart = 20;  // frames
    int last_ = -apart;
};
