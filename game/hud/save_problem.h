#pragma once

struct Instance;

// Puts a ribbon on the screen when a save can't be read or written.
void show_save_problem(const Instance& creator);
