#include "tools/checker/abilities.h"

#include "game/level/pickups/finds.h"
#include "game/state/state.h"
#include "sprites/hero.h"
#include "tools/checker/roads.h"

const Box& Abilities::body() const { return bear ? spr_beraidle.box : spr_player.box; }

std::string Abilities::describe() const {
    return (bear ? "the bear's " : "") + std::to_string(jumps) + " jumps" +
           (swims ? " and swimming" : "");
}

Abilities abilities_now() {
    return {state.tjumpactive == 1 ? 3 : 2, state.waterwingsunlocked == 1, state.beramode == 1};
}

static Abilities with_find(Abilities abilities, RoomNumber room) {
    if (const Upgrade* find = upgrade_in(room)) {
        if (find->gives == Upgrade::third_jump) abilities.jumps = 3;
        if (find->owned == &GameState::waterwingsunlocked) abilities.swims = true;
    }
    return abilities;
}

// In rm_finalboss3 she has no jump button.
static bool forbids_jumps(RoomNumber room) { return regular_twin(room) == rm_finalboss3; }

Abilities abilities_in(RoomNumber room) {
    if (forbids_jumps(room)) return {.jumps = 0};
    if (traits_of(room).bear) return {.bear = true};
    // She may get there without any find: side modes are open on a new save, and the store is at
    // the end of the first zone.
    if (room == rm_dadoza || is_survival(room) || is_expansion(room)) return {};
    Abilities found;
    for (const RoomNumber before : road()) {
        if (before == room || is_plus_copy(before)) break;
        found = with_find(found, before);
    }
    return found;
}

Abilities most_abilities_in(RoomNumber room) {
    return {forbids_jumps(room) ? 0 : 3, true, traits_of(room).bear};
}

std::optional<Abilities> abilities_found_in(RoomNumber room) {
    const Abilities before = abilities_in(room), after = with_find(before, room);
    if (after == before) return std::nullopt;
    return after;
}
