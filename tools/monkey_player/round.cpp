#include "tools/monkey_player/round.h"

#include "game/level/rooms/travel.h"
#include "game/level/scenery/solids.h"
#include "game/menus/screen.h"
#include "game/player/obj_player.h"
#include "game/state/limits.h"
#include "game/state/saves.h"
#include "game/state/weapons.h"
#include "game/story/ending.h"
#include "game/workbench.h"
#include "tools/monkey_player/monkey.h"

namespace {

constexpr int second = 60;
constexpr int longest_astray = 5 * second;
constexpr int longest_wait = 300 * second;  // for her controls: an ending and its scene
constexpr int max_awake = 1500;             // moving instances: with more, some are never removed

void equip(Monkey& dice) {
    constexpr int riches = 200'000;
    for (int weapon = 0; weapon < weapon_count; ++weapon) {
        const WeaponState& it = weapons[weapon];
        it.owned = weapon == pistol || !dice.one_in(3);
        it.level = 1 + dice.below(static_cast<int>(max_level));
        it.finalfound = it.owned == 1 && dice.one_in(4);
    }
    for (double* ability : {&state.dashbought, &state.chargeshotbought, &state.waterwingsunlocked,
                            &state.emergencybuttonbought, &state.energywavebought,
                            &state.torchactive, &state.achievedbeatregulargame})
        *ability = dice.one_in(2);
    state.triplejumpbought = state.tjumpactive = !dice.one_in(3);
    state.maxhp += dice.below(static_cast<int>(max_level) - 2);
    state.score = dice.below(riches);
}

void leave_title_for(RoomNumber room, World& world) {
    if (room == rm_start) return;
    begin_in(world, room);
    world.run_frame();
}

const char* what_is_wrong(const World& world) {
    if (world.first<Screen>() || is_ending(here(world))) return nullptr;
    const auto* hero = world.first<obj_player>();
    if (!hero) return "there is neither a hero nor a screen";
    if (hero->is_out_of_play() || here(world) == rm_start) return nullptr;
    if (!hero->box().overlaps({0, 0, world.room.size.x, world.room.size.y}))
        return "she is outside the room";
    return hero->touching<obj_wall>() ? "she is stuck in the ground" : nullptr;
}

int awake(const World& world) {
    int count = 0;
    world.group<Instance>().each([&](const Instance& it) { count += !it.scenery; });
    return count;
}

bool can_play(const World& world) {
    const auto* hero = world.first<obj_player>();
    return !world.first<Screen>() && (here(world) == rm_start || (hero && hero->has_controls()));
}

}  // namespace

std::string MonkeyRound::play(World& world) const {
    Monkey monkey(seed);
    world.random.seed(seed);
    world.shown_view = monkey.below(double(world.views.size()));
    if (!monkey.one_in(4)) equip(monkey), save_all();
    go_to_room(world, rm_start);
    world.run_frame();

    int astray_for = 0, at_title_for = 0;
    for (int frame = 0; frame < frames || !can_play(world); ++frame) {
        if (frame > frames + longest_wait) return "she never gets her controls back";
        // The monkey is quick to quit, and from the title it would only ever see the first rooms.
        at_title_for = here(world) == rm_start && can_play(world) ? at_title_for + 1 : 0;
        if (frame == 0 || at_title_for > second) leave_title_for(room, world);
        frame < frames ? monkey.play(world) : monkey.leave(world);
        world.run_frame();
        const char* astray = what_is_wrong(world);
        astray_for = astray ? astray_for + 1 : 0;
        if (astray_for > longest_astray) return astray;
        if (frame % second == 0 && awake(world) > max_awake) return "things pile up";
    }
    return {};
}
