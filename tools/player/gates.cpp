#include "tools/player/gates.h"

#include "game/level/scenery/solids.h"
#include "tools/player/errands.h"

constexpr Point beside{40, 0}, near{112, 128};  // px round the gate
constexpr int fires_for = 90;                   // frames

static Weapon key_to(const Instance& gate, int tries) {
    if (dynamic_cast<const obj_gate1*>(&gate)) return bomb;
    if (dynamic_cast<const obj_gate3*>(&gate)) return laser;
    return tries % 3 == 2 && weapons[bladegun].owned == 1 ? bladegun : flamethrower;
}

bool can_break(const Instance& gate) {
    return state.beramode != 1 && weapons[key_to(gate, 0)].owned == 1;
}

Goal approach_gate(const Instance& gate, int tries) {
    const Box it = gate.box();
    const Point room = tries == 0 ? beside : near;
    return {gate.id,
            {it.left - room.x, it.top - room.y / 2, it.right + room.x, it.bottom + room.y},
            tries == 0 ? Goal::stand : Goal::anywhere};
}

void fire_at_gate(Session& game, const Instance& gate, int tries) {
    const int id = gate.id, stay = game.stays;
    const Box target = gate.box();
    take_up(game, key_to(gate, tries));
    for (int frame = 0; frame < fires_for && game.stays == stay && game.world.find(id); ++frame) {
        const obj_player* hero = game.hero();
        if (!hero || hero->safe()) return;
        const int side = target.left + target.right < 2 * hero->x ? left : right;
        game.play({.side = hero->facing == side ? 0 : side,
                   .jump = target.bottom <= hero->y && hero->vsp >= 0 && frame % 2 == 0,
                   .shoot = true});
    }
}
