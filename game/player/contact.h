#pragma once
#include "game/player/obj_player.h"

// Anything whose touch hurts the hero, by one heart unless its kind says otherwise.
struct HurtsOnTouch : Instance {
    virtual obj_player::Blow touch(const obj_player&) const {
        return {.from = x, .safe_frames = 13};  // 0 hearts: harmless for the moment
    }
};
