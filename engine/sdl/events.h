#pragma once
#include "engine/show/controls.h"

#include <SDL.h>

// Passes what SDL reports of fingers, mouse and keyboard on to the controls.
void handle_event(Controls&, const SDL_Event&, Point window);
