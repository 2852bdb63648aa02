#include "game/story/obj_flyinveziviv.h"

#include "game/enemies/shots/obj_bomberbomb.h"
#include "game/level/room_files/traits.h"
#include "game/side.h"
#include "sprites/villains.h"

static const Named<obj_flyinveziviv> named;

constexpr double bomb_speeds[] = {-2, -3, -4};
constexpr int gloats_for = 20;  // frames
constexpr double flying_speed = 8;

obj_flyinveziviv::obj_flyinveziviv() : Talker(spr_vezivivhovershipfly) { placed_by_feet = false; }

void obj_flyinveziviv::created() {
    Talker::created();
    show(spr_vezivivhovershipfly);
    if (has_spoken()) remove();
}

void obj_flyinveziviv::show(const Sprite& as_veziviv) {
    sprite = traits_here(*world).zone == expansion_zone ? &spr_zorudisolo : &as_veziviv;
}

void obj_flyinveziviv::step() {
    stop_hero();
    if (hspeed > 0 && x - sprite->origin.x > world->screen_box().right) remove();
}

void obj_flyinveziviv::scene_ended() {
    set_alarm(bomb, 1);
    if (afterwards) afterwards();
}

void obj_flyinveziviv::alarm(int which) {
    switch (which) {
    case bomb:
        show(spr_vezivivattack);
        if (here(*world) != rm_expansionboss2)
            for (const double speed : bomb_speeds) create<obj_bomberbomb>(x, y).hspeed = speed;
        set_alarm(fly_off, gloats_for);
        break;
    case fly_off:
        show(spr_vezivivhovershipfly);
        xscale = right;
        hspeed = flying_speed;
        break;
    default: Talker::alarm(which);
    }
}
