#pragma once
#include "engine/show/controls.h"

#include <SDL.h>

// Passes SDL's touch, mouse and keyboard events on to the controls.
void handle_event(Controls&, const SDL_Event&, Point window);
