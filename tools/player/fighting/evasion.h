#pragma once
#include "tools/player/fighting/dangers.h"

// The run or jump on which she is hit latest, if at all, and which ends nearest to the aim. None if
// she would be hit as soon as on her own way.
std::optional<Moves> evasion(const obj_player&, const Terrain&, const Dangers&, int hit_in,
                             Point aim);
