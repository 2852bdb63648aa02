#pragma once
#include "game/hud/banners.h"

// Tells the player that nobody gets through here yet.
struct obj_closedway : obj_meanwhile {
    obj_closedway();
};
