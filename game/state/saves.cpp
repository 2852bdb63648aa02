#include "game/state/saves.h"
#include "engine/ini.h"
#include "engine/log.h"
#include "game/state/bag.h"
#include "game/state/limits.h"
#include "game/state/ranges.h"
#include "game/state/weapons.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <initializer_list>
#include <unordered_map>
#include <utility>

GameState state;

namespace {

constexpr double only_with_ham = 2.5;  // no upgrades raise the damage multiplier so high
constexpr double bear_damage = 0.2;    // saved games hold it, but Vodo's claws don't use it
constexpr double no_exit = -4;         // no door has yet said where the store's exits lead

std::filesystem::path folder;

// Something about the saves that the player must be told, once.
struct SaveProblem {
    const char* message;
    bool unreported = false;
};
SaveProblem cannot_read{"The old game can't be read!"},
    cannot_read_all{"A part of the old game is lost!"}, cannot_save{"The game can't be saved!"};

enum Home { nowhere, this_run, main_file, expansion_file };

// clang-format off
// What values.def says about a value: its home, and the saves that write it there.
struct SaveRule {
    Home home;
    bool new_file = false, room_start = false, room_end = false, if_set = false;
};
constexpr SaveRule saved             {main_file,      true,  false, true},
                   saved_later       {main_file,      false, false, true},
                   saved_if_set      {main_file,      false, false, true, true},
                   progress          {main_file,      true,  true,  true},
                   found             {main_file,      true,  false, false},
                   expansion_saved   {expansion_file, true,  false, true},
                   expansion_progress{expansion_file, true,  true,  true},
                   expansion_new     {expansion_file, true,  false, false},
                   run{this_run}, unsaved{nowhere};
// clang-format on

struct Value : SaveRule {
    double* place;
};
using Values = std::unordered_map<std::string_view, Value>;

Values list_values() {
    Values all;
    using Places = std::initializer_list<std::reference_wrapper<double>>;
    auto add = [&](const SaveRule& rule, std::string_view names, const Places& places) {
        for (double& place : places) {
            const auto comma = std::min(names.find(", "), names.size());
            all[names.substr(0, comma)] = {rule, &place};
            names.remove_prefix(std::min(comma + 2, names.size()));
        }
    };

    // Every member of the state by its own name.
    auto& [
#define VALUES(rule, ...) __VA_ARGS__,
#include "game/state/values.def"
        inventory] = state;
#define VALUES(rule, ...) add(rule, #__VA_ARGS__, {__VA_ARGS__});
#include "game/state/values.def"
    add(saved, "inventory0, inventory1, inventory2, inventory3, inventory4, inventory5",
        {inventory[0], inventory[1], inventory[2], inventory[3], inventory[4], inventory[5]});
    return all;
}

// Never destroyed: the last save may come while the program is ending.
const Values& values() {
    static const Values& all = *new Values(list_values());
    return all;
}

// The files know a few values under other names.
std::string_view key(std::string_view name) {
    constexpr std::pair<std::string_view, std::string_view> others[] = {
        {"level", "current_level"},          {"maxhp", "current_maxhp"},
        {"score", "current_score"},          {"experience", "current_XP"},
        {"tjumpactive", "triplejumpactive"},
    };
    for (auto [own, stored] : others)
        if (name == own) return stored;
    return name;
}

// By file: how many saves in a row have failed, so that the game's memory is ahead of it.
int failed_saves[expansion_file + 1];
constexpr int failures_per_report = 10;  // five doors

std::filesystem::path path(Home home) {
    return folder / (home == main_file ? "savefile.ini" : "savefile7.ini");
}

// Writes the wanted values to a file: all of them if its last save failed, and all that a new file
// has if it went missing. Otherwise it would come back without the hero's weapons.
template <class Wanted> void save(Home home, Wanted wanted) {
    if (folder.empty()) return;
    std::error_code error;
    if (std::filesystem::create_directories(folder, error)) lock_folder(folder);  // it was deleted
    Ini ini(path(home), "Save");
    for (const auto& [name, value] : values()) {
        if (value.home != home || (value.if_set && *value.place == 0 && !ini.has(key(name))))
            continue;
        if (std::invoke(wanted, value) || failed_saves[home] || (!ini.found() && value.new_file))
            ini.write(key(name), *value.place);
    }
    if (ini.save()) {
        failed_saves[home] = 0;
    } else if (failed_saves[home]++ % failures_per_report == 0) {
        cannot_save.unreported = true;
    }
}

// The expansion's file may hold no more than the rooms entered, and gets the rest at a room's end.
bool should_have(const Ini& ini, const Value& value) {
    if (value.home == main_file) return value.new_file;
    return value.room_start || (value.room_end && ini.has("bowlevel"));
}

// False if the file is missing. A damaged one is backed up before anything is saved over it. If
// the last save failed, memory knows more than the file, and is left alone.
bool load(Home home) {
    if (folder.empty()) return false;
    if (failed_saves[home]) return true;
    const Ini ini(path(home), "Save");
    if (ini.was_set_aside()) cannot_read.unreported = true;
    if (!ini.found()) return false;
    std::string faults;
    int lacking = 0;
    for (const auto& [name, value] : values()) {
        if (value.home != home) continue;
        const double stored = ini.read(key(name), NAN);
        *value.place = nearest_valid(name, std::isnan(stored) ? 0 : stored);
        if (!ini.has(key(name)))
            lacking += should_have(ini, value);
        else if (*value.place != stored)
            faults += std::string(key(name)) + " has no valid value; ";
    }
    if (lacking) faults += "it lacks " + std::to_string(lacking) + " of its keys; ";
    if (!faults.empty()) cannot_read_all.unreported = true;
    if (!faults.empty() && ini.back_up("damaged", faults))
        save(home, [](const Value&) { return true; });
    return true;
}

void clear(Home home) {
    for (const auto& [name, value] : values())
        if (value.home == home) *value.place = 0;
}

void start_weapons(Weapon first, Weapon last) {
    for (int weapon = first; weapon <= last; ++weapon) {
        weapons[weapon].level = 1;
        for (const auto& evolution : weapons[weapon].evolutions) evolution.drawchange = 1;
    }
}

void start_main_game() {
    clear(main_file);
    state.level = state.experience = state.pwr = 1;
    state.xptolevelup = 50;
    state.health = state.maxhp = starting_health;
    state.score = 100;
    state.damagemultiplier = state.coinmultiply = 1;
    state.beradamage = bear_damage;
    state.roomtownvisited = 1;
    state.pistolbought = 1;
    start_weapons(pistol, laser);
}

void start_expansion() {
    clear(expansion_file);
    start_weapons(bow, slimegun);
    state.bowxp = state.fireballxp = state.slimegunxp = 1;
    state.bowxptolevelup = state.fireballxptolevelup = state.slimegunxptolevelup = 50;
    std::ranges::fill(state.inventory, 0);
    state.inventorycleared = 1;
}

void start_run() {
    clear(this_run);
    state.hamcount = ham_buff_frames;
    state.levelcamefrom = state.levelgoingto = no_exit;
    state.camefromstartx = state.camefromstarty = no_exit;
    state.goingtostartx = state.goingtostarty = no_exit;
}

}  // namespace

