#include "game/weapons/shots/obj_bowarrow.h"

#include "game/level/scenery/smash.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/weapons.h"

static const ShotTraits arrow = dart_traits(Attack::arrow, spr_bowarrow, bow);

obj_bowarrow::obj_bowarrow() : Dart(arrow) { gravity = sinking; }

void obj_bowarrow::created() {
    Dart::created();
    set_alarm(0, 1);
}

void obj_bowarrow::alarm(int) {
    if (const auto* hero = first<obj_player>()) facing = hero->facing;
    hspeed = flying_speed * facing;
    if (fan != 0) vspeed = fan;
}

void obj_bowarrow::step() {
    fly();
    if (break_tanks(*this)) {
        play_unless_playing(*world, snd_impactsound2);
        remove();
    }
    strike_enemies();
}
