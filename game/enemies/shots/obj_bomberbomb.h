#pragma once
#include "game/enemies/shots/enemy_shot.h"

// Falls, and explodes on ground, water or the hero. It can't be parried, and no roll dodges it. It
// hurts once: as it falls or as it explodes.
struct obj_bomberbomb : EnemyShot {
    obj_bomberbomb();
    void burst_from_slime();  // at once, in fire and three times the size

    void alarm(int which) override;
    void step() override;

private:
    enum Alarm : int { explode = first_free_alarm };
    void after_hit() override;
    void set_off(bool& cause);  // each cause does it once

    bool camefromslime_ = false;
    bool hitwater_ = false, hitplayer_ = false, hitwall_ = false;
};
