#include "game/player/obj_player.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_boomerangthrow.h"

namespace {

constexpr Point hand{10, 19};
constexpr int max_in_flight[] = {4, 5, 6, 7, 8, 9, 12};  // by its form

void fire(obj_player& hero) {
    hero.throwingboomerang = true;
    if (hero.count<obj_boomerangthrow>() < max_in_flight[form_of(boomerang)])
        hero.create<obj_boomerangthrow>(hero.x + hand.x * hero.facing, hero.y + hand.y);
    show_shot(hero);
}

const FireHandler handler{boomerang, fire};
const HeldGun held{boomerang, std::vector<Grip>(7, {{6, 19}, {6, 19}})};

}  // namespace
