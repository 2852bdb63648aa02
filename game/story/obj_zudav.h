#pragma once
#include "engine/world.h"

void spawn_zudav(World&, Point);
