#pragma once
#include "game/layout.h"

// At the foot of the screens that the pause leads to.
constexpr ByLayout<Point> resume_places{{{298, 205}, {252, 210}, {340, 310}, {315, 205}}};

// Where the buttons of the pause are: in three columns of three.
constexpr int left_column = -1, middle_column = 0, right_column = 1;

inline ByLayout<Point> pause_place(int column, int row) {
    constexpr ByLayout<double> middle{224, 192, 256, 240}, apart{114, 94, 136, 124};
    constexpr ByLayout<std::array<double, 3>> rows{
        {{108, 143, 178}, {110, 139, 168}, {178, 222, 266}, {116, 154, 192}}};
    ByLayout<Point> places;
    for (int layout = 0; layout < layout_count; ++layout)
        places[layout] = {middle[layout] + column * apart[layout], rows[layout][row]};
    return places;
}
