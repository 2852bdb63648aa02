#pragma once
#include "game/enemies/hit_points.h"

extern const HpByRoom skeleton_hp_by_room;  // the fire hulk's, too
