#pragma once
#include "engine/world.h"

void spawn_hop_bot(World&, Point);
