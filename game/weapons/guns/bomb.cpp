#include "game/player/obj_player.h"
#include "game/weapons/firing.h"
#include "game/weapons/obj_sword.h"
#include "game/weapons/shots/obj_bomb.h"
#include "sprites/hero.h"

namespace {

constexpr Point hand{20, 2}, toss{5, -2};

void fire(obj_player& hero) {
    show_throw(hero, spr_playerthrow);
    play_swordsound(*hero.world);
    auto& thrown = hero.create<obj_bomb>(hero.x + hand.x * hero.facing, hero.y + hand.y);
    thrown.hspeed = toss.x * hero.facing;
    thrown.vspeed = toss.y;
}

const FireHandler handler{bomb, fire};

}  // namespace
