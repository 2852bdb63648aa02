#include "game/state/ranges.h"

#include "engine/geometry.h"
#include "game/state/bag.h"
#include "game/state/limits.h"
#include "game/state/state.h"

#include <string>

namespace {

constexpr double plenty = 999'999'999;
constexpr int last_of_story = 35, first_of_expansion = 201, last_of_expansion = 211;  // checkpoints

struct Bounds {
    std::string_view suffix;  // of the values' names; the first entry that fits a name counts
    double min, max;
    bool whole = true;
};

// Where 0 is not a valid value, the minimum is what a new game has: a missing key is read as 0.
constexpr Bounds ranges[] = {
    {"level", 1, max_level},
    {"maxhp", starting_health, max_health},
    {"pwr", 1, max_power},
    {"sword", 0, 4},
    {"damagemultiplier", 1, 4, false},
    {"coinmultiply", 1, 100, false},
    {"beradamage", 0, plenty, false},
    {"pistolbought", 1, 1},
    {"roomtownvisited", 1, 1},  // opens the first zone on the map
    {"score", 0, plenty, false},
    {"experience", 0, plenty, false},  // may be past its goal
    {"xp", 0, plenty, false},
    {"bowxptolevelup", 0, plenty},
    {"fireballxptolevelup", 0, plenty},
    {"slimegunxptolevelup", 0, plenty},
    {"xptolevelup", 50, 1e300, false},  // the hero's, which keeps growing at the top level
    {"timeplayed", 0, plenty},
    {"timesdied", 0, plenty},
    {"killed", 0, plenty},
    {"recordscollected", 0, 20},
    {"orbscollected", 0, 24},
    {"featherscollected", 0, 18},
    {"mementoscollected", 0, 22},
    {"received", 0, 3},
    {"", 0, 1},  // all others are flags
};

bool one_from(double value, int first, int last) {
    return first <= value && value <= last && value == std::floor(value);
}

}  // namespace

double nearest_valid(std::string_view name, double value) {
    // IDs are never clamped: checkpoint 35 would be the end of the game.
    if (name.starts_with("mostrecentcheckpoint")) {
        const bool expansion =
            name.ends_with("plus") && one_from(value, first_of_expansion, last_of_expansion);
        return expansion || one_from(value, 1, last_of_story) ? value : 0;
    }
    if (name.starts_with("inventory") && name != "inventorycleared")
        return one_from(value, chicken_leg, glass_of_milk) ? value : 0;

    const Bounds& range =
        *std::ranges::find_if(ranges, [&](const Bounds& it) { return name.ends_with(it.suffix); });
    const double valid = std::clamp(range.whole ? std::round(value) : value, range.min, range.max);
    return !range.whole && equal(valid, value) ? value : valid;
}

void recount_collectibles() {
    const std::pair<std::string, double&> all_series[] = {{"record", state.recordscollected},
                                                          {"orb", state.orbscollected},
                                                          {"diary", state.featherscollected},
                                                          {"memento", state.mementoscollected}};
    for (const auto& [name, count] : all_series) {
        double found = 0;
        for (int n = 1; const double* flag = find_value(name + std::to_string(n) + "found"); ++n)
            found += *flag;
        count = std::max(count, found);
    }
}
