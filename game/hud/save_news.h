#pragma once

struct Instance;

// Puts a ribbon on the screen when a save can't be read or written.
void tell_news_of_saves(const Instance& teller);
