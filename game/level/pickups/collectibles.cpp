#include "game/level/pickups/collectibles.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/level/pickups/pickups.h"
#include "game/level/room_files/room_file.h"
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/state/saves.h"
#include "sprites/level.h"
#include "sprites/pickups.h"

#include <string>

namespace {

struct Series {
    const char* name;  // of its found flags: record1found and so on
    const char* kind;
    double& count;
    double wanted;
    RoomNumber bonus_room;
    double& bonus_received;  // 0 until she is taken there,
    double received;         // then this, until she reaches its end
    const char* notice;
    std::vector<RoomNumber> rooms;  // where each of them is hidden
};

const Series records{
    "record",
    "obj_collectrecord",
    state.recordscollected,
    20,
    rm_bonus1,
    state.bonus1received,
    1,
    "Records collected = ",
    {rm_level9,   rm_level18,  rm_level27, rm_level35, rm_level47, rm_level52, rm_level59,
     rm_level66,  rm_level72,  rm_level81, rm_level85, rm_level91, rm_level95, rm_level102,
     rm_level104, rm_level107, rm_level49, rm_level39, rm_level96, rm_level108}};
const Series orbs{
    "orb",
    "obj_collectorb",
    state.orbscollected,
    24,
    rm_bonus2,
    state.bonus2received,
    1,
    "Orbs collected = ",
    {rm_level21,     rm_level33,     rm_level43,     rm_level54,     rm_level66,     rm_level70,
     rm_level77,     rm_level80,     rm_level84,     rm_level9plus,  rm_level93,     rm_level18plus,
     rm_level102,    rm_level25plus, rm_level30plus, rm_level107,    rm_level43plus, rm_level31,
     rm_level58plus, rm_level66plus, rm_level92,     rm_level83plus, rm_level105,    rm_level108}};
const Series diaries{
    "diary",
    "obj_collectfeather",
    state.featherscollected,
    16,
    rm_bonus3,
    state.bonus3received,
    3,
    "Diaries collected = ",
    {rm_level7, rm_level13, rm_level24, rm_level30, rm_level40, rm_level49, rm_level4plus,
     rm_level62, rm_level70, rm_level79, rm_level16plus, rm_level90, rm_level94, rm_level100,
     rm_level35plus, rm_level107, rm_level55plus, rm_level71plus}};
const Series mementos{
    "memento",
    "obj_collectfenn",
    state.mementoscollected,
    22,
    rm_bonus4,
    state.bonus4received,
    1,
    "Mementos collected = ",
    {rm_level7plus,   rm_level11plus, rm_level12plus, rm_level15plus, rm_level17plus,
     rm_level25plus,  rm_level27plus, rm_level28plus, rm_level34plus, rm_level39plus,
     rm_level41plus,  rm_level49plus, rm_level51plus, rm_level56plus, rm_level66plus,
     rm_level77plus,  rm_level81plus, rm_level84plus, rm_level93plus, rm_level95plus,
     rm_level100plus, rm_level107plus}};

constexpr const Series* all_series[] = {&records, &orbs, &diaries, &mementos};

double& found_flag(const Series& series, std::size_t number) {
    return *find_value(series.name + std::to_string(number) + "found");
}

constexpr int shown_for = 120;  // frames
constexpr double above_middle = 40;

// Tells how many of a series there are by now.
struct obj_showcollect : Instance {
    const Series* series = nullptr;

    obj_showcollect() { depth = depths::hud; }
    void created() override { set_alarm(0, shown_for); }
    void alarm(int) override { remove(); }
    void draw() override {
        const Point middle = world->view().centre();
        const std::string text = series->notice + std::to_string(static_cast<int>(series->count));
        draw_text_below(*this, font2, text.c_str(), {middle.x, middle.y - above_middle});
    }
};

struct Collectible : Pickup {
    Collectible(const Sprite& picture, const Series& series) : series_(series) {
        sprite = &picture;
        depth = depths::find;
        stands = true;
    }