bool set_save_folder(const std::filesystem::path& saves) {
    std::error_code error;  // the first save will report it
    std::filesystem::create_directories(saves, error);
    if (!lock_folder(saves)) {
        log("The game is already running, with its saves in " + saves.string() +
            ". Two at once would spoil them.");
        return false;
    }
    folder = saves;
    for (SaveProblem* it : {&cannot_read, &cannot_read_all, &cannot_save}) it->unreported = false;
    std::ranges::fill(failed_saves, 0);
    return true;
}

void load_game() {
    start_run();
    if (!load(main_file)) {
        start_main_game();
        save(main_file, &SaveRule::new_file);
    }
    if (load(expansion_file)) {
        state.inventorycleared = 0;
    } else {
        start_expansion();
        save(expansion_file, &SaveRule::new_file);
    }

    recount_collectibles();

    // The game was closed while a ham sandwich was at work, and its strength was saved, too.
    if (state.damagemultiplier >= only_with_ham) state.damagemultiplier -= ham_buff;

    for (int weapon = 0; weapon < weapon_count; ++weapon) set_damage(Weapon(weapon));
    state.beradamage = bear_damage;
    if (state.achievedsurvival3 == 1) state.finalbladegunfound = 1;
}

void save_progress() {
    save(main_file, &SaveRule::room_start);
    save(expansion_file, &SaveRule::room_start);
}

void save_all() {
    save(main_file, &SaveRule::room_end);
    save(expansion_file, &SaveRule::room_end);
}

void save_values(const std::vector<const double*>& places) {
    save(main_file, [&](const Value& value) { return std::ranges::count(places, value.place); });
}

void save_and_end_run() {
    if (std::exchange(state.hamdamage, 0) == 1) state.damagemultiplier -= ham_buff;
    save_all();
}

void erase_progress() {
    if (!folder.empty())
        if (const Ini ini(path(main_file), "Save"); ini.found()) ini.back_up("erased");
    start_main_game();
    save(main_file, &SaveRule::new_file);
}

const char* next_save_problem() {
    for (SaveProblem* it : {&cannot_read, &cannot_read_all, &cannot_save})
        if (std::exchange(it->unreported, false)) return it->message;
    return nullptr;
}

double* find_value(std::string_view name) {
    const auto it = values().find(name);
    return it == values().end() ? nullptr : it->second.place;
}
