#include "tools/player/fighting/targets.h"

#include "game/enemies/tanks/obj_septictank.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "tools/checker/body.h"
#include "tools/checker/roads.h"

// Where she looks for a place, from the target's edges.
constexpr Box beside{-40, 0, 40, 0}, near_a_gate{-112, -64, 112, 128},
    near_a_tank{-224, -64, 224, 128};
constexpr double one_hop = 64;  // px

Weapon weapon_against(const Instance& target, int tries) {
    if (dynamic_cast<const obj_septictank*>(&target)) return bow;
    if (dynamic_cast<const obj_gate1*>(&target)) return bomb;
    if (dynamic_cast<const obj_gate3*>(&target)) return laser;
    return tries % 3 == 2 && weapons[bladegun].owned == 1 ? bladegun : flamethrower;
}

bool is_tank_fight(const World& world) {
    return is_arena(here(world)) && world.first<obj_septictank>();
}

bool is_target(const Instance& it) { return queries::Type<AnyOf<Gate, obj_septictank>>::finds(it); }

bool can_break(const Instance& target) {
    return state.beramode != 1 && weapons[weapon_against(target, 0)].owned == 1;
}

std::vector<Goal> approaches_to(const Instance& target, int tries) {
    auto around = [it = target.box()](const Box& by) {
        return Box{it.left + by.left, it.top + by.top, it.right + by.right, it.bottom + by.bottom};
    };
    const Goal near{target.id,
                    around(weapon_against(target, tries) == bow ? near_a_tank : near_a_gate),
                    Goal::anywhere};
    if (tries > 0) return {near};
    return {{target.id, around(beside), Goal::stand}, near};
}

Moves footwork_for(const Instance& target, const obj_player& hero, const Terrain& terrain) {
    const Box it = target.box();
    const int side = it.left + it.right < 2 * hero.x ? left : right;
    const double above = hero.y - it.bottom;
    if (hero.facing != side) return Body(hero).step(terrain, side);
    if (above < 0) return {};
    return Body(hero).make(terrain, {.jumps = above > one_hop ? 2 : 1}).value_or(Moves{});
}
