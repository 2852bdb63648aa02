#pragma once
#include <initializer_list>
#include <string_view>

// Kinds that room files already name and that nobody has made yet. The loader leaves them out and
// says so. Whoever makes one takes it off this list.
// clang-format off
constexpr std::initializer_list<std::string_view> kinds_to_come = {
};
// clang-format on
