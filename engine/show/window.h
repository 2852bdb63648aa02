#pragma once
#include "engine/world.h"

#include <functional>
#include <string>

// Runs a world in a window until the player closes it: 60 frames a second, with its sounds, and
// with fingers, mouse and keys as its input. `on_leave` is called whenever the player leaves and
// may not come back.
int run(World&, const char* title, const char* icon, const std::function<void()>& on_leave);

// The folder in which this system keeps a program's saves.
std::string save_folder(const char* program);
