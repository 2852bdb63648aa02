#pragma once
#include "engine/world.h"

// obj_bg puts what is far from the hero to sleep. These are the distances in px for
// `sleeps_beyond`.
namespace sleeping_distance {
constexpr double coins = 400;  // and gems
constexpr double enemies = 450;
constexpr double fixtures = 480;  // doors, chests, spikes, back walls, the inside of the ground
}  // namespace sleeping_distance

// While one of these is under way, nothing in the room falls asleep, however far from the hero.
struct KeepsRoomAwake : Instance {};
