#pragma once
#include "engine/world.h"

#include <string>
#include <vector>

// What breaks up a back wall: roots, a lamp, a banner. It is one cell wide and two high, and its
// rim reaches a little further.
struct obj_wallornament : Instance {
    obj_wallornament();
    void created() override;
};

// A window or a hole. The tiles behind it leave their wall out, so that the backdrop shows.
struct obj_wallopening : obj_wallornament {
    void created() override;
};

struct OrnamentPlace {
    int column, row;  // of its upper cell
    bool open;
};
// Spreads them over a room's back walls. The plan is the room's map, in which a `:` stands for
// every cell that has a back wall but no ground, plank or liquid.
std::vector<OrnamentPlace> place_ornaments(const std::vector<std::string>& plan);
