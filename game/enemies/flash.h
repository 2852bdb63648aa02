#pragma once
#include "engine/world.h"

// Anything that is hit flashes white for a frame. More than three large flashes a second can
// trigger seizures: in between, large figures only turn a little paler, and huge ones don't change
// at all.
class Flash {
public:
    void update(const Instance& who, bool hit);
    void draw(const Instance& who) const;
    bool is_full() const { return light_ == Light::full; }

private:
    enum class Light { none, pale, full } light_ = Light::none;
};
