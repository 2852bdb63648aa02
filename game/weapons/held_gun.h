#pragma once
#include "engine/sprite.h"
#include "game/state/weapons.h"

struct obj_player;

// Where a weapon lies in the hero's hands. Places are measured from her origin while she faces
// right.
struct Grip {
    struct Flare {
        Point at;
        int tint = white;
    };
    Point idle, firing;
    std::vector<Flare> flares{};
};

// Each weapon that shows in her hands says how, for each of its forms:
//     static const HeldGun held{pistol, {{{17, 20}, {15, 20}}, ...}};
struct HeldGun {
    using Turn = double (*)(const obj_player&);
    HeldGun(Weapon, std::vector<Grip> by_form, const Sprite* flare = nullptr, Turn = nullptr);
};
