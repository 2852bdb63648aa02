#pragma once
#include "game/state/state.h"

#include <filesystem>
#include <vector>

// Sets where savefile.ini and, for the expansion, savefile7.ini live. Without this call the game
// starts afresh each time and writes nothing. False, with a line in the log, if another copy of the
// game is saving there.
bool set_save_folder(const std::filesystem::path&);

void load_game();      // creates missing files, and repairs damaged ones
void save_progress();  // the rooms entered and the checkpoints reached
void save_all();       // all but the flags of collectibles, which are saved as they are found
void save_values(const std::vector<const double*>&);  // only these, of savefile.ini

void save_and_end_run();  // for a return to the title
void erase_progress();    // starts from scratch, and keeps a copy; the expansion stays as it is

const char* next_save_problem();  // for the player, each once; null if there are none
