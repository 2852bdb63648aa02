#include "game/enemies/shots/obj_bomberbomb.h"

#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

constexpr double fall_gravity = 0.5;
constexpr double slime_size = 3;
constexpr int explosion_frames = 12;

const EnemyShotTraits falling_bomb{
    .sprite = spr_bomberbomb, .reach = 0, .blow = {.safe_frames = 8}};

obj_bomberbomb::obj_bomberbomb() : EnemyShot(falling_bomb) { gravity = fall_gravity; }

void obj_bomberbomb::burst_from_slime() {
    camefromslime_ = true;
    xscale = yscale = slime_size;
    alpha = 0;  // until it bursts, or a giant bomb would flash up
    set_alarm(explode, 1);
}

void obj_bomberbomb::step() {
    if (!hitwater_ && touching<obj_watersurface>(0, vspeed)) set_off(hitwater_);
    if (obj_player* hero = hero_in_reach(); hero && !hitplayer_ && !hero->is_safe()) strike(*hero);
    if (!hitwall_ && touching<Solid>(0, vspeed)) {
        vspeed = gravity = 0;
        set_off(hitwall_);
    }
    end_outside_room();
}

void obj_bomberbomb::after_hit() {
    hspeed = vspeed = 0;
    set_off(hitplayer_);
}

void obj_bomberbomb::set_off(bool& cause) {
    cause = true;
    set_alarm(explode, 1);
}

void obj_bomberbomb::alarm(int which) {
    if (which == end) return remove();
    hspeed = vspeed = frame = 0;
    alpha = 1;
    sprite = camefromslime_ ? &spr_explosionfirehulk : &spr_bigpuff;
    set_alarm(end, explosion_frames);
    play_unless_playing(*world, snd_explode2);
}
