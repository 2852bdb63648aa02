#include "game/enemies/tanks/obj_prototypeobject.h"

#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/level/effects/effects.h"
#include "game/sound.h"
#include "sprites/bosses.h"

static const Named<obj_prototypeobject> named;

namespace {

constexpr double seen_from = 96;  // px of it on the screen
constexpr int intro_flashes[] = {0, 5, 9, 13, 17, 20, 23, 29, 32, 37, 42, 50, 60};  // frames
constexpr int intro_thunder[] = {13, 32, 42};
constexpr int puff_aside = 210, puff_above = 160;  // at most, for a tank
constexpr Point watched_at{-64, 0};                // between its core and its final blasts

// Where it bursts.
constexpr Point crane[] = {{-240, -160}, {-176, -256}, {-116, -320}, {-52, -416}};
constexpr double columns[] = {-240, -176, -116, -52, 12, 76, 140, 204};
constexpr double rows[] = {-160, -96, -32, 32, 160, 96};

}  // namespace

obj_prototypeobject::obj_prototypeobject() {
    sprite = &spr_prototypeobject;
    depth = depths::decoration - 1;  // the pipes run in behind it
}

void obj_prototypeobject::lose_a_tank() {
    flashing = true;
    const int dx = world->random.integer(-puff_aside, puff_aside);
    const int dy = world->random.integer(-puff_above, puff_above);
    create<obj_bosspuff>(x + dx, y + dy);
}

bool obj_prototypeobject::is_in_sight() const {
    const Box all = box();
    return world->view().box().overlaps(
        {all.left + seen_from, all.top + seen_from, all.right - seen_from, all.bottom - seen_from});
}

// The arena is wide, so it is introduced only when she comes upon it.
void obj_prototypeobject::step() {
    if (since_intro_ < 0) {
        if (!is_in_sight()) return;
        create<obj_bossnameplate>(x, y).name = "The Big Prototype";
    }
    ++since_intro_;
    if (std::ranges::count(intro_flashes, since_intro_)) flashing = true;
    if (std::ranges::count(intro_thunder, since_intro_)) play_unless_playing(*world, snd_thunder);
}

void obj_prototypeobject::place_view(View& view, bool) {
    view.x = x + watched_at.x - view.size.x / 2;
    view.y = y + watched_at.y - view.size.y / 2;
}

void obj_prototypeobject::before_draw() {
    flash_.update(*this, flashing);
    flashing = false;
}

void obj_prototypeobject::draw() const { flash_.draw(*this); }

void obj_prototypeobject::removed() {
    sink_away(*this);
    for (const Point at : crane) create<obj_bosspuff>(x + at.x, y + at.y);
    int puffs = 0;  // scaled and turned to make one cloud
    for (const double dy : rows)
        for (const double dx : columns) {
            auto& puff = create<obj_bigpuff>(x + dx, y + dy);
            puff.xscale = puff.yscale = 1.8 + 0.5 * (puffs % 3);
            puff.angle = 50 * puffs++;
        }
}
