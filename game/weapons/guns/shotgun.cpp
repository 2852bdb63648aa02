#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_bullet.h"
#include "sprites/weapons.h"

#include <utility>

namespace {

constexpr double speed = 32, spread = 15;  // degrees to either side
constexpr double muzzle_ahead = 8;

constexpr double slug = 1.5;  // the size of the one that flies level, ahead of the others

struct Shot {
    std::vector<double> below;  // where each pellet starts, below the hero's origin
    double scale = 1;
    const Sprite* sprite = &spr_bullet;
    bool has_slug = false;
};
const Shot shots[] = {
    // by the shotgun's form
    {{13, 19, 19, 19}, 0.8},
    {{13, 19, 19, 19, 19, 19}, 0.8},
    {{19, 19, 19, 19}, 1, &spr_bullet, true},
    {{13, 19, 19, 19}},
    {{13, 19, 19, 19, 13, 19}},
    {{13, 19, 19, 19, 13, 19, 13, 19}},
    {{13, 19, 19, 19}, 1, &spr_enemygrenade},
};

void fire(obj_player& hero) {
    const Shot& shot = shots[form_of(shotgun)];
    bool slug_to_come = shot.has_slug;
    for (const double below : shot.below) {
        auto& pellet = hero.create<obj_bullet>(hero.x + muzzle_ahead * hero.facing, hero.y + below);
        const bool is_slug = std::exchange(slug_to_come, false);
        const double size = is_slug ? slug : shot.scale;
        pellet.launch(is_slug ? 0 : hero.world->random.real(-spread, spread), speed * hero.facing);
        pellet.xscale = size * hero.facing;
        pellet.yscale = size;
        pellet.sprite = shot.sprite;
    }
    play(*hero.world, snd_shotgun);
    show_shot(hero);
}

const FireHandler handler{shotgun, fire};
const HeldGun held{shotgun,
                   {{{10, 20}, {9, 20}, {{{22, 18}}}},
                    {{11, 20}, {9, 20, Point{-10, 20}}, {{{27, 18}}}},
                    {{12, 20}, {10, 20}, {{{27, 18}}}},
                    {{12, 20}, {11, 20}, {{{31, 17}}}},
                    {{12, 20}, {11, 20}, {{{29, 16, Point{-30, 19}}}}},
                    {{12, 20}, {11, 20}, {{{31, 17}}}},
                    {{12, 20}, {11, 20}, {{{32, 16}}}}},
                   &spr_shotgunflare};

}  // namespace
