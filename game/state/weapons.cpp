#include "game/state/weapons.h"

#include <algorithm>
#include <string>

namespace {

// clang-format off
// What one hit takes off, by the weapon's level.
constexpr double damage[20][weapon_count] = {
    // pistol      rifle       sniper       mine       spikes       flames        bow        slime
    //      shotgun     rocket       bomb     boomerang      blades       laser         webs
    {    1,  0.5,    2,  2.5,  1.5,  2.5,    5,    1,    2,    3,    2,  0.3,    3,    0,    2},
    {  1.2, 0.55,  2.1,  2.6,  1.6,  2.6,  5.1, 1.05,  2.1,  3.2,  2.1,  0.4,  3.1,    0,  2.4},
    {  1.4,  0.6,  2.2,  2.7,  1.7,  2.7,  5.2,  1.1,  2.2,  3.4,  2.2,  0.5,  3.2,    0,  2.5},
    {  1.6, 0.45,  1.4,  2.8,  1.8,  2.8,  5.3, 1.25,  2.3,  3.6,  2.3,  0.6,  3.3,    0,  2.3},
    {  1.8, 0.55,  1.5,  2.9,  1.9,  2.9,  5.4,  1.3,  2.4,  3.8, 2.35,  0.7,  1.8,  0.8,    3},
    {    2, 0.65,  1.7,    3,    2, 2.95,  5.5, 1.35,  2.5,    4,  2.4,  0.8,  1.9,    1,  3.1},
    {  1.1, 0.75,  1.8,  3.1,  2.1,    3,  5.6,  1.5,  2.6,  2.1, 2.45,  0.9,    2,  1.1,  3.2},
    {  1.2,  0.8,  1.9,  3.2,  2.2, 3.05,  5.7, 1.55,  2.7,  2.2,  2.5,    1,  2.1,  1.2,  3.3},
    {  1.9, 0.85,    2,  3.3,  2.3,  3.1,  5.8,  1.6,  2.8,  2.3, 2.55,  1.1,  2.2,  1.3,  3.4},
    {  2.2,    1,  1.8,  3.5,  2.5,  3.2,    6, 1.75,  2.9,  0.6,  2.6,  1.2,    1,  1.5,    4},
    {  2.3, 1.05,  1.9,  3.6,  2.6, 3.25,  6.1,  1.8,    3,  0.7, 2.65,  1.3,  1.1,  1.6,  4.1},
    {  2.4,  1.1,    2,  3.7,  2.7,  3.3,  6.2, 1.85,  3.1,  0.8,  2.7,  1.4,  1.2,  1.7,  4.2},
    {  2.5, 1.15,  2.1,  3.8,  2.8, 3.35,  6.3,  1.9,  3.2,  0.9, 2.75,  1.5,  1.3,  1.8,  4.3},
    {  1.5,    1,  2.5,  1.8,  2.9,  3.4,  6.4,    2,  3.3,    2,  2.8,  0.8,  1.4,  1.9,  4.4},
    {  1.7,  1.1,  2.6,  1.9,    3, 3.45,  6.5, 2.05,  3.4,  2.1, 2.85,  0.9,  1.5,    2,  4.5},
    {  1.8,  1.2,  2.7,    2,  3.1,  3.5,  6.6,  2.1,  3.5,  2.2,  2.9,    1,  1.6,  2.1,  4.6},
    {  1.4,  0.8,  1.1,  2.1,  3.2, 3.55,  6.7, 2.25,  3.6,  2.4, 2.95,  1.1,  1.7, 2.25,  4.7},
    {  1.6, 0.85,  1.2,  2.2,  3.3,  3.6,  6.8,  2.3,  3.7,  2.5,    3,  1.2,  1.8, 2.35,  4.8},
    {  1.8,  0.9,  1.3,  2.3,  3.4, 3.65,  6.9, 2.35,  3.8,  2.6,  3.2,  1.3,  1.9,  2.5,  4.9},
    {    3,  1.5,  1.5,  2.4,  3.8,    4,    7,  2.5,    4,  1.8,  3.5,  1.5,  1.5,    3,    5},
};
// clang-format on

double& value(const std::string& name) { return *find_value(name); }

// Values of a weapon are named after it; which evolutions and mods it has, their names tell.
WeaponRecord record(const std::string& weapon) {
    double* bought = find_value(weapon + "bought");
    WeaponRecord record{
        .equipped = value(weapon),
        .owned = bought ? *bought : value(weapon + "unlocked"),
        .level = value(weapon + "level"),
        .xp = value(weapon + "xp"),
        .xptolevelup = value(weapon + "xptolevelup"),
        .damage = value(weapon + "damage"),
        .finalfound = value("final" + weapon + "found"),
    };
    for (int level = 1; level <= 20; ++level)
        if (double* flag = find_value("drawchange" + weapon + std::to_string(level)))
            record.evolutions.push_back({level, *flag});

    constexpr std::pair<Mod, const char*> mods[] = {{Mod::frost, "frost"},
                                                    {Mod::poison, "poison"},
                                                    {Mod::shock, "shock"},
                                                    {Mod::explode, "explode"}};
    for (auto [mod, name] : mods)
        if (double* unlocked = find_value(weapon + name + "unlocked"))
            record.mods.push_back({mod, *unlocked, value(weapon + name + "activated")});
    return record;
}

}  // namespace

const std::array<WeaponRecord, weapon_count> weapons{
    record("pistol"),      record("shotgun"),  record("assaultrifle"), record("rocket"),
    record("sniperrifle"), record("bomb"),     record("mine"),         record("boomerang"),
    record("spikegun"),    record("bladegun"), record("flamethrower"), record("laser"),
    record("bow"),         record("fireball"), record("slimegun"),
};

void take_in_hand(Weapon weapon) {
    for (const WeaponRecord& it : weapons) it.equipped = 0;
    weapons[weapon].equipped = 1;
}

int form_of(Weapon weapon) {
    const WeaponRecord& record = weapons[weapon];
    return static_cast<int>(std::ranges::count_if(
        record.evolutions, [&](const auto& it) { return it.level <= record.level; }));
}

void set_damage(Weapon weapon) {
    const double level = std::clamp(weapons[weapon].level, 1.0, 20.0);
    weapons[weapon].damage = damage[static_cast<int>(level) - 1][weapon];
}
