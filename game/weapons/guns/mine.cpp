#include "game/player/obj_player.h"
#include "game/weapons/firing.h"
#include "game/weapons/shots/obj_mine.h"
#include "sprites/hero.h"

namespace {

constexpr Point hand{20, 26};
constexpr int max_mines = 16;  // in a room

void fire(obj_player& hero) {
    if (hero.count<obj_mine>() >= max_mines) return;
    show_throw(hero, spr_playerplace);
    hero.create<obj_mine>(hero.x + hand.x * hero.facing, hero.y + hand.y);
}

const FireHandler handler{mine, fire};

}  // namespace
