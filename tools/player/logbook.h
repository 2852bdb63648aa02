#pragma once
#include "game/story/talks.h"

#include <bitset>

// What the player remembers from one start of the program to the next. Each start is a process of
// its own, and they share this memory: so it holds plain values only.
struct Logbook {
    static constexpr int max_rooms = 1000, max_scenes = 1000;

    struct Entry {
        bool entered = false;
        bool searched = false;    // for enemies, and what they drop
        bool shopped = false;     // through its side door
        bool unfinished = false;  // something is left there that she must come back for
        int stays = 0, defeats = 0;
        int beaten_at = 0;       // the journey's frame; 0 once she is back
        int errands = 0;         // times that she came back to finish it
        int shopping_trips = 0;  // because of this room
        int fresh_starts = 0;    // times that she was at a loss there
    };
    std::array<Entry, max_rooms> rooms;
    std::bitset<max_scenes> scenes;    // seen, by number
    std::bitset<max_rooms> modes_won;  // by their first room
    int frames = 0, defeats = 0;
    int longest_way_back = 0;  // frames, from a defeat to the room where it happened
    int earned = 0;            // coins, without her multiplier
    int restarts = 0;          // of the program
};
