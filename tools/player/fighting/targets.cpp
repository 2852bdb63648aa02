#include "tools/player/fighting/targets.h"

#include "game/enemies/tanks/obj_septictank.h"
#include "game/level/scenery/solids.h"
#include "tools/player/menus/provisions.h"

// Where she looks for a place, from the target's edges.
constexpr Box beside{-40, 0, 40, 0}, near_a_gate{-112, -64, 112, 128},
    near_a_tank{-224, -64, 224, 128};
constexpr int fires_for = 90;  // frames

static Weapon key_to(const Instance& target, int tries) {
    if (dynamic_cast<const obj_septictank*>(&target)) return bow;
    if (dynamic_cast<const obj_gate1*>(&target)) return bomb;
    if (dynamic_cast<const obj_gate3*>(&target)) return laser;
    return tries % 3 == 2 && weapons[bladegun].owned == 1 ? bladegun : flamethrower;
}

bool is_target(const Instance& it) { return queries::Type<AnyOf<Gate, obj_septictank>>::finds(it); }

bool can_break(const Instance& target) {
    return state.beramode != 1 && weapons[key_to(target, 0)].owned == 1;
}

std::vector<Goal> approaches_to(const Instance& target, int tries) {
    auto around = [it = target.box()](const Box& by) {
        return Box{it.left + by.left, it.top + by.top, it.right + by.right, it.bottom + by.bottom};
    };
    const Goal near{target.id, around(key_to(target, tries) == bow ? near_a_tank : near_a_gate),
                    Goal::anywhere};
    if (tries > 0) return {near};
    return {{target.id, around(beside), Goal::stand}, near};
}

void fire_at(Session& game, const Instance& target, int tries) {
    const int id = target.id, stay = game.stays;
    const Box it = target.box();
    take_up(game, key_to(target, tries));
    for (int frame = 0; frame < fires_for && game.stays == stay && game.world.find(id); ++frame) {
        const obj_player* hero = game.hero();
        if (!hero || hero->safe()) return;
        const int side = it.left + it.right < 2 * hero->x ? left : right;
        game.play({.side = hero->facing == side ? 0 : side,
                   .jump = it.bottom <= hero->y && hero->vsp >= 0 && frame % 2 == 0,
                   .shoot = true});
    }
}
