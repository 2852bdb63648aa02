#include "tools/player/equipment.h"

#include "game/level/pickups/finds.h"
#include "tools/checker/roads.h"

namespace {

// Halfway to each boss. Her favourite guns are a little behind the best one.
constexpr struct Stage {
    RoomNumber up_to;
    double level, guns, sword;
} stages[] = {{rm_boss1, 1, 3, 0},          {rm_boss2, 3, 4, 1},
              {rm_boss3, 5, 6, 2},          {rm_boss4, 8, 7, 3},
              {rm_boss5, 9, 8, 3},          {rm_boss6, 10, 9, 3},
              {rm_boss7, 11, 10, 4},        {rm_ending, 12, 11, 4},
              {rm_boss1plus, 13, 12, 4},    {rm_boss2plus, 14, 13, 4},
              {rm_boss3plus, 15, 15, 4},    {rm_boss4plus, 16, 16, 4},
              {rm_boss6plus, 17, 17, 4},    {rm_finalboss3plus, 19, 18, 4},
              {rm_berazone12, 1, 1, 0},     {rm_newzone15, 13, 12, 4},
              {rm_expansion3, 1, 1, 0},     {rm_expansionboss1, 2, 5, 0},
              {rm_expansionending, 4, 9, 2}};

// Gives her the finds of the rooms from `first` on, up to the one before `before`.
void take_finds(RoomNumber first, RoomNumber before) {
    for (const RoomNumber room : road()) {
        if (comes_before(room, first) || !comes_before(room, before) || is_bonus(room)) continue;
        if (const Upgrade* it = upgrade_in(room)) grant(*it);
        if (const auto it = weapon_in(room))
            (it->is_final ? weapons[it->weapon].finalfound : weapons[it->weapon].owned) = 1;
    }
}

}  // namespace

void equip_for(const Mode& mode, RoomNumber room) {
    const bool plus = mode.first == rm_townplus;
    state.achievedbeatregulargame = plus;
    if (plus) take_finds(rm_town, rm_townplus);
    if (mode.has(room)) take_finds(mode.first, room);

    const Stage& stage =
        *std::ranges::find_if(stages, [&](auto& it) { return !comes_before(it.up_to, room); });
    state.xptolevelup *= std::pow(1.12, stage.level - state.level);
    state.level = stage.level;
    state.sword = stage.sword;
    for (const WeaponState& it : weapons) {
        if (it.owned == 1) it.level = stage.guns;
        for (const auto& form : it.evolutions) form.drawchange = form.level > it.level;
    }
}
