#pragma once
#include "game/weapons/hit.h"

// What becomes of an attack that hits a bandit's shield. A swing or a beam may still hit others.
inline HitResult at_shield(const Hit& hit) {
    const bool goes_on = hit.attack == Attack::sword || hit.attack == Attack::laser;
    return goes_on ? HitResult::missed : HitResult::blocked;
}
