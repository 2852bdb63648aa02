// What the endings show besides Veziviv's fall: the names of everyone he passes, and those who wait
// for him below.
#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/enemies/enemy.h"
#include "game/story/ending.h"
#include "sprites/friends.h"
#include "sprites/hero.h"
#include "sprites/villains.h"

namespace {

constexpr double name_below = 8;

struct obj_castlist : Instance {
    obj_castlist() { depth = depths::message; }

    void draw() const override {
        each<Enemy>([this](const Enemy& it) {
            // Jets and the like reach below the box of whoever flies.
            const double bottom = it.placed_by_feet
                                      ? it.box().bottom
                                      : it.y + it.sprite->size.y - it.sprite->origin.y;
            draw_text_below(*this, font2, it.traits.name, {it.x, bottom + name_below});
        });
    }
};

// Those who wait for Veziviv, around the middle of the pond's surface.
struct obj_family : Instance {
    obj_family() { depth = depths::character; }

    void draw() const override {
        stand(spr_bruceidle, -166);
        stand(spr_dollyidle, -142);
        stand(spr_beraidle, -112);
        stand(spr_player, -80);
        stand(spr_dadoza, 112);
        stand(spr_zudav, 152);
        if (first<obj_theend>()) stand(spr_vezivivlanded, 82, 0);  // fished out
    }

    void stand(const Sprite& who, double aside) const { stand(who, aside, who.box.bottom); }
    void stand(const Sprite& who, double aside, double feet) const {
        draw_animated(*this, who, {x + aside, y - feet}, {.xscale = aside < 0 ? 1.0 : -1.0});
    }
};

const Named<obj_castlist, obj_family> named;

}  // namespace
