#include "tools/checker/roads.h"

#include "game/player/bear.h"
#include "game/story/ending.h"
#include "tools/checker/plan.h"

namespace {

constexpr RoomNumber with_store_door[] = {rm_level11,  rm_level25,     rm_level54,
                                          rm_level67,  rm_level79,     rm_level95,
                                          rm_level108, rm_expansion15, rm_expansion30};

bool is_expansion(RoomNumber room) { return within(room, rm_expansion1, rm_expansionboss2); }

RoomNumber neighbour(RoomNumber room, int step) { return static_cast<RoomNumber>(room + step); }

// Rooms follow each other by their numbers, but Wren's doors lead past the bear's rooms.
RoomNumber along_the_story(RoomNumber room, int step) {
    RoomNumber next = neighbour(regular_twin(room), step);
    while (is_bears(next)) next = neighbour(next, step);
    return room == regular_twin(room) ? next : plus_copy(next);
}

std::optional<RoomNumber> next_of(RoomNumber room) {
    const RoomNumber twin = regular_twin(room);
    if (twin == rm_boss1) return rm_dadoza;
    if (twin == rm_finalboss3 || room == rm_berazone12 || room == rm_expansionboss2) return {};
    if (is_story(room)) return along_the_story(room, 1);
    if (room == rm_newzone15) return rm_townplus;
    if (room == rm_survival3) return rm_start;
    if (!is_played(room) || is_bonus(room) || room == rm_dadoza) return {};
    return neighbour(room, 1);
}

std::optional<RoomNumber> previous_of(RoomNumber room) {
    const RoomNumber twin = regular_twin(room);
    if (twin == rm_town || room == rm_expansion1 || room == rm_expansionboss2) return {};
    if (twin == rm_boss6) return along_the_story(along_the_story(room, -1), -1);
    if (!is_story(room) && !is_expansion(room)) return {};
    const RoomNumber before = is_story(room) ? along_the_story(room, -1) : neighbour(room, -1);
    if (is_arena(before)) return {};  // its fight would begin anew
    return before;
}

}  // namespace

bool is_played(RoomNumber room) { return room != rm_start && !is_ending(room); }

bool is_story(RoomNumber room) {
    return within(regular_twin(room), rm_town, rm_finalboss3) && !is_bears(room);
}

bool is_bears(RoomNumber room) {
    return is_bear_room(room) || within(room, rm_level91vodo, rm_level92vodo);
}

bool is_arena(RoomNumber room) {
    return (is_boss_room(room) && regular_twin(room) != rm_finalboss3) || is_survival(room) ||
           room == rm_expansionboss1 || room == rm_expansionboss2;
}

std::vector<Link> doors_of(RoomNumber room) {
    std::vector<Link> doors;
    if (const auto next = next_of(room)) doors.push_back({*next, Link::onward});
    if (const auto previous = previous_of(room)) doors.push_back({*previous, Link::back});
    if (std::ranges::count(with_store_door, regular_twin(room)))
        doors.push_back({rm_dadoza, Link::aside});
    if (room == rm_townplus) doors.push_back({rm_newzone1, Link::aside});
    if (room == bear_chapter_room) doors.push_back({rm_level91vodo, Link::aside});
    return doors;
}

std::vector<RoomNumber> passages_of(RoomNumber room) {
    for (const Interlude& it : interludes)
        if (it.after == room) return {it.first};
    switch (room) {
    case rm_boss1: return {rm_level6};  // through the store
    case rm_boss1plus: return {rm_level6plus};
    case rm_finalboss3: return {rm_endingregular};
    case rm_finalboss3plus: return {rm_ending};
    case rm_expansionboss2: return {rm_expansionending};
    default: return {};
    }
}

std::vector<Point> arrivals_in(const RoomFile& file) {
    std::vector<Point> arrivals;
    auto add = [&](Point at) {
        if (std::ranges::none_of(arrivals, [&](Point it) { return it.x == at.x && it.y == at.y; }))
            arrivals.push_back(at);
    };
    if (file.start) add(*file.start);
    for (const Point it : plan_of(file.number).landings) add(it);

    for (const RoomFile::Thing& door : file.things) {
        const int to = door.kind == "door" ? room_number(*door.find("to")) : -1;
        if (to < 0) continue;
        const auto other = static_cast<RoomNumber>(to);
        const bool leads_back = std::ranges::any_of(doors_of(other), [&](const Link& it) {
            return it.to == file.number && it.way == Link::back;
        });
        if (other == rm_dadoza || (leads_back && !is_arena(other) && !has_room_file(other)))
            add(beside_door(file, {door.x, door.y}));
        if (!leads_back || !load_room(other)) continue;
        const std::optional<RoomFile> there = read_room_file(other);
        for (const RoomFile::Thing& it : there->things)
            if (it.kind == "door" && *it.find("to") == room_name(file.number))
                add(landing_of(*there, it)->at);
    }
    return arrivals;
}
