#pragma once
#include "game/enemies/foe.h"
#include "game/level/rooms/rooms.h"

// A kind of enemy that is met for the first time, as obj_enemyintro tells of it.
struct Meeting {
    Foe foe;
    RoomNumber room;
    double& met;
    const char* name;
    Point at, right_line, left_line;
};
const Meeting* meeting_in(RoomNumber);  // null in most rooms
const Meeting* meeting_with(Foe);       // null for bosses and what they send
