#pragma once
#include "engine/world.h"

// Screens come in four shapes, and whatever stands on the screen is laid out for each.
enum Layout { layout_a, layout_b, layout_c, layout_d, layout_count };

inline Layout layout_of(const World& world) {
    constexpr Layout of_view[] = {layout_a, layout_b, layout_a, layout_c,
                                  layout_c, layout_a, layout_d};
    return of_view[world.shown_view];
}

template <class T> using ByLayout = std::array<T, layout_count>;
