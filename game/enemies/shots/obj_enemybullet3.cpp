#include "game/enemies/shots/obj_enemybullet3.h"

#include "game/enemies/enemy.h"
#include "sprites/enemies.h"

constexpr double flying_speed = 10;
constexpr int life = 40;  // frames

const EnemyShotTraits bullet{.sprite = spr_enemybullet3};
const ParryDamage parry_damage{1};

obj_enemybullet3::obj_enemybullet3() : RedirectedShot(bullet, parry_damage) {}

// The way the oldest shield bandit is going; without one, towards the hero.
void obj_enemybullet3::created() {
    const Enemy* bandit = nullptr;
    each<Enemy>([&](const Enemy& it) {
        if (it.is(Foe::shield_bandit) && (!bandit || it.id < bandit->id)) bandit = &it;
    });
    const auto* hero = first<obj_player>();
    hspeed = flying_speed * (bandit ? bandit->facing : hero && hero->x < x ? left : right);
    set_alarm(end, life);
}

void obj_enemybullet3::step() {
    angle = direction();
    end_at_walls();
    if (obj_player* hero = hero_in_reach(); hero && !hero->dodges() && !hero->is_safe())
        strike(*hero);
    check_parry();
    hurt_enemies();
}
