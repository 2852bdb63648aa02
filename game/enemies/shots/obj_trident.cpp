#include "game/enemies/shots/obj_trident.h"

#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/weapons/shots/hero_shot.h"
#include "sprites/enemies.h"

constexpr double flying_speed = 6;
constexpr Attack broken[] = {Attack::bullet, Attack::sniper_bullet, Attack::flame,
                             Attack::blade,  Attack::bomb,          Attack::mine,
                             Attack::laser,  Attack::boomerang,     Attack::rocket};

const EnemyShotTraits trident{.sprite = spr_trident, .parry_reach = 3};
const ParryDamage parry_damage{10};

obj_trident::obj_trident() : RedirectedShot(trident, parry_damage) {}

void obj_trident::created() {
    play_unless_playing(*world, snd_enemythrow);
    fly_at_hero(flying_speed);
}

void obj_trident::step() {
    break_shots();
    if (touching<Solid>(hspeed, vspeed)) shatter();
    angle = direction();
    check_parry();
    if (obj_player* hero = hero_in_reach(); hero && !is_parried && !hero->dodges()) strike(*hero);
    hurt_enemies();
    end_outside_room(0);
}

// The oldest of each kind that it is about to hit.
void obj_trident::break_shots() {
    for (const Attack kind : broken) {
        HeroShot* oldest = nullptr;
        each_touching<HeroShot>(hspeed, vspeed, [&](HeroShot& it) {
            if (it.traits.attack == kind && (!oldest || it.id < oldest->id)) oldest = &it;
        });
        if (oldest) oldest->remove();
    }
}

void obj_trident::shatter() {
    create<obj_smallpuff>(x, y);
    remove();
}
