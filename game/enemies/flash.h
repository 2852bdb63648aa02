#pragma once
#include "engine/world.h"

// Whoever is hit turns white for a frame. Large figures do so at most three times a second, and
// only turn pale in between, unless they fill the picture: more would hurt the eyes.
class Flash {
public:
    void update(const Instance& who, bool hit);
    void draw(const Instance& who) const;
    bool shows() const { return light_ != Light::none; }

private:
    enum class Light { none, pale, full } light_ = Light::none;
    static constexpr int cooldown = 20;  // frames
    int last_ = -cooldown;
};
