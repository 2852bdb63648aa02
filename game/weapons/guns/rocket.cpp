#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_rocket.h"
#include "sprites/weapons.h"

namespace {

struct Salvo {
    std::vector<Grip::Place> from;  // where each rocket starts
    double scale;
};
const Salvo salvos[] = {
    // by the launcher's form
    {{{30, 15}}, 0.8},
    {{{30, 15}}, 1},
    {{{40, 15, Point{-40, 14}}}, 0.8},
    {{{40, 15}}, 0.8},
    {{{40, 15, Point{-40, 14}}, {40, 10}}, 0.8},
    {{{40, 20}, {40, 15}, {40, 10}}, 0.5},
    {{{40, 20}, {40, 15}, {40, 10}}, 1},
};

void fire(obj_player& hero) {
    const Salvo& salvo = salvos[form_of(rocket)];
    for (const Grip::Place& from : salvo.from) {
        const Point at = from.at(hero);
        auto& it = hero.create<obj_rocket>(at.x, at.y);
        if (!it.big) it.xscale = it.yscale = salvo.scale;
    }
    play(*hero.world, snd_bombgun);
    show_shot(hero);
}

const FireHandler handler{rocket, fire};
const HeldGun held{rocket,
                   {{{-1, 24}, {0, 24}, {{{28, 14}}}},
                    {{2, 24, Point{-3, 24}}, {1, 24}, {{{32, 14}}}},
                    {{2, 24, Point{-3, 24}}, {1, 24}, {{{33, 14, Point{-34, 14}}}}},
                    {{2, 26, Point{-5, 26}}, {3, 26}, {{{35, 15}}}},
                    {{5, 26}, {3, 26}, {{{35, 15}}}},
                    {{5, 28}, {3, 28}, {{{35, 15}}}},
                    {{5, 28}, {3, 28}, {{{35, 15, Point{-36, 15}}}}}},
                   &spr_rocketflare};

}  // namespace
