#pragma once
#include "game/layout.h"

// Where the inventory has the button that resumes the game.
constexpr ByLayout<Point> resume_places{{{298, 205}, {252, 210}, {340, 310}, {315, 205}}};

// The pause menu's buttons are in three columns of three.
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
