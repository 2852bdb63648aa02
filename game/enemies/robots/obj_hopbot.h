#pragma once
#include "engine/world.h"

void put_hop_bot(World&, Point);
