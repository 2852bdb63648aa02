#pragma once
#include "engine/geometry.h"
#include "game/enemies/foe.h"

#include <string_view>

// A kind of enemy that is met for the first time, as obj_enemyintro tells of it.
struct Meeting {
    Foe foe;
    double& met;
    const char* name;
};
const Meeting* meeting_named(std::string_view);
const Meeting* meeting_with(Foe);  // null for bosses and what they send

// Where a room shows that name, and where the lines over and under it come from.
struct NameCard {
    const Meeting* meeting;
    Point at, right_line, left_line;
};
