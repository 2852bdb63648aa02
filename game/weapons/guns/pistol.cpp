#include "game/colours.h"
#include "game/level/effects/effects.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_bullet.h"
#include "sprites/weapons.h"

namespace {

constexpr double speed = 25;

struct Shot {
    double below;  // where it starts, below the hero's origin
    double scale = 1;
    int tint = white;
    double vspeed = 0;
    const Sprite* sprite = &spr_bullet;
};
const std::vector<Shot> shots[] = {
    // by the pistol's form
    {{20.5}},
    {{19, 1.4, orange}},
    {{18, 0.6}, {21, 0.6}},
    {{17, 1, orange}, {21, 1, orange}},
    {{19, 1.8, red}, {19, 0.6, white, 2}, {19, 0.6, white, -2}},
    {{17, 1, orange, 4}, {19, 1, orange}, {23, 1, orange, -4}, {21, 1, orange}},
    {{19, 0.6, white, 0, &spr_rocket}, {19, 1, orange, 4}, {23, 1, orange, -4}},
};

void fire(obj_player& hero) {
    hero.create<obj_shellcasing>(hero.x + 12 * hero.facing, hero.y + 20);
    for (const Shot& it : shots[form_of(pistol)]) {
        auto& bullet = hero.create<obj_bullet>(hero.x, hero.y + it.below);
        bullet.hspeed = speed * hero.facing;
        bullet.vspeed = it.vspeed;
        bullet.xscale = bullet.yscale = it.scale;
        bullet.tint = it.tint;
        bullet.sprite = it.sprite;
    }
    play(*hero.world, snd_fire);
    show_shot(hero);
}

const FireHandler handler{pistol, fire};
const HeldGun held{pistol,
                   {{{17, 20}, {15, 20}, {{{17, 20}}}},
                    {{15, 17}, {14, 17}, {{{19, 18}}}},
                    {{16, 19}, {14, 19}, {{{18, 19}}}},
                    {{16, 19}, {14, 19}, {{{23, 19}}}},
                    {{16, 19}, {14, 19}, {{{19, 18}}}},
                    {{16, 19}, {14, 19}, {{{20, 18}}}},
                    {{16, 19}, {14, 19}, {{{24, 18, Point{-29, 18}}}}}},
                   &spr_pistolflare};

}  // namespace
