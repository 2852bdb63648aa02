#include "tools/player/report.h"

#include "game/level/room_files/traits.h"
#include "game/story/talks.h"
#include "game/weapons/cards/evolutions.h"
#include "tools/checker/roads.h"
#include "tools/player/modes.h"
#include "tools/player/person.h"

#include <iomanip>
#include <iostream>

static void print_boss(const Stay& stay) {
    const auto* best = std::ranges::max_element(
        weapons, {}, [](const WeaponState& it) { return it.owned * it.level; });
    std::cout << "; fight " << stay.boss_frames / second << " s; best weapon "
              << name_of(static_cast<Weapon>(best - weapons.data())) << ' ' << best->level;
}

void print_stay(const Stay& stay, const Logbook& log) {
    const Weapon weapon = equipped_weapon();
    std::cout << std::left << std::setw(20) << room_name(stay.room) << std::right << " frames "
              << std::setw(5) << stay.frames << " hearts " << std::setw(3) << stay.hearts
              << " defeats " << stay.defeats << " level " << std::setw(2) << state.level
              << " coins " << std::setw(6) << state.score << " earned " << std::setw(6)
              << log.earned << ' ' << name_of(weapon) << ' ' << weapons[weapon].level;
    if (stay.boss_frames > 0) print_boss(stay);
    for (const auto& [kind, hearts] : stay.hearts_by_kind)
        std::cout << "; " << hearts << " to " << kind.substr(kind.rfind(':') + 1);
    for (const std::string& event : stay.events) std::cout << "; " << event;
    std::cout << std::endl;
}

bool print_missed(const Logbook& log) {
    std::string missed;
    for (const RoomNumber room : all_rooms())
        if (!log.rooms[room].entered)
            missed += std::string("She never entered ") + room_name(room) + ".\n";
    for (const RoomNumber room : all_rooms())
        for (const Talk& it : traits_of(room).talks)
            if (!log.scenes[static_cast<std::size_t>(it.scene)])
                missed += "She never saw scene " + std::to_string(it.scene) + " in " +
                          room_name(room) + ".\n";
    if (missed.empty()) return false;
    for (const RoomNumber room : all_rooms())
        if (log.rooms[room].errands > 1)
            missed += std::string("She went back to ") + room_name(room) + " again and again.\n";
    std::cerr << missed;
    return true;
}

// Defeats in each zone of the story: per room, and by its boss. The last boss has several arenas.
static void print_zones(const Mode& mode, const Logbook& log) {
    constexpr int zones = 8;
    std::array<double, zones> rooms{}, defeats{}, by_bosses{};
    std::string gives_up;
    for (const RoomNumber room : road()) {
        const Logbook::Entry& entry = log.rooms[room];
        const int number = traits_of(room).zone;
        if (!mode.has(room) || !entry.entered || number == 0 || room == mode.first) continue;
        const auto zone = static_cast<std::size_t>((number - 1) % zones);
        rooms[zone] += !is_arena(room);
        (is_arena(room) ? by_bosses : defeats)[zone] += entry.defeats;
        if (entry.defeats >= Person::gives_up_after)
            gives_up += std::string(gives_up.empty() ? "" : ", ") + '"' + room_name(room) + '"';
    }
    for (std::size_t i = 0; i < zones; ++i)
        std::cout << (i ? ", " : R"(, "zones": [)") << defeats[i] / std::max(1.0, rooms[i]);
    for (std::size_t i = 0; i < zones; ++i)
        std::cout << (i ? ", " : R"(], "bosses": [)") << by_bosses[i];
    std::cout << R"(], "gives_up": [)" << gives_up << R"(], "longest_way_back": )"
              << log.longest_way_back / second;
}

void print_result(std::string_view mode, bool ended, const Logbook& log) {
    std::cout << std::setprecision(3) << R"({"mode": ")" << mode << R"(", "ended": )"
              << std::boolalpha << ended << R"(, "rooms": )"
              << std::ranges::count_if(log.rooms, &Logbook::Entry::entered) << R"(, "minutes": )"
              << log.frames / minute << R"(, "defeats": )" << log.defeats << R"(, "scenes": )"
              << log.scenes.count();
    for (const Mode& it : modes)
        if (it.name == mode && is_story(it.last)) print_zones(it, log);
    std::cout << "}\n";
}
