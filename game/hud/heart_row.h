#pragma once
#include "engine/instance.h"
#include "sprites/hud.h"

constexpr int heart_slots = 11;

// With more hearts than slots, the first ones turn to metal and count as two.
inline void draw_heart_row(const Instance& who, int hearts, Point first, double step,
                           const Look& look = {}) {
    for (int slot = 0; slot < std::min(hearts, heart_slots); ++slot)
        who.draw_sprite(slot < hearts - heart_slots ? spr_metalhealth : spr_health, 1,
                        {first.x + slot * step, first.y}, look);
}
