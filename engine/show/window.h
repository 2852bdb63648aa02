#pragma once
#include "engine/world.h"

#include <string>

// Runs a world in a window until the player closes it: 60 frames a second, with its sounds, and
// with fingers, mouse and keys as its input.
int play(World&, const char* title, const char* icon);

// Where this system keeps what a program saves.
std::string save_folder(const char* program);
