#pragma once
#include "engine/geometry.h"

constexpr double straight_up = 90, straight_down = 270;  // degrees

// In degrees, from 0 to 360.
inline double direction_from(Point from, Point to) {
    const double heading = std::atan2(from.y - to.y, to.x - from.x) / degree;
    return heading < 0 ? heading + 360 : heading;
}

// Turns a heading towards the wanted one, the shorter way round, by `limit` degrees at most.
inline double turned_towards(double heading, double wanted, double limit) {
    return heading + std::clamp(std::remainder(wanted - heading, 360), -limit, limit);
}
