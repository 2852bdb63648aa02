#include "game/level/rooms/rooms.h"

#include <string>
#include <unordered_map>

extern const std::vector<const char*> rooms_in_folder;  // tools/asset_names lists them

static const std::vector<const char*>& names() {
    static const auto all = [] {
#define ROOM(name) #name,
        std::vector<const char*> known{KNOWN_ROOMS(ROOM)};
#undef ROOM
        for (const char* it : rooms_in_folder)
            if (std::ranges::none_of(known, [&](std::string_view other) { return it == other; }))
                known.push_back(it);
        return known;
    }();
    return all;
}

const std::vector<RoomNumber>& all_rooms() {
    static const auto all = [] {
        std::vector<RoomNumber> rooms;
        for (int i = 0; i < std::ssize(names()); ++i) rooms.push_back(static_cast<RoomNumber>(i));
        return rooms;
    }();
    return all;
}

const char* room_name(RoomNumber room) { return names()[static_cast<std::size_t>(room)]; }

int room_number(std::string_view name) {
    static const auto numbers = [] {
        std::unordered_map<std::string_view, int> all;
        for (const RoomNumber it : all_rooms()) all[room_name(it)] = it;
        return all;
    }();
    const auto at = numbers.find(name);
    return at == numbers.end() ? -1 : at->second;
}

constexpr std::string_view plus = "plus";  // how a copy's name ends

RoomNumber plus_copy(RoomNumber room) {
    const int copy = room_number(std::string(room_name(room)).append(plus));
    return copy < 0 ? room : static_cast<RoomNumber>(copy);
}

RoomNumber regular_twin(RoomNumber room) {
    const std::string_view name = room_name(room);
    if (!name.ends_with(plus)) return room;
    const int twin = room_number(name.substr(0, name.size() - plus.size()));
    return twin < 0 ? room : static_cast<RoomNumber>(twin);
}
