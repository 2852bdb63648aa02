#include "game/menus/stats/pages.h"

#include "game/drawing.h"
#include "game/level/pickups/collectibles.h"
#include "game/state/weapons.h"
#include "sprites/enemies.h"
#include "sprites/hero.h"
#include "sprites/level.h"

#include <cstdio>

namespace {

using Rows = std::vector<StatsRow>;
using enum StatsRow::Column;

constexpr double experience_outdent = 38;

std::string printed(const char* format, double value) {
    char text[32];
    std::snprintf(text, sizeof text, format, value);
    return text;
}

Rows player_rows(Layout layout) {
    Rows rows{
        {left, 0, "PLAYER STATS"},
        {left, 1, "Level: ", format_number(state.level)},
        {left, 2, "XP/Next Level: ",
         format_number(state.experience) + printed("     /%5.0f", state.xptolevelup),
         experience_outdent},
        {left, 3, "Max Health: ", format_number(state.maxhp - 1)},
        {left, 4, "Power Level: ", format_number(state.pwr)},
        {left, 5, "Damage Multiplier: ", format_number(state.damagemultiplier)},
        {left, 6, "Times Defeated: ", format_number(state.timesdied)},
        {left, 7, "Sword Level: ", format_number(state.sword + 1)},
        {right, 0, "COLLECTIBLES"},
    };
    const struct {
        const char *name, *label, *short_label;
        double count;
    } series[] = {
        {"record", "Records Collected: ", "Records: ", state.recordscollected},
        {"diary", "Diaries Collected: ", "Diaries: ", state.featherscollected},
        {"orb", "Orbs Collected: ", "Orbs: ", state.orbscollected},
        {"memento", "Mementos Collected: ", "Mementos: ", state.mementoscollected},
    };
    for (int line = 1; const auto& it : series) {
        if (it.count >= 1)
            rows.push_back(
                {right, line, layout == layout_b ? it.short_label : it.label,
                 format_number(it.count) + '/' + format_number(wanted_for_bonus(it.name))});
        ++line;
    }
    return rows;
}

// The lines of a list that begins in the left column and continues in the right one.
struct Flow {
    int first_left, on_the_left, first_right;

    StatsRow row(int index, const char* label, double value) const {
        if (index < on_the_left) return {left, first_left + index, label, format_number(value)};
        return {right, first_right + index - on_the_left, label, format_number(value)};
    }
};

Rows weapon_rows(Layout layout) {
    constexpr ByLayout<Flow> flows{{{1, 6, 1}, {1, 7, 1}, {1, 6, 1}, {1, 6, 1}}};
    constexpr std::pair<const char*, Weapon> listed[] = {
        {"Pistol Level: ", pistol},
        {"Shotgun Level: ", shotgun},
        {"Assault Rifle Level: ", assaultrifle},
        {"Rocket Level: ", rocket},
        {"Bladegun Level: ", bladegun},
        {"Flamethrower Level: ", flamethrower},
        {"Boomerang Level: ", boomerang},
        {"Sniper Level: ", sniperrifle},
        {"Bomb Level: ", bomb},
        {"Mine Level: ", mine},
        {"Spike Gun Level: ", spikegun},
        {"Laser Level: ", laser},
    };
    Rows rows{{left, 0, "WEAPONS STATS"}};
    for (int index = 0; const auto& [label, weapon] : listed) {
        if (weapon == pistol || weapons[weapon].owned == 1)
            rows.push_back(flows[layout].row(index, label, weapons[weapon].level));
        ++index;
    }
    return rows;
}

Rows enemy_rows(Layout layout) {
    constexpr ByLayout<Flow> flows{{{2, 10, 0}, {2, 11, 1}, {2, 9, 0}, {1, 11, 0}}};
    const std::pair<const char*, double> listed[] = {
        {"Direwolves:", state.wolfkilled},
        {"Knife Bandits:", state.knifebanditskilled},
        {"Smokeys:", state.pistolthugskilled},
        {"Spiders:", state.spiderskilled},
        {"Bees:", state.beeskilled},
        {"Slimes: ", state.greenslimeskilled},
        {"Bats: ", state.batskilled},
        {"Skeletons: ", state.skeletonskilled},
        {"Hulking Bandits: ", state.hulkingbanditskilled},
        {"Balors: ", state.firehulkskilled},
        {"Turrets: ", state.turretskilled},
        {"Circle Bots: ", state.circlebotskilled},
        {"Hopbots: ", state.hopbotskilled},
        {"Bombers: ", state.bomberskilled},
        {"Skeleton Warriors: ", state.skeletonwarriorskilled},
        {"Shield Shooters: ", state.shieldshooterskilled},
        {"Mermen: ", state.mermanskilled},
        {"Ents: ", state.entskilled},
        {"Shield Bandits: ", state.shieldbanditskilled},
        {"Robo Warriors: ", state.robowarriorskilled},
    };
    const Flow& flow = flows[layout];
    Rows rows{{left, flow.first_left - 1, "Enemies Defeated:", format_number(state.enemieskilled)}};
    if (layout != layout_d) rows.push_back({left, 0, "ENEMY STATS"});
    for (int index = 0; const auto& [label, defeated] : listed) {
        if (defeated >= 1) rows.push_back(flow.row(index, label, defeated));
        ++index;
    }
    return rows;
}

}  // namespace

const std::array<StatsPage, 3> stats_pages{{
    {spr_movingblock, player_rows, spr_player},
    {spr_movingblock2, weapon_rows, spr_beraidle},
    {spr_movingblock3, enemy_rows, spr_wolf},
}};
