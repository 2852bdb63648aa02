#pragma once
#include "engine/world.h"

// Screens come in four shapes (16:9, 3:2, 4:3, long phones); what is on them is laid out for each.
enum Layout { layout_a, layout_b, layout_c, layout_d, layout_count };

inline Layout layout_of(const World& world) {
    constexpr Layout of_view[] = {layout_a, layout_b, layout_a, layout_c,
                                  layout_c, layout_a, layout_d};
    return of_view[world.shown_view];
}

template <class T> using ByLayout = std::array<T, layout_count>;
