#include "game/enemies/shots/enemy_rocket.h"

#include "game/level/scenery/solids.h"
#include "game/sound.h"

constexpr int fuse_frames = 25;

void EnemyRocket::created() { set_alarm(fuse, fuse_frames); }

void EnemyRocket::alarm(int which) {
    if (which == fuse)
        explode();
    else
        remove();
}

void EnemyRocket::fly(Point feeler) {
    if (!hitwall_ && touching<Solid>(feeler.x, feeler.y)) {
        hitwall_ = true;
        set_alarm(fuse, 1);
    }
    if (!exploding()) angle = direction();
}

void EnemyRocket::explode() {
    hspeed = 0;
    if (!exploding()) {
        sprite = &explosion_;
        frame = angle = 0;
    }
    restart_sound(*world, snd_explode);
    set_alarm(end, explosion_frames_);
}

void EnemyRocket::after_hit() {
    spent = true;
    if (!exploding()) set_alarm(fuse, 1);
}
