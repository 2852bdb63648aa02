#pragma once
#include <string_view>

// Kinds that room files already name and that nobody has made yet. The loader leaves them out and
// says so. Whoever makes one takes it off this list.
// clang-format off
constexpr std::string_view kinds_to_come[] = {
    "obj_bat",
    "obj_bomber",
    "obj_circlebot",
    "obj_ent",
    "obj_fireslime",
    "obj_ghost",
    "obj_hopbot",
    "obj_merman",
    "obj_robowarrior",
    "obj_skeletonwarrior",
    "obj_slime",
};
// clang-format on
