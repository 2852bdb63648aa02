#pragma once
#include "game/state/weapons.h"

#include <span>

struct obj_player;
struct Sprite;

// What a weapon does when the hero fires it. Each brings its own, in a file of its own:
//     static const Fires pistol_fires{pistol, [](obj_player& hero) { ... }};
struct Fires {
    using Shot = void (*)(obj_player&);
    Fires(Weapon, Shot);
};

// With whatever is in her hands. Spends a ready charge shot.
void fire_weapon(obj_player&);

// Fast weapons fire in some of every ten frames, with the trigger held: whether this is one.
bool fires_now(obj_player&, std::span<const int> phases);

// For a moment the gun in her hands shows that it fired.
void show_shot(obj_player&);
// For a moment she shows this pose, of throwing something or putting it down.
void show_throw(obj_player&, const Sprite& pose);
