#include "game/level/scenery/drifting.h"

#include "game/depths.h"
#include "sprites/level.h"

namespace {

struct Drift {
    int colour;
    double size, alpha;          // of the nearest
    double falls, blown, sways;  // px a frame, and px to both sides
};
constexpr Drift snow{white, 1.5, 1, 0.6, -0.25, 9};
constexpr Drift seeds{0xE8FFFF, 1.1, 0.8, 0.12, 0.3, 14};
constexpr Drift embers{0x78C0FF, 1, 0.9, -0.35, 0.12, 8};
constexpr Drift bubbles{0xF0F4B8, 1.5, 0.6, -0.4, 0, 5};
constexpr Drift dust{0xE8FCFF, 1.1, 0.9, 0.08, 0.1, 10};

const Drift* drift_of(int set) {
    switch (set) {
    case 4: return &snow;
    case 5:
    case 9: return &seeds;
    case 6: return &embers;
    case 7:
    case 12: return &bubbles;
    case 8:
    case 10: return &dust;
    default: return nullptr;  // these zones have weather
    }
}

constexpr int count = 44, sway = 200;       // frames
constexpr double edge = 8;                  // px outside the screen, where they come in
constexpr double parallax = 0.35;           // of the nearest
constexpr Point spacing{0.75488, 0.56984};  // spreads any number of them evenly

double wrapped(double at, double length) { return at - std::floor(at / length) * length; }

}  // namespace

void draw_drifting(const Instance& by, int set) {
    const Drift* it = drift_of(set);
    if (!it) return;
    Box seen = by.world->screen_box();
    seen = {seen.left - edge, seen.top - edge, seen.right + edge, seen.bottom + edge};
    const double wide = seen.right - seen.left, high = seen.bottom - seen.top;
    const int now = by.world->now;
    by.draw_at_depth(depths::backdrop - 1, [&] {
        for (int i = 0; i < count; ++i) {
            const double near = 0.4 + 0.6 * i / count;
            const double x = i * spacing.x * wide + it->blown * near * now +
                             it->sways * std::sin(now * 360 * degree / sway + i) -
                             seen.left * parallax * near;
            const double y =
                i * spacing.y * high + it->falls * near * now - seen.top * parallax * near;
            by.draw_sprite(spr_speck, 0,
                           {seen.left + wrapped(x, wide), seen.top + wrapped(y, high)},
                           {.xscale = it->size * near,
                            .yscale = it->size * near,
                            .alpha = it->alpha * near,
                            .tint = it->colour});
        }
    });
}
