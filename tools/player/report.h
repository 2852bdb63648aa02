#pragma once
#include "tools/player/logbook.h"
#include "tools/player/running_game.h"

// What the program prints.

void tell_of_stay(const Stay&, const Logbook&);
bool tell_what_was_missed(const Logbook&);  // true if any room or scene was
void tell_result(std::string_view mode, bool ended, const Logbook&);
