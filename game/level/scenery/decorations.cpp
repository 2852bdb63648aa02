#include "game/level/scenery/decorations.h"

#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/room_files/traits.h"
#include "game/level/scenery/art_sets.h"
#include "game/level/scenery/scenery.h"
#include "game/level/scenery/solids.h"
#include "sprites/set12.h"
#include "sprites/set7.h"
#include "sprites/set8.h"

static const Named<obj_deco1, obj_deco2, obj_deco3, obj_deco4, obj_mallatohnzonedeco> named;

constexpr double falling_speed = 2;

Decoration::Decoration(int which) : which(which) {
    become_scenery(*this, whole_cell, depths::decoration);
}

void Decoration::room_started() {
    const int set = traits_here(*world).decorations[static_cast<std::size_t>(which) - 1];
    sprite = &decoration_picture(set, which);
}

// Decorations that move do so one after the other, as if a breeze were passing.
void Decoration::draw() const {
    if (sprite) draw_sprite(*sprite, frame + x / cell_size, {x, y}, look());
}

void obj_deco1::removed() {
    if (here(*world) == rm_berazone12) create<obj_bigpuff>(x, y);
}

obj_deco2::obj_deco2() : Decoration(2) { scenery = false; }

void obj_deco2::step() {
    if (sprite != &spr_deco8two && sprite != &spr_deco12two) return;
    if (!touching<obj_deco1>(0, 33)) vspeed = touching<Solid>(0, 1) ? 0 : falling_speed;
}

obj_mallatohnzonedeco::obj_mallatohnzonedeco() {
    become_scenery(*this, whole_cell, depths::decoration);
    sprite = &spr_deco7four;
}
