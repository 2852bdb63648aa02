#include "game/enemies/bosses/shots/obj_finalbosslaser.h"

#include "game/level/effects/popups.h"
#include "game/sound.h"
#include "game/weapons/obj_sword.h"
#include "sprites/bosses.h"

constexpr double flying_speed = 10, size = 2;
constexpr int flies_on_for = 3;       // frames after it hits
constexpr double impact_picture = 3;  // those before it show its flight

const EnemyShotTraits bolt{.sprite = spr_finalbosslaser, .reach = 1};

obj_finalbosslaser::obj_finalbosslaser() : EnemyShot(bolt) { xscale = yscale = size; }

void obj_finalbosslaser::fly(double direction) {
    launch(direction, flying_speed);
    angle = direction;
}

void obj_finalbosslaser::step() {
    if (!hit) frame = std::fmod(frame, impact_picture);
    if (obj_player* hero = hit ? nullptr : hero_in_reach()) burn(*hero);
    if (gap<obj_sword>() <= traits.parry_reach) {
        create<obj_parry>(x, y);  // each parried bolt gets its own sign
        check_parry();
    }
    end_outside_room();
}

// It burns her even while she reels from another, but then in silence.
void obj_finalbosslaser::burn(obj_player& hero) {
    if (!hero.is_knocked_back()) play(*world, *traits.hurt_sound);
    hit = true;
    frame = impact_picture;
    animation_speed = 0;
    hero.apply_hit({.from = x});
    hero.throw_sparks();
    set_alarm(end, flies_on_for);
}
