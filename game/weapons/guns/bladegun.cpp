#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_blade.h"

namespace {

struct Blade {
    Grip::Place from;
    double vspeed = 0;
    struct Heading {
        double facing_right, facing_left;
    };
    std::optional<Heading> heading{};  // without one it flies ahead
    bool splinter = false;
};
struct Shot {
    std::vector<Blade> blades;
    double scale = 1;
};

Blade ray(double heading, bool splinter) { return {{24, 15}, 0, {{heading, heading}}, splinter}; }

const std::vector<Blade> fan{{{3, 15}, 2}, {{24, 20}, 0, {{45, 135}}}, {{24, 25}, 0, {{337, 202}}}};
const Shot shots[] = {
    // by the gun's form
    {{{{3, 20}, 2}}},
    {{{{3, 20}, 2}}},
    {{{{3, 15, Point{-3, 22}}, -1}, {{3, 22, Point{-3, 15}}, 2}}, 0.6},
    {{{{3, 20}, 2}, {{3, 20}, 1}, {{3, 20}, -1}}, 0.6},
    {fan, 0.8},
    {fan},
    {{ray(0, false), ray(90, false), ray(180, false), ray(270, false), ray(45, true),
      ray(135, true), ray(225, true), ray(315, true)}},
};

void fire(obj_player& hero) {
    const Shot& shot = shots[form_of(bladegun)];
    for (const Blade& it : shot.blades) {
        const Point at = it.from.at(hero);
        auto& blade = hero.create<obj_blade>(at.x, at.y);
        if (it.heading)
            blade.set_direction(hero.facing == right ? it.heading->facing_right
                                                     : it.heading->facing_left);
        else
            blade.vspeed = it.vspeed;
        if (it.splinter) blade.make_splinter();
        if (!blade.big) blade.xscale = blade.yscale = shot.scale;
    }
    play(*hero.world, snd_blade);
    show_shot(hero);
}

const FireHandler handler{bladegun, fire};
const HeldGun held{bladegun, std::vector<Grip>(7, {{18, 19}, {16, 19}})};

}  // namespace
