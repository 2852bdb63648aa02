#include "game/level/scenery/liquids.h"

#include "game/depths.h"
#include "game/level/room_files/traits.h"
#include "game/level/scenery/scenery.h"
#include "game/state/state.h"
#include "sprites/level.h"

static const Named<obj_watersurface, obj_waterfill> named;

constexpr double shine = 0.16;  // an alpha; the glow of three cells adds up
constexpr int darkest = 4;      // cells down

static constexpr Sprite waves{"waves", "", 1, {32, 32}, {}, {0, 8, 32, 32}};

bool is_drained(const World& world) {
    return here(world) == rm_expansionboss1 && state.expansionboss1dead == 1;
}

obj_watersurface::obj_watersurface() { become_scenery(*this, waves, depths::liquid); }

void obj_watersurface::created() {
    sprite = traits_here(*world).lava ? &spr_lava : &spr_watersurface;
    if (is_drained(*world)) remove();
}

// Lava shines on whatever lies beside it.
void obj_watersurface::draw() const {
    draw_self();
    if (sprite != &spr_lava) return;
    const double flicker = 1 + 0.15 * std::sin(world->now / 23.0 + x / 70);
    draw_sprite(spr_lavaglow, 0, {x + cell_size / 2, y},
                {.alpha = alpha * shine * flicker, .additive = true});
}

obj_waterfill::obj_waterfill() { become_scenery(*this, whole_cell, depths::liquid); }

void obj_waterfill::created() {
    show_variant(*this, traits_here(*world).lava_below ? spr_lavafill : spr_waterfill);
    if (is_drained(*world)) remove();
}

// All of a row is as deep as its deepest cell, as ground may hang over the others. The cells start
// row by row from the top, each row from the left.
void obj_waterfill::room_started() {
    if (const auto* left = touching<obj_waterfill>(-cell_size, 0)) {
        deep_ = left->deep_;
        return;
    }
    for (double aside = 0; aside == 0 || touching<obj_waterfill>(aside, 0); aside += cell_size)
        if (const auto* above = touching<obj_waterfill>(aside, -cell_size))
            deep_ = std::max(deep_, above->deep_ + 1);
}

// Lava glows less the deeper it is, in bands.
void obj_waterfill::draw() const {
    if (sprite != &spr_lavafill) return draw_self();
    constexpr int bands = 4;
    const double high = cell_size / bands;
    for (int band = 0; band < bands; ++band) {
        const double dim = std::min(1.0, (deep_ + band / double(bands)) / darkest);
        const int blue = 255 - static_cast<int>(90 * dim),
                  green = 255 - static_cast<int>(150 * dim), red = 255 - static_cast<int>(85 * dim);
        Look dimmed = look();
        dimmed.tint = blue << 16 | green << 8 | red;
        draw_seamless(*this, spr_lavafill, {0, band * high, cell_size, (band + 1) * high}, dimmed);
    }
}

namespace {

// One piece of a fall; the topmost foams over the edge.
struct obj_waterfall : Instance {
    obj_waterfall() { become_scenery(*this, whole_cell, depths::waterfall); }

    void created() override {
        sprite = touching<obj_waterfall>(0, -1) ? &spr_waterfallstack : &spr_waterfallstart;
    }
};

const Named<obj_waterfall> waterfall;

}  // namespace
