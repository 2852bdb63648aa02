#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_laserbeam.h"
#include "sprites/weapons.h"

namespace {

struct Shot {
    double behind;              // px behind the hero's origin where the beams start,
    std::vector<double> below;  // and for each beam the px below it
    double thickness = 1;
    bool grow = false;
};
const Shot shots[] = {
    // by the laser's form
    {0, {20}, 0.8},     {4, {15}},     {4, {15}, 1.4},           {4, {18}, 2},
    {4, {14, 20}, 0.5}, {4, {12, 12}}, {4, {14, 20}, 0.4, true},
};

void fire(obj_player& hero) {
    const Shot& shot = shots[form_of(laser)];
    bool second = false;
    for (const double below : shot.below) {
        auto& beam = hero.create<obj_laserbeam>(hero.x - shot.behind * hero.facing, hero.y + below);
        beam.second = std::exchange(second, true);
        beam.grow = shot.grow;
        if (!beam.big) beam.yscale = shot.thickness;
    }
    restart_sound(*hero.world, snd_laser);
    show_shot(hero);
}

const FireHandler handler{laser, fire};
const HeldGun held{laser,
                   {{{9, 19}, {7, 19}, {{{16, 19}}}},
                    {{10, 19}, {8, 19}, {{{19, 18}}}},
                    {{7, 19}, {6, 19}, {{{23, 19}}}},
                    {{7, 19}, {6, 19}, {{{27, 19}}}},
                    {{7, 19}, {6, 19}, {{{27, 19}}, {{27, 13}}}},
                    {{7, 19}, {6, 19}, {{{28, 19}}, {{28, 13}}}},
                    {{7, 19}, {6, 19}, {{{27, 19}}, {{27, 10}}}}},
                   &spr_laserflare};

}  // namespace
