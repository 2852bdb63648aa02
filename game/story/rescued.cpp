#include "game/story/rescued.h"

#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/scenery/solids.h"
#include "game/side.h"
#include "sprites/friends.h"
#include "sprites/hero.h"

static const Named<obj_dadozafind, obj_berafind> named;

constexpr double falling_speed = 4, running_speed = 1;

Rescued::Rescued(const Sprite& trapped, const Sprite& standing, const Sprite& runs)
    : Talker(trapped), standing_(standing), runs_(runs) {}

void Rescued::created() {
    Talker::created();
    if (has_spoken()) remove();
}

void Rescued::step() {
    stand_or_sink(*this, falling_speed);
    if (running) {
        sprite = &runs_;
        xscale = right;
        hspeed = running_speed;
        // Not at its edge: Dadoza's stall opens where he stands, and he would be gone at once.
        if (const auto* door = touching<obj_warpanywhere>(); door && x >= door->x) remove();
    } else if (free) {
        sprite = &standing_;
        stop_hero();
    }
}

obj_dadozafind::obj_dadozafind() : Rescued(spr_dadozasit, spr_dadoza, spr_dadozarun) {}

void obj_dadozafind::created() {
    free = here(*world) != rm_boss1;
    Rescued::created();
}

obj_berafind::obj_berafind() : Rescued(spr_beraidle, spr_beraidle, spr_berarun) {}

bool stand_or_sink(Instance& who, double speed) {
    who.y -= sunk_into<Solid>(who);
    const bool stands = who.touching<Solid>(0, 1);
    who.vspeed = stands ? 0 : speed;
    return stands;
}
