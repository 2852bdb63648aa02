#pragma once
#include "engine/sprite.h"
#include "game/side.h"

#include <istream>
#include <map>
#include <string>
#include <vector>

// The words of the story, as assets/story/script.txt holds them.

enum class Speaker {
    wren,
    zudav,
    dadoza,
    vodo,
    robin,
    veziviv,
    veziviv_quiet,
    veziviv_landed,
    zorudi,
    mother,
    mother_happy,
    count
};

// What a page shows or does besides its words.
enum class Note {
    none,
    wren_leaves,
    mother_cheers_up,
    lamp,
    orb,
    swipe,
    world_map,
    zone_map,
    food_panel,
    powerup_panel,
    mod_panel,
    count
};

struct Page {
    Speaker speaker;
    int side;
    std::array<std::string, 2> lines;
    Note note;
};

struct StoryScene {
    int number = 0;
    const Sound* music = nullptr;  // null: the room's plays on
    std::vector<Page> pages;
};

struct Script {
    std::map<int, StoryScene> scenes;   // without those that have a mistake
    std::vector<std::string> mistakes;  // each begins with its line number
};

Script read_script(std::istream&);
const Script& script();  // the game's own; the log lists its mistakes
