#pragma once
#include <array>
#include <map>
#include <string>

// Hit points for power 1 to 5: as a rule, each level of the hero's power takes one off.
struct HpByPower {
    std::array<int, 5> by_power;

    constexpr HpByPower(int first) : by_power{first, first - 1, first - 2, first - 3, first - 4} {}
    constexpr HpByPower(int a, int b, int c, int d, int e) : by_power{a, b, c, d, e} {}
    int now() const;  // at the hero's power
};

// Hit points by a room's name, with # for its number, and then by that number: each entry applies
// from its number up to the next entry. Rooms without a number have number 0, and rm_level13b
// counts as rm_level13.
using HpByRoom = std::map<std::string, std::map<int, HpByPower>>;

// A table with some entries replaced, and others added.
HpByRoom with_overrides(HpByRoom, const HpByRoom& entries);

// Null for a room that the table leaves out.
const HpByPower* find_hp(const HpByRoom&, const std::string& room);
