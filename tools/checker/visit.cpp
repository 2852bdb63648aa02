#include "tools/checker/visit.h"

#include "game/enemies/enemy.h"
#include "game/enemies/shots/enemy_shot.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/pickups/finds.h"
#include "game/level/rooms/obj_zonezoom.h"
#include "game/level/rooms/travel.h"
#include "game/level/scenery/decorations.h"
#include "game/player/bear.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "game/story/talker.h"
#include "tools/checker/roads.h"

constexpr int longest_drop = 90;      // frames from her arrival to its floor
constexpr int longest_ending = 900;   // frames from the end of a fight to its doors
constexpr double upgrade_reach = 10;  // px on every side, within the 15 from which it comes to her

Box grown(const Box& box, double by) {
    return {box.left - by, box.top - by, box.right + by, box.bottom + by};
}

Box reach_of_find(const VisitedRoom::Snapshot& find) {
    return grown(find.box, find.kind == "obj_findpowerup" ? upgrade_reach : 0);
}

VisitedRoom::VisitedRoom(RoomNumber room, Abilities abilities, std::optional<Point> elsewhere) {
    set_save_folder({});  // nothing is loaded, nothing kept
    load_game();
    give(abilities);
    state.newgameplus = room != regular_twin(room);
    state.emergencybuttonbought =
        is_story(room) && comes_before(rm_level90, room);  // a talk asks for it
    state.warpfrommap = !elsewhere;
    create<obj_player>(elsewhere.value_or(Point{}).x, elsewhere.value_or(Point{}).y);
    go_to_room(*this, room);
    run_frame();
    group<Instance>().each_even_asleep([this](const Instance& it) {
        const double y = it.placed_by_feet ? it.box().bottom - feet_below : it.y;
        if (!it.scenery) snapshots.push_back({kind_name(it), {it.x, it.y}, it.box(), {it.x, y}});
    });
    auto& hero = *first<obj_player>();
    hero.remove_all<obj_zonezoom>();
    run_frame();
    run_frame();
    for (int frame = 0; frame < longest_drop && !hero.grounded; ++frame) run_frame();
}

void VisitedRoom::give(Abilities abilities) {
    state.tjumpactive = abilities.jumps == 3;
    state.waterwingsunlocked = abilities.swims;
    state.beramode = abilities.bear;
}

const VisitedRoom::Snapshot* VisitedRoom::snapshot_of(std::string_view kind) const {
    const auto it = std::ranges::find(snapshots, kind, &Snapshot::kind);
    return it == snapshots.end() ? nullptr : &*it;
}

void VisitedRoom::remove_what_stops_her() {
    auto& hero = *first<obj_player>();
    hero.remove_all<AnyOf<Find, Talker, obj_stunnedwren>>();
    hero.enable_controls();
}

void VisitedRoom::remove_enemies() {
    first<obj_player>()->remove_all<Enemy>();
    first<obj_player>()->remove_all<Enemy>();  // the hop bots that robo warriors have just left
    remove_what_stops_her();
}

void VisitedRoom::clear_the_way() {
    wake_all();
    remove_enemies();
    group<Instance>().each([this](Instance& it) {
        if (kind_name(it) == "obj_triggerslime") it.remove();
    });
    const RoomNumber number = here(*this);
    fight_is_over_ = is_arena(number);
    if (!fight_is_over_ || is_survival(number)) return;
    first<obj_player>()->remove_all<obj_mallatohnzonedeco>();
    if (doors_of(number).empty()) return;
    for (int frame = 0; frame < longest_ending && !first<obj_warpanywhere>(); ++frame) play({});
}

void VisitedRoom::remove_exits() {
    group<Instance>().each_even_asleep([this](Instance& it) {
        if (dynamic_cast<obj_warpanywhere*>(&it) || kind_name(it) == "obj_bonuslevelend") {
            it.wake();
            it.remove();
        }
    });
}

void VisitedRoom::play(const Move& move) {
    input.release_all();
    if (move.side) input.press(move.side < 0 ? Key::left : Key::right);
    if (move.jump) input.press(Key::space);
    run_frame();
    const auto* hero = first<obj_player>();
    if (!hero) return;
    if (fight_is_over_) remove_enemies();  // latecomers

    const std::optional<Abilities> found = abilities_found_in(here(*this));
    const Snapshot* find = found ? snapshot_of("obj_findpowerup") : nullptr;
    if (find && hero->box().overlaps(reach_of_find(*find))) give(*found);
}

Point VisitedRoom::hero() const {
    const auto* hero = first<obj_player>();
    return hero ? Point{hero->x, hero->y} : Point{};
}

std::string VisitedRoom::nearest_danger() const {
    const auto* danger = first<obj_player>()->nearest<AnyOf<HurtsOnTouch, EnemyShot>>();
    return danger ? kind_name(*danger) : "something";
}
