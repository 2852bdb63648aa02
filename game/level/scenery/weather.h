#pragma once
#include "engine/world.h"

void stop_weather(World&);  // for the rest of this visit
