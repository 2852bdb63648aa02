#pragma once
#include "engine/world.h"

void put_zudav(World&, Point);
