#include "game/level/scenery/liquids.h"

#include "game/depths.h"
#include "game/level/room_files/traits.h"
#include "game/level/scenery/scenery.h"
#include "game/state/state.h"
#include "sprites/level.h"

static const Named<obj_watersurface> surface{"obj_watersurface"};
static const Named<obj_waterfill> fill{"obj_waterfill"};

static constexpr Sprite waves{"waves", "", 1, {32, 32}, {}, {0, 8, 32, 32}};

bool is_drained(const World& world) {
    return here(world) == rm_expansionboss1 && state.expansionboss1dead == 1;
}

obj_watersurface::obj_watersurface() { become_scenery(*this, waves, depths::liquid); }

void obj_watersurface::created() {
    sprite = traits_here(*world).lava ? &spr_lava : &spr_watersurface;
    if (is_drained(*world)) remove();
}

obj_waterfill::obj_waterfill() { become_scenery(*this, whole_cell, depths::liquid); }

void obj_waterfill::created() {
    show_take(*this, traits_here(*world).lava_below ? spr_lavafill : spr_waterfill);
    if (is_drained(*world)) remove();
}

namespace {

// One piece of a fall; the topmost foams over the edge.
struct obj_waterfall : Instance {
    obj_waterfall() { become_scenery(*this, whole_cell, depths::waterfall); }

    void created() override {
        sprite = touching<obj_waterfall>(0, -1) ? &spr_waterfallstack : &spr_waterfallstart;
    }
};

const Named<obj_waterfall> waterfall{"obj_waterfall"};

}  // namespace
