#pragma once
#include "tools/player/fighting/dangers.h"

// Whether a swing that she begins now would hit it, while she makes these moves.
bool swing_hits(const obj_player&, std::span<const Move>, const Dangers::Danger&);
