#include "tools/checker/roads.h"

#include "game/enemies/bosses/boss.h"
#include "game/enemies/tanks/tank_fight.h"
#include "game/player/bear.h"
#include "game/survival/rounds.h"

namespace {

// A door that opens when a fight is won.
struct ArenaDoor {
    RoomNumber arena;
    Link link;
    Point land;
};

const std::vector<ArenaDoor>& arena_doors() {
    static const auto all = [] {
        std::vector<ArenaDoor> doors;
        auto add = [&](RoomNumber arena, const ArenaExit& on, const ArenaExit& back) {
            doors.push_back({arena, {on.to, Link::onward}, on.land});
            doors.push_back({arena, {back.to, Link::back}, back.land});
            if (plus_copy(arena) == arena) return;
            doors.push_back({plus_copy(arena), {plus_copy(on.to), Link::onward}, on.land});
            doors.push_back({plus_copy(arena), {plus_copy(back.to), Link::back}, back.land});
        };
        for (const auto& [name, make] : named_kinds())
            if (const auto made = make(); const auto* boss = dynamic_cast<const Boss*>(made.get()))
                add(boss->fight.arena, boss->fight.onward, boss->fight.back);
        add(rm_expansionboss1, power_house_onward, power_house_back);
        for (const auto& [arena, round] :
             {std::pair{rm_survival1, &round1}, {rm_survival2, &round2}, {rm_survival3, &round3}})
            doors.push_back({arena, {round->next_room, Link::onward}, round->landing});
        return doors;
    }();
    return all;
}

std::optional<RoomNumber> next_of(RoomNumber room) {
    if (const auto passage = passage_of(room); passage && is_played(*passage)) return passage;
    const std::vector<Link> doors = doors_of(room);
    const auto on = std::ranges::find(doors, Link::onward, &Link::way);
    return on == doors.end() ? std::nullopt : std::optional(on->to);
}

std::vector<RoomNumber> follow_all_doors() {
    std::vector<RoomNumber> road;
    auto add = [&](RoomNumber room) {
        const bool is_new = !std::ranges::count(road, room);
        if (is_new) road.push_back(room);
        return is_new;
    };
    for (const RoomNumber first : all_rooms())
        for (std::optional<RoomNumber> room = first; room && !std::ranges::count(road, *room);
             room = next_of(*room)) {
            if (*room == bear_chapter_room)  // she only gets through it as the bear
                for (RoomNumber it = rm_level91vodo; it != *room && add(it);) it = *next_of(it);
            add(*room);
        }
    return road;
}

}  // namespace

bool is_played(RoomNumber room) { return room != rm_start && !is_ending(room); }

bool is_story(RoomNumber room) {
    return (is_level(room) || is_boss_room(room) || regular_twin(room) == rm_town) &&
           !traits_of(room).bear;
}

bool is_expansion(RoomNumber room) { return name_starts_with(room, "rm_expansion"); }

bool is_arena(RoomNumber room) {
    return (is_boss_room(room) && regular_twin(room) != rm_finalboss3) || is_survival(room) ||
           is_tank_arena(room);
}

std::vector<Link> doors_of(RoomNumber room) {
    std::vector<Link> doors;
    for (const ArenaDoor& it : arena_doors())
        if (it.arena == room) doors.push_back(it.link);
    if (is_arena(room)) return doors;
    const std::optional<RoomFile> file = has_room_file(room) ? read_room_file(room) : std::nullopt;
    if (!file) return doors;
    for (const RoomFile::Thing& it : file->things) {
        const int to = it.kind == "door" ? room_number(*it.find("to")) : -1;
        if (to < 0) continue;
        const bool is_aside = to == rm_dadoza || it.find("aside");
        doors.push_back({static_cast<RoomNumber>(to), is_aside ? Link::aside
                                                      : *it.find("land") == "return"
                                                          ? Link::back
                                                          : Link::onward});
    }
    return doors;
}

std::optional<RoomNumber> passage_of(RoomNumber room) {
    for (const Interlude& it : interludes)
        if (it.after == room) return it.first;
    switch (room) {
    case rm_boss1: return rm_level6;  // through the store
    case rm_boss1plus: return rm_level6plus;
    case rm_finalboss3: return rm_endingregular;
    case rm_finalboss3plus: return rm_ending;
    case rm_expansionboss2: return rm_expansionending;
    default: return {};
    }
}

const std::vector<RoomNumber>& road() {
    static const std::vector<RoomNumber> all = follow_all_doors();
    return all;
}

int place_of(RoomNumber room) {
    static const auto places = [] {
        std::vector<int> all(road().size());
        for (int i = 0; i < std::ssize(all); ++i) all[static_cast<std::size_t>(road()[i])] = i;
        return all;
    }();
    return places[static_cast<std::size_t>(room)];
}

std::optional<RoomNumber> way_back_from(RoomNumber room) {
    if (!is_story(room) && !is_expansion(room)) return {};
    const auto leads_here = [&](const Link& it) { return it.way == Link::onward && it.to == room; };
    for (int place = place_of(room) - 1; place >= 0; --place) {
        const RoomNumber before = road()[static_cast<std::size_t>(place)];
        if (!is_story(before) && !is_expansion(before)) continue;  // doors skip the bear's rooms
        if (is_arena(before) || std::ranges::none_of(doors_of(before), leads_here)) return {};
        return before;
    }
    return {};
}

std::vector<Point> arrivals_in(const RoomFile& file) {
    std::vector<Point> arrivals;
    auto add = [&](Point at) {
        if (std::ranges::none_of(arrivals, [&](Point it) { return it.x == at.x && it.y == at.y; }))
            arrivals.push_back(at);
    };
    if (file.start) add(*file.start);
    for (const ArenaDoor& it : arena_doors())
        if (it.link.to == file.number) add(it.land);
    for (const RoomFile::Thing& door : file.things) {
        const int to = door.kind == "door" ? room_number(*door.find("to")) : -1;
        if (to < 0) continue;
        const auto other = static_cast<RoomNumber>(to);
        if (other == rm_dadoza) add(beside_door(file, {door.x, door.y}));
        if (way_back_from(other) != file.number || !load_room(other)) continue;
        const std::optional<RoomFile> there = read_room_file(other);
        for (const RoomFile::Thing& it : there->things)
            if (it.kind == "door" && *it.find("to") == room_name(file.number))
                add(landing_of(*there, it)->at);
    }
    return arrivals;
}
