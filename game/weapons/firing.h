#pragma once
#include "game/state/weapons.h"

#include <span>

struct obj_player;
struct Sprite;

// What a weapon does when the hero fires it. Each weapon defines its own, in its own file:
//     static const FireHandler pistol_handler{pistol, [](obj_player& hero) { ... }};
struct FireHandler {
    using Function = void (*)(obj_player&);
    FireHandler(Weapon, Function);
};

// Fires whatever is in her hands, and uses up a ready charge shot.
void fire_weapon(obj_player&);

// With the trigger held, fast weapons fire only in these frames of every ten: is this one of them?
bool fires_now(obj_player&, std::span<const int> phases);

// For a moment the gun in her hands shows that it fired.
void show_shot(obj_player&);
// For a moment she strikes this pose, throwing something or putting it down.
void show_throw(obj_player&, const Sprite& pose);
