#pragma once
#include "game/weapons/shots/explosive.h"

// Flies straight or, from the launcher's fourth form on, after the nearest enemy, and hurts one at
// most. Walls don't stop a charged one.
struct obj_rocket : Explosive {
    obj_rocket();
    void created() override;
    void alarm(int which) override;
    void step() override;

private:
    enum : int { fuse_end = first_free_alarm, ignition };

    void seek();
    void stop_at_walls();
    void hit_enemy(Enemy&);
    void explode(int frames);

    bool heatseeking_ = false;
    bool found_nobody_ = false;  // and flew off the way she faced
    bool spent_ = false;         // it has met an enemy or a shield, and is now harmless
    bool went_off_ = false;      // an impact has set it off; further ones change nothing
};
