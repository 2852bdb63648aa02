#pragma once
#include "game/level/pickups/pickups.h"
#include "game/level/rooms/rooms.h"
#include "game/state/weapons.h"

// What the hero finds once in the game. A card tells of it, and takes with it what else could be
// found in the room.
struct Find : Pickup {
    Find();
    void collect() override;
    void draw() override;
};

// Glitters where something waits to be found.
struct obj_pickupflare : Instance {
    obj_pickupflare();
    void step() override;
};

// What obj_findpowerup is in one room.
struct Upgrade {
    enum Gift { only_its_flag, third_jump, power, strength };

    RoomNumber room;
    double GameState::*owned;
    Gift gives = only_its_flag;
    double pwr = 0;  // the level that a power upgrade brings her to
};
const Upgrade* upgrade_in(RoomNumber);  // null in most rooms
void grant(const Upgrade&);

// A weapon is found plain in one room and in its final form in another.
struct WeaponPlace {
    Weapon weapon;
    const char* kind;
    RoomNumber plain_room, final_room;
};
const WeaponPlace* weapon_in(RoomNumber);  // null in most rooms

void put_blade_gun(World&, Point);  // the prize of survival
