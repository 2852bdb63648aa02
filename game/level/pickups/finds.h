#pragma once
#include "game/level/pickups/pickups.h"
#include "game/level/rooms/rooms.h"
#include "game/state/weapons.h"

#include <optional>

// What the hero finds once in the game. A card announces it, and the room's other finds vanish.
struct Find : Pickup {
    Find();
    void collect() override;
    void draw() const override;
};

// Glitters where something waits to be found.
struct obj_pickupflare : Instance {
    obj_pickupflare();
    void step() override;
};

// What obj_findpowerup can be. Its room's file says which.
struct Upgrade {
    enum Gift { only_its_flag, third_jump, power, strength };

    std::string_view name;
    double GameState::*owned;
    Gift gives = only_its_flag;
    double pwr = 0;  // the level that a power upgrade brings her to
};
const Upgrade* upgrade_in(RoomNumber);  // null in most rooms
const Upgrade* upgrade_named(std::string_view name);
void grant(const Upgrade&);

// A weapon is found plain in one room and in its final form in another.
struct RoomWeapon {
    Weapon weapon;
    const char* kind;
    bool is_final;
};
std::optional<RoomWeapon> weapon_in(RoomNumber);  // nothing in most rooms

bool is_find(std::string_view name);

void spawn_blade_gun(World&, Point);  // the prize of survival
