#pragma once
#include <string>

// Large pictures along the player's way that show what a room is. They are everything in
// assets/sprites/landmarks, and room files refer to them by name.

// A landmark's number among all sprites, -1 if there is none by that name.
int landmark_number(const std::string& name);
