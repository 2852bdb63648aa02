#pragma once

struct Instance;

// Puts a ribbon on the screen when a save has failed for the first time.
void tell_of_failed_save(const Instance& teller);
