#include "game/enemies/shots/obj_enemybullet.h"

#include "game/level/effects/effects.h"
#include "game/sound.h"
#include "sprites/enemies.h"

const EnemyShotTraits bullet{.sprite = spr_enemybullet};
const ParryDamage parry_damage{10, {{{Foe::small_blob}, 1}}};

obj_enemybullet::obj_enemybullet() : RedirectedShot(bullet, parry_damage) {}

void obj_enemybullet::step() {
    angle = direction();
    end_at_walls();
    check_parry();
    hurt_hero();
    hurt_enemies();
    end_outside_room(0);
}

void obj_enemybullet::show_strike(const Enemy&) {
    create<obj_smallpuff>(x, y);
    play_unless_playing(*world, snd_impactsound2);
}
