#pragma once
#include "engine/world.h"

#include <cstdint>

// A hash of everything shown and played: equal if no player could tell the difference.
class Fingerprint {
public:
    void add_frame(const World&);
    std::uint64_t value() const { return value_; }

private:
    void add(std::uint64_t);
    void add(double number);
    void add(std::string_view text);

    std::uint64_t value_ = 0;
};
