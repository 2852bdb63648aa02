#include "game/weapons/charge_shot.h"

#include "game/hud/obj_UI.h"
#include "game/state/state.h"

double charge_shot_goal() {
    if (state.chargelevel1 != 1) return 4000;
    if (state.chargelevel2 != 1) return 3500;
    return state.chargelevel3 != 1 ? 3000 : 2500;
}

void gather_charge() {
    if (state.chargecount < charge_shot_goal()) ++state.chargecount;
}

bool charge_shot_ready(const World& world) {
    return world.first<obj_UI>() && state.chargeshotbought == 1 &&
           state.chargecount >= charge_shot_goal();
}
