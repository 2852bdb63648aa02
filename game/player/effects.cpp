#include "game/player/effects.h"

#include "game/depths.h"
#include "sprites/hero.h"

obj_doublejmp::obj_doublejmp() {
    sprite = &spr_doublejmp;
    depth = depths::effect;
}

obj_splash::obj_splash() {
    sprite = &spr_splash;
    depth = depths::effect;
}
