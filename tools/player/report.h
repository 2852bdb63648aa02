#pragma once
#include "tools/player/logbook.h"
#include "tools/player/running_game.h"

// What the program prints.

void print_stay(const Stay&, const Logbook&);
bool print_missed(const Logbook&);  // true if any room or scene was
void print_result(std::string_view mode, bool ended, const Logbook&);
