#include "game/weapons/shots/obj_fireballplayer.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/popups.h"
#include "game/weapons/shots/obj_stickied.h"
#include "sprites/weapons.h"

constexpr double flying_speed = 10;
constexpr const Sprite* by_form[] = {&spr_webprojectile, &spr_webprojectile2, &spr_webprojectile3,
                                     &spr_webprojectile4};

static const ShotTraits web = dart_traits(Attack::web, spr_webprojectile, fireball);

obj_fireballplayer::obj_fireballplayer() : Dart(web) {}

void obj_fireballplayer::created() {
    Dart::created();
    sprite = by_form[form_of(fireball)];
    hspeed = flying_speed * facing;
}

void obj_fireballplayer::step() {
    fly();
    strike_enemies();
}

void obj_fireballplayer::after_hit(const Enemy& enemy) {
    // The web shooters' first form does no damage: this shows the player a 0.
    if (state.fireballdamage == 0) create<obj_damage>(x, y).damage = 0;
    if (!enemy.is(Foe::shield_shooter)) create<obj_stickied>(x, y);
}
