#include "game/colours.h"
#include "game/level/effects/effects.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/state/limits.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_bomb.h"
#include "game/weapons/shots/obj_bullet.h"
#include "sprites/weapons.h"

namespace {

constexpr double speed = 32, spread = 3;  // degrees to either side
constexpr double muzzle_ahead = 8;
constexpr int max_casings = 5;
// The last form lobs a grenade every ten frames, alongside a half-size bullet.
constexpr Point grenade_from{8, 16}, lob{8, -6};
constexpr double beside_grenade = 0.5;

struct Burst {
    std::vector<int> phases;
    std::vector<double> below;  // where each bullet starts, below the hero's origin
    double scale = 1;
    int tint = white;
};
const Burst bursts[] = {
    // by the rifle's form
    {{0, 5}, {20}},
    {{3, 6, 9}, {20}},
    {{0, 2, 4, 6}, {18}, 1.5},
    {{0, 5}, {20, 18}, 0.6, red},
    {{5, 6, 7, 8, 9}, {20}},
    {{0, 2, 4, 6, 8}, {12, 15}, 0.8, orange},
    {{0, 2, 4, 6, 8}, {16}},
};

void lob_grenade(obj_player& hero) {
    auto& it =
        hero.create<obj_bomb>(hero.x + grenade_from.x * hero.facing, hero.y + grenade_from.y);
    it.sprite = &spr_enemygrenade;
    it.hspeed = lob.x * hero.facing;
    it.vspeed = lob.y;
}

void fire(obj_player& hero) {
    const int phase = hero.fireassault;
    if (phase % 3 == 0 || phase == 5) restart_sound(*hero.world, snd_assaultrifle);
    if (phase == 0 && hero.count<obj_shellcasing>() <= max_casings)
        hero.create<obj_shellcasing>(hero.x + 12 * hero.facing, hero.y + 20);

    const Burst& burst = bursts[form_of(assaultrifle)];
    // In these cases it stays in its firing pose between shots.
    if (state.assaultriflelevel >= max_level || (form_of(assaultrifle) == 0 && hero.facing == left))
        show_shot(hero);
    if (!fires_now(hero, burst.phases)) return;
    const bool grenade = state.assaultriflelevel >= max_level && phase == 0;
    for (const double below : burst.below) {
        auto& bullet = hero.create<obj_bullet>(hero.x + muzzle_ahead * hero.facing, hero.y + below);
        bullet.launch(hero.world->random.real(-spread, spread), speed * hero.facing);
        bullet.xscale = burst.scale * hero.facing;
        bullet.yscale = burst.scale;
        bullet.tint = burst.tint;
        if (grenade) bullet.xscale = bullet.yscale = beside_grenade;
    }
    if (grenade) lob_grenade(hero);
    show_shot(hero);
}

const FireHandler handler{assaultrifle, fire};
const HeldGun held{assaultrifle,
                   {{{1, 20}, {0, 20}, {{{25, 20}}}},
                    {{1, 19}, {0, 19}, {{{27, 19, Point{-27, 18}}}}},
                    {{1, 19}, {0, 19}, {{{28, 19}}}},
                    {{1, 21}, {0, 21}, {{{31, 19}, red}}},
                    {{1, 21}, {0, 19}, {{{31, 19}}}},
                    {{1, 21}, {0, 17}, {{{32, 11}, orange}, {{32, 15}, orange}}},
                    {{1, 21}, {0, 21}, {{{32, 16}}}}},
                   &spr_assaultrifleflare};

}  // namespace