    void created() override {
        const auto at = std::ranges::find(series_.rooms, here(*world));
        if (at == series_.rooms.end()) return;
        found_ = &found_flag(series_, at - series_.rooms.begin() + 1);
        if (*found_ == 1) remove();
    }

    bool can_be_taken() const override { return found_; }

    // Saved at once: who closes the game here keeps it.
    void collect() override {
        *found_ = 1;
        ++series_.count;
        save_values({found_, &series_.count});
        play_unless_playing(*world, snd_collectible);
        remove_all<obj_showcollect>();
        create<obj_showcollect>(x, y).series = &series_;
    }

private:
    const Series& series_;
    double* found_ = nullptr;  // none in a room that hides none
};

struct obj_collectrecord : Collectible {
    obj_collectrecord() : Collectible(spr_collectrecord, records) {}
};
struct obj_collectorb : Collectible {
    obj_collectorb() : Collectible(spr_collectorb, orbs) {}
};
struct obj_collectfeather : Collectible {  // a diary, with a quill
    obj_collectfeather() : Collectible(spr_collectfeather, diaries) {}
};
struct obj_collectfenn : Collectible {
    obj_collectfenn() : Collectible(spr_collectfenn, mementos) {}
};
const Named<obj_collectrecord> record{"obj_collectrecord"};
const Named<obj_collectorb> orb{"obj_collectorb"};
const Named<obj_collectfeather> feather{"obj_collectfeather"};
const Named<obj_collectfenn> fenn{"obj_collectfenn"};

// The way out of a bonus room. Its series begins anew: all of it is back in its places.
struct obj_bonuslevelend : Instance {
    obj_bonuslevelend() {
        sprite = &spr_door;
        depth = depths::door;
    }

    void leave(obj_player&) {
        if (!go_to_room(*world, static_cast<RoomNumber>(state.bonuslevelreturn))) return;
        state.bonuslevelreturn = 0;
        state.warpfrommap = 1;
        for (const Series* it : all_series)
            if (it->bonus_room == here(*world)) begin_anew(*it);
    }

    static void begin_anew(const Series& series) {
        std::vector<const double*> changed{&series.count, &series.bonus_received};
        series.count = series.bonus_received = 0;
        for (std::size_t number = 1; number <= series.rooms.size(); ++number) {
            double& found = found_flag(series, number);
            found = 0;
            changed.push_back(&found);
        }
        save_values(changed);
    }
};
const Named<obj_bonuslevelend> bonuslevelend{"obj_bonuslevelend"};
const OnTouch<&obj_bonuslevelend::leave> leaves;

}  // namespace

std::vector<const char*> collectibles_in(RoomNumber room) {
    std::vector<const char*> kinds;
    for (const Series* it : all_series)
        if (std::ranges::count(it->rooms, room)) kinds.push_back(it->kind);
    return kinds;
}

double wanted_for_bonus(const double& count) {
    for (const Series* it : all_series)
        if (&it->count == &count) return it->wanted;
    return 0;
}

void enter_bonus_room(const Instance& display) {
    World& world = *display.world;
    const RoomNumber room = here(world);
    const auto* hero = display.first<obj_player>();  // none while a card tells of something else
    if (!hero || hero->is_out_of_play() || is_bonus(room)) return;

    // Who closed the game in a bonus room gets another try, but not who left it by the map.
    const bool may_return = is_level(room) && state.beramode != 1 && state.bonuslevelreturn == 0;
    for (const Series* it : all_series) {
        if (it->count < it->wanted) continue;
        if (it->bonus_received != 0 && !may_return) continue;
        std::optional<Room> bonus = load_room(it->bonus_room);
        if (!bonus) continue;
        it->bonus_received = it->received;
        state.bonuslevelreturn = room;
        state.warpfrommap = 1;
        return world.go_to(std::move(*bonus));
    }
}
