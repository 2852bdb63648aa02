#include "game/enemies/shots/beams.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/heading.h"
#include "game/sound.h"
#include "sprites/bosses.h"
#include "sprites/enemies.h"

constexpr int safe_frames = 20, life_after_hit = 30;  // frames

obj_boss7missile::obj_boss7missile() : Beam(spr_boss7missile, {10, 10}, 180) {}
obj_minihovershipmissile::obj_minihovershipmissile()
    : Beam(spr_minihovershipmissile, {50, 8}, 60) {}

Beam::Beam(const Sprite& picture, Point scale, int life) : life_(life) {
    sprite = &picture;
    xscale = scale.x;
    yscale = scale.y;
    angle = straight_down;
    depth = depths::ground + 1;  // it ends where it meets the floor
}

void Beam::created() {
    play_unless_playing(*world, snd_foundlaser);
    set_alarm(burnt_out, life_);
}

void Beam::step() {
    if (owner && owner->stunned) remove();
    auto* hero = touching<obj_player>();
    if (!hero || !hero->take_hit({.from = x, .safe_frames = safe_frames, .red_frames = 0})) return;
    play(*world, snd_impactsound2);
    hero->throw_sparks();
    set_alarm(spent, life_after_hit);
}

// The beam follows here, once its ship has moved.
void Beam::before_draw() {
    if (owner) x = owner->x, y = owner->y;
}

void Beam::removed() { world->sounds.stop(snd_foundlaser); }
