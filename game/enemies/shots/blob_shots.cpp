#include "game/enemies/shots/blob_shots.h"

#include "game/level/rooms/rooms.h"
#include "game/state/state.h"
#include "sprites/bosses.h"

constexpr double big_speed = 12, small_speed = 10, fall_gravity = 0.1;
constexpr int big_life = 40, small_life = 60;  // frames

const EnemyShotTraits big_blob{.sprite = spr_bigcarlprojectile, .hurt_sound = &snd_wrenhurt};
const EnemyShotTraits small_blob{.sprite = spr_smallcarlprojectile, .hurt_sound = &snd_wrenhurt};

void BlobShot::spit(double speed, double down, int life) {
    set_alarm(end, life);
    const auto* hero = first<obj_player>();
    if (!hero || hero->x == x) return;
    const int side = hero->x < x ? left : right;
    xscale *= side;
    hspeed = speed * side;
    vspeed = down;
}

void BlobShot::step() {
    end_at_walls();
    gravity = fall_gravity;
    hurt_hero();
    check_parry();
}

obj_bigcarlprojectile::obj_bigcarlprojectile() : BlobShot(big_blob) {}

void obj_bigcarlprojectile::created() { spit(big_speed, world->random.integer(-4, 6), big_life); }

obj_smallcarlprojectile::obj_smallcarlprojectile() : BlobShot(small_blob) { xscale = yscale = 0.5; }

// The expansion's prototype spits at a flatter angle.
void obj_smallcarlprojectile::created() {
    const double steepness = state.zone == expansion_zone ? 0.5 : 1;
    spit(small_speed, world->random.integer(-5, 0) * steepness, small_life);
}
