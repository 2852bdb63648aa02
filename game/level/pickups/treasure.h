#pragma once
#include "engine/world.h"

// A closed chest. It does not fall, so it is given the place on the floor where it stands.
void spawn_chest(World&, Point feet);
