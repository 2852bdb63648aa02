#pragma once
#include "engine/show/controls.h"

#include <SDL.h>

// Tells the controls what SDL says of fingers, mouse and keyboard.
void tell(Controls&, const SDL_Event&, Point window);
