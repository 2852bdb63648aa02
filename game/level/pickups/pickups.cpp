#include "game/level/pickups/pickups.h"

#include "game/depths.h"
#include "game/hud/obj_UI.h"
#include "game/level/rooms/sleeping.h"
#include "game/sound.h"
#include "sprites/hud.h"

static const Named<obj_coin> named;

void Pickup::earn(double coins) {
    state.score += coins * state.coinmultiply;
    state.coinpickup += coins * state.coinmultiply;
    restart_sound(*world, snd_coin);
    create<obj_coinadd>(0, 0);
}

obj_coin::obj_coin() {
    sprite = &spr_coin;
    depth = depths::loot;
    scenery = true;
    sleeps_beyond = sleeping_distance::coins;
}
