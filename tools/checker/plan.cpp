#include "tools/checker/plan.h"

#include "game/enemies/obj_enemyintro.h"
#include "game/level/pickups/collectibles.h"
#include "game/level/pickups/finds.h"
#include "game/level/scenery/weather.h"
#include "game/story/talks.h"
#include "tools/checker/roads.h"

#include <fstream>
#include <sstream>

static std::optional<Point> point_in(const std::string& word) {
    Point at;
    char comma = 0;
    std::istringstream(word) >> at.x >> comma >> at.y;
    if (comma != ',') return std::nullopt;
    return at;
}

static std::vector<Plan> read_plans() {
    constexpr std::string_view lands = "lands=";
    std::vector<Plan> plans(room_count);
    std::ifstream in("tools/room_plan.txt");
    for (std::string line; std::getline(in, line);) {
        std::istringstream words(line);
        std::string name, word;
        words >> name >> word;
        const int number = room_number(name);
        if (number < 0) continue;
        const auto room = static_cast<RoomNumber>(number);
        plans[room].start = point_in(word);
        while (words >> word)
            if (word.starts_with(lands))
                plans[room].landings.push_back(point_in(word.substr(lands.size())).value());
            else
                plans[room].kinds.push_back(word);
        plans[plus_copy(room)].landings = plans[room].landings;
    }
    return plans;
}

const Plan& plan_of(RoomNumber room) {
    static const std::vector<Plan> plans = read_plans();
    return plans[room];
}

std::vector<std::string> expected_in(RoomNumber room) {
    std::vector<std::string> kinds;
    if (upgrade_in(room)) kinds.emplace_back("obj_findpowerup");
    if (const WeaponPlace* it = weapon_in(room); it && !is_survival(room))  // there it is won
        kinds.emplace_back(it->kind);
    for (const char* it : collectibles_in(room)) kinds.emplace_back(it);
    for (const std::string_view it : cast_of(room)) kinds.emplace_back(it);
    if (meeting_in(room)) kinds.emplace_back("obj_enemyintro");
    if (weather_of(room) != Weather::none) kinds.emplace_back("obj_weathereffects");
    return kinds;
}
