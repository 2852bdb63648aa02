#pragma once
#include "engine/world.h"

// While one of these is under way, nothing in the room falls asleep for being far from the hero.
struct KeepsRoomAwake : Instance {};
