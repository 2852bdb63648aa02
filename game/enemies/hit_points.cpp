#include "game/enemies/hit_points.h"

#include "game/state/limits.h"
#include "game/state/state.h"

#include <algorithm>

int HpByPower::now() const {
    return by_power[static_cast<std::size_t>(std::clamp(state.pwr, 1.0, max_power)) - 1];
}

HpByRoom with_overrides(HpByRoom table, const HpByRoom& entries) {
    for (const auto& [family, rooms] : entries)
        for (const auto& [number, hp] : rooms) table[family].insert_or_assign(number, hp);
    return table;
}

const HpByPower* find_hp(const HpByRoom& table, const std::string& room) {
    std::string family = room;
    int number = 0;
    if (const auto digits = room.find_first_of("0123456789"); digits != room.npos) {
        std::size_t length = 0;
        number = std::stoi(room.substr(digits), &length);
        std::string end = room.substr(digits + length);
        const bool has_letter = end.size() == 1 || end.ends_with("plus");  // as in rm_level13b
        if (has_letter) end.erase(0, end.find("plus"));
        family = room.substr(0, digits) + '#' + end;
    }
    const auto rooms = table.find(family);
    if (rooms == table.end()) return nullptr;
    const auto next = rooms->second.upper_bound(number);
    return next == rooms->second.begin() ? nullptr : &std::prev(next)->second;
}
