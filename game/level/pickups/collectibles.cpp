#include "game/level/pickups/collectibles.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/level/effects/effects.h"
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
    int length;  // pieces in all, sometimes more than she needs
};

const Series records{"record",
                     "obj_collectrecord",
                     state.recordscollected,
                     20,
                     rm_bonus1,
                     state.bonus1received,
                     1,
                     "Records collected = ",
                     20};
const Series orbs{"orb", "obj_collectorb",    state.orbscollected,
                  24,    rm_bonus2,           state.bonus2received,
                  1,     "Orbs collected = ", 24};
const Series diaries{"diary",
                     "obj_collectfeather",
                     state.featherscollected,
                     16,
                     rm_bonus3,
                     state.bonus3received,
                     3,
                     "Diaries collected = ",
                     18};
const Series mementos{"memento",
                      "obj_collectfenn",
                      state.mementoscollected,
                      22,
                      rm_bonus4,
                      state.bonus4received,
                      1,
                      "Mementos collected = ",
                      22};

constexpr const Series* all_series[] = {&records, &orbs, &diaries, &mementos};

double& found_flag(const Series& series, int number) {
    return *find_value(series.name + std::to_string(number) + "found");
}

constexpr int shown_for = 120;  // frames
constexpr double above_middle = 40;

// Shows how many of a series she has found so far.
struct obj_showcollect : Instance {
    const Series* series = nullptr;

    obj_showcollect() { depth = depths::hud; }
    void created() override { set_alarm(0, shown_for); }
    void alarm(int) override { remove(); }
    void draw() const override {
        const Point middle = world->view().centre();
        const std::string text = series->notice + std::to_string(static_cast<int>(series->count));
        draw_text_below(*this, font2, text.c_str(), {middle.x, middle.y - above_middle});
    }
};

struct Collectible : Pickup {
    Collectible(const Sprite& picture, const Series& series) : series_(series) {
        sprite = &picture;
        depth = depths::loot;
        placed_by_feet = true;
    }

    void created() override {
        const auto& hidden = traits_here(*world).hidden;
        const auto it = std::ranges::find(hidden, series_.name, &RoomTraits::Hidden::series);
        if (it == hidden.end()) return;
        found_ = &found_flag(series_, it->number);
        if (*found_ == 1) remove();
    }

    bool can_be_taken() const override { return found_; }

    // Saved at once, so that closing the game here does not lose it.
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

// The way out of a bonus room. Its series starts again, with every piece back in its place.
struct obj_bonuslevelend : Instance {
    obj_bonuslevelend() {
        sprite = &spr_door;
        depth = depths::door;
    }

    void leave(obj_player&) {
        if (!go_to_room(*world, static_cast<RoomNumber>(state.bonuslevelreturn))) return;
        create<FadeIn>(x, y);
        state.bonuslevelreturn = 0;
        state.warpfrommap = 1;
        for (const Series* it : all_series)
            if (it->bonus_room == here(*world)) reset_series(*it);
    }

    static void reset_series(const Series& series) {
        std::vector<const double*> changed{&series.count, &series.bonus_received};
        series.count = series.bonus_received = 0;
        for (int number = 1; number <= series.length; ++number) {
            double& found = found_flag(series, number);
            found = 0;
            changed.push_back(&found);
        }
        save_values(changed);
    }
};
const Named<obj_collectrecord, obj_collectorb, obj_collectfeather, obj_collectfenn,
            obj_bonuslevelend>
    named;
const OnCollision<&obj_bonuslevelend::leave> leaves;

}  // namespace

std::vector<const char*> collectibles_in(RoomNumber room) {
    std::vector<const char*> kinds;
    for (const Series* it : all_series)
        if (std::ranges::count(traits_of(room).hidden, it->name, &RoomTraits::Hidden::series))
            kinds.push_back(it->kind);
    return kinds;
}

int length_of_series(std::string_view name) {
    for (const Series* it : all_series)
        if (it->name == name) return it->length;
    return 0;
}

double wanted_for_bonus(std::string_view name) {
    for (const Series* it : all_series)
        if (it->name == name) return it->wanted;
    return 0;
}

void enter_bonus_room(const Instance& hud) {
    World& world = *hud.world;
    const RoomNumber room = here(world);
    const auto* hero = hud.first<obj_player>();  // null: a new card has put her to sleep
    if (!hero || hero->is_out_of_play() || is_bonus(room)) return;

    // Closing the game in a bonus room gives her another try; leaving it by the map does not.
    const bool may_return = is_level(room) && state.beramode != 1 && state.bonuslevelreturn == 0;
    for (const Series* series : all_series) {
        if (series->count < series->wanted) continue;
        if (series->bonus_received != 0 && !may_return) continue;
        std::optional<Room> bonus = load_room(series->bonus_room);
        if (!bonus) continue;
        series->bonus_received = series->received;
        state.bonuslevelreturn = room;
        state.warpfrommap = 1;
        hud.create<FadeIn>(0, 0);
        return world.go_to(std::move(*bonus));
    }
}
