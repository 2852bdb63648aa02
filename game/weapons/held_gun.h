#pragma once
#include "engine/sprite.h"
#include "game/state/weapons.h"

#include <optional>

struct obj_player;

// Where a weapon sits in the hero's hands.
struct Grip {
    // From her origin, facing right. Mirrored when she faces left, unless facing_left is set.
    struct Place {
        double x, y;
        std::optional<Point> facing_left{};

        Point at(const obj_player&) const;  // in the room
    };
    struct Flare {
        Place place;
        int tint = white;
    };
    Place idle, firing;
    std::vector<Flare> flares{};
};

// Each weapon that shows in her hands says how, for each of its forms:
//     static const HeldGun held{pistol, {{{17, 20}, {15, 20}}, ...}};
struct HeldGun {
    using Turn = double (*)(const obj_player&);
    HeldGun(Weapon, std::vector<Grip> by_form, const Sprite* flare = nullptr, Turn = nullptr);
};
