#include "game/story/script.h"

#include "engine/log.h"
#include "sounds.h"

#include <algorithm>
#include <fstream>
#include <sstream>

namespace {

constexpr const char* file = "assets/story/script.txt";

// In the order of their enumerations.
constexpr std::array<std::string_view, static_cast<int>(Speaker::count)> speakers{
    "wren",          "zudav",          "dadoza", "vodo",   "robin",       "veziviv",
    "veziviv_quiet", "veziviv_landed", "zorudi", "mother", "mother_happy"};
constexpr std::array<std::string_view, static_cast<int>(Note::count)> notes{
    "",          "wren_leaves", "mother_cheers_up", "lamp",          "orb",      "swipe",
    "world_map", "zone_map",    "food_panel",       "powerup_panel", "mod_panel"};

struct Mistake {
    std::string what;
};

// Splits a line at its bars into `count` fields; those that it leaves out are empty.
std::vector<std::string> fields_of(const std::string& line, std::size_t count) {
    std::vector<std::string> fields;
    std::istringstream rest(line);
    for (std::string field; std::getline(rest, field, '|');) {
        field.erase(field.find_last_not_of(" \t\r") + 1);
        fields.push_back(field.erase(0, field.find_first_not_of(" \t")));
    }
    if (fields.size() > count) throw Mistake{"more than " + std::to_string(count) + " fields"};
    fields.resize(count);
    return fields;
}

template <class Enum, class Names>
Enum named(const std::string& name, const Names& names, const std::string& what) {
    const auto at = std::ranges::find(names, name);
    if (at == names.end()) throw Mistake{"there is no " + what + " \"" + name + '"'};
    return static_cast<Enum>(at - names.begin());
}

const Sound* music_named(const std::string& name) {
    if (name == "room") return nullptr;
    for (const Sound* it : {&mus_lloydjam, &mus_gandalf, &mus_vodo, &mus_vezivivstinger})
        if (name == it->name) return it;
    throw Mistake{"there is no music \"" + name + "\" for scenes"};
}

StoryScene read_header(const std::string& line) {
    const std::vector<std::string> fields = fields_of(line, 3);
    std::string word;
    int number = 0;
    std::istringstream(fields[0]) >> word >> number;
    if (number <= 0) throw Mistake{"the scene has no number"};
    return {number, music_named(fields[1]), {}};
}

Page read_page(const std::string& line) {
    const std::vector<std::string> fields = fields_of(line, 4);
    std::string who, side;
    std::istringstream(fields[0]) >> who >> side;
    const auto speaker = named<Speaker>(who, speakers, "speaker");
    if (side != "left" && side != "right") throw Mistake{who + " must stand left or right"};
    if (fields[1].empty()) throw Mistake{who + " says nothing"};
    for (const unsigned char letter : fields[1] + fields[2])
        if (letter < ' ' || letter > '~') throw Mistake{"the fonts have plain ASCII only"};
    return {speaker,
            side == "left" ? left : right,
            {fields[1], fields[2]},
            named<Note>(fields[3], notes, "note")};
}

}  // namespace

Script read_script(std::istream& text) {
    Script read;
    auto add_mistake = [&](int line, const std::string& what) {
        read.mistakes.push_back(std::to_string(line) + ": " + what);
    };
    StoryScene scene;
    int first_line = 0;
    bool spoilt = false;
    auto end_scene = [&] {
        if (first_line == 0 || spoilt) return;
        if (scene.pages.empty())
            add_mistake(first_line, "the scene has no pages");
        else if (!read.scenes.emplace(scene.number, scene).second)
            add_mistake(first_line,
                        "there is a scene " + std::to_string(scene.number) + " already");
    };

    std::string line;
    for (int number = 1; std::getline(text, line); ++number) {
        line.erase(0, line.find_first_not_of(" \t\r"));
        if (line.empty() || line.starts_with("//")) continue;
        try {
            if (line.starts_with("scene")) {
                end_scene();
                first_line = number;
                spoilt = false;
                scene = read_header(line);
            } else if (first_line == 0) {
                throw Mistake{"a page before the first scene"};
            } else {
                scene.pages.push_back(read_page(line));
            }
        } catch (const Mistake& it) {
            add_mistake(number, it.what);
            spoilt = true;
        }
    }
    end_scene();
    return read;
}

const Script& script() {
    static const Script loaded = [] {
        std::ifstream text(file);
        if (!text) log(std::string(file) + " cannot be read: nobody will speak.");
        Script read = read_script(text);
        for (const std::string& it : read.mistakes) log(std::string(file) + ':' + it);
        return read;
    }();
    return loaded;
}
