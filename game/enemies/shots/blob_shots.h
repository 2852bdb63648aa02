#pragma once
#include "game/enemies/shots/enemy_shot.h"

// What blobs spit: it flies in a flat arc towards the hero's side.
struct BlobShot : EnemyShot {
    void step() override;

protected:
    using EnemyShot::EnemyShot;
    void spit(double speed, double down, int life);
};

struct obj_bigcarlprojectile : BlobShot {
    obj_bigcarlprojectile();
    void created() override;
};

struct obj_smallcarlprojectile : BlobShot {
    obj_smallcarlprojectile();
    void created() override;
};
