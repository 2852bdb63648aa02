#pragma once
#include "game/layout.h"

#include <string>
#include <vector>

// Every row has a line of its own, which stays empty while there is nothing to show.
struct StatsRow {
    enum Column { left, right };

    Column column;
    int line;  // 0 is the title's
    const char* label;
    std::string value{};  // a heading has none
    double outdent = 0;   // px by which a long value begins further left
};

struct StatsPage {
    const Sprite& block;
    std::vector<StatsRow> (*rows)(Layout);
    const Sprite& figure;  // stands below the rows
};

extern const std::array<StatsPage, 3> stats_pages;
