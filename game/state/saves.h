#pragma once
#include "game/state/state.h"

#include <filesystem>
#include <string_view>
#include <vector>

// Where the files live that keep the game state: savefile.ini, and savefile7.ini for the expansion.
void set_save_folder(const std::filesystem::path&);

void load_game();      // and makes the files that are missing
void save_progress();  // the rooms entered and the checkpoints reached
void save_all();       // all but the flags of collectibles, which are saved as they are found
void save_values(const std::vector<const double*>&);  // only these, of savefile.ini

void save_and_end_run();  // for a return to the title
void erase_progress();    // starts the game anew; the expansion keeps its progress

// By the name that it has in GameState; null if there is none.
double* find_value(std::string_view name);
