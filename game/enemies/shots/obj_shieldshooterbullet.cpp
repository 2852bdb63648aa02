#include "game/enemies/shots/obj_shieldshooterbullet.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "sprites/enemies.h"

constexpr double payback = 50;

const EnemyShotTraits bullet{.sprite = spr_shieldshooterbullet, .parry_reach = 3};

obj_shieldshooterbullet::obj_shieldshooterbullet() : ReturnedShot(bullet, Foe::shield_shooter) {}

void obj_shieldshooterbullet::step() {
    end_at_walls();
    angle = direction();
    be_parried();
    hurt_hero();
    if (strike_home(payback)) set_alarm(end, 1);
    end_outside_room(0);
}

void obj_shieldshooterbullet::parried() {
    if (const Enemy* shooter = home()) fly_at(*shooter, traits.parried_speed);
}

void obj_shieldshooterbullet::alarm(int) {
    create<obj_smallpuff>(x, y);
    remove();
}
