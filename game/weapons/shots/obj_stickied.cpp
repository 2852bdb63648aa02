#include "game/weapons/shots/obj_stickied.h"

#include "game/depths.h"
#include "game/state/limits.h"
#include "game/state/state.h"
#include "sprites/weapons.h"

obj_stickied::obj_stickied() {
    sprite = &spr_stickied;
    depth = depths::effect;
}

void obj_stickied::created() {
    const double level = state.fireballlevel;
    set_alarm(0, level <= 5          ? 30
                 : level <= 10       ? 45
                 : level < max_level ? 60
                                     : 90);  // frames that it holds
}
