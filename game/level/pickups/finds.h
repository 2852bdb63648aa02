#pragma once
#include "game/level/pickups/pickups.h"

// What the hero finds once in the game. A card tells of it, and takes with it what else could be
// found in the room.
struct Find : Pickup {
    Find();
    void collect() override;
    void draw() override;
};

// Glitters where something waits to be found.
struct obj_pickupflare : Instance {
    obj_pickupflare();
    void step() override;
};
