#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/story/rescued.h"
#include "game/weapons/obj_sword.h"
#include "sprites/friends.h"

namespace {

constexpr double apart = 16, falling_speed = 3;

struct FreedParent : Instance {
    explicit FreedParent(const Sprite& picture) {
        sprite = &picture;
        depth = depths::character;
    }
    void step() override { stand_or_sink(*this, falling_speed); }
};
struct obj_brucefree : FreedParent {
    obj_brucefree() : FreedParent(spr_bruceidle) {}
};
struct obj_dollyfree : FreedParent {
    obj_dollyfree() : FreedParent(spr_dollyidle) {}
};

// Wren's parents, bound in the last arena. Once Veziviv is beaten, the sword frees them.
struct obj_parentsboss : Instance {
    obj_parentsboss() {
        sprite = &spr_parentsboss;
        depth = depths::character;
        placed_by_feet = true;
    }

    void step() override {
        if (!touching<obj_sword>() || guarded()) return;
        create<obj_brucefree>(x - apart, y);
        create<obj_dollyfree>(x + apart, y);
        create<obj_bigpuff>(x, y);
        remove();
    }

    bool guarded() const {
        bool found = false;
        each<Enemy>([&](const Enemy& it) { found = found || it.is(Foe::villain); });
        return found;
    }
};

const Named<obj_parentsboss> named;

}  // namespace
