#pragma once
#include <string>

// Large pictures that tell what a room is, on the road where the player passes. They are all that
// stands in assets/sprites/landmarks, and a room file calls them by their names.

// A landmark's number among all sprites, -1 if there is none of that name.
int landmark_number(const std::string& name);
