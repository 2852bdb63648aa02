#include "game/state/weapons.h"

#include "game/state/limits.h"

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

// The experience that takes a weapon to its next level.
constexpr double xp_needed[20][weapon_count] = {
    // pistol      rifle       sniper       mine       spikes       flames        bow        slime
    //      shotgun     rocket       bomb     boomerang      blades       laser         webs
    {    7,   60,  135,   40,   40,   60,   30,  180,   40,  140,  150,  150,   20,   20,   30},
    {   37,   80,  175,   60,   50,   75,   40,  240,   50,  170,  225,  225,   22,   22,   32},
    {   57,  220,  215,   80,   60,   90,   50,  300,   60,  200,  300,  300,   24,   24,   34},
    {  150,  400,  325,  100,   70,  105,   60,  360,   70,  230,  375,  380,   26,   26,   36},
    {  200,  600,  450,  120,   80,  120,   70,  420,   80,  260,  450,  460,   60,   28,   38},
    {  300,  700,  525,  140,   90,  135,   80,  480,   90,  290,  525,  540,   64,   30,   40},
    {  400,  800,  900,  160,  100,  150,   90,  540,  100,  400,  600,  620,   68,   32,   42},
    {  460,  900,  975,  180,  115,  165,  100,  600,  110,  810,  675,  700,   72,   34,   44},
    {  570, 1000, 1050,  200,  130,  180,  110,  660,  120,  910,  750,  780,   76,   36,   46},
    {  680, 1100, 1325,  220,  145,  200,  120,  720,  130, 1010,  825,  860,  110,   38,   48},
    {  780, 1150, 1400,  240,  160,  220,  130,  750,  140, 1110,  900,  940,  114,   40,   50},
    {  880, 1200, 1475,  260,  175,  240,  140,  780,  150, 1210,  975, 1020,  118,   42,   52},
    {  980, 1250, 1550,  280,  190,  260,  150,  810,  160, 1310, 1050, 1100,  122,   44,   54},
    { 1080, 1300, 1200,  400,  205,  280,  160,  840,  170, 1410, 1125, 1180,  126,   46,   56},
    { 1180, 1350, 1300,  440,  220,  300,  170,  870,  180, 1510, 1200, 1260,  130,   48,   58},
    { 1280, 1400, 1400,  480,  235,  320,  180,  900,  190, 1610, 1275, 1340,  134,   50,   60},
    { 1380, 1450, 2000,  800,  250,  340,  190,  930,  200, 1710, 1350, 1420,  138,   52,   62},
    { 1480, 1500, 2100,  880,  265,  360,  200,  960,  210, 1810, 1425, 1500,  142,   54,   64},
    { 1580, 1550, 2200,  960,  280,  380,  210,  990,  220, 1910, 1500, 1650,  146,   56,   66},
    { 1700, 2600, 3500, 5000, 2000,  400,  250, 1000,  250, 2010, 2000, 1800, 1800, 1800, 1800},
};
// clang-format on

double& value(const std::string& name) { return *find_value(name); }

// A weapon's values are named after it. Which of these names exist shows its evolutions and mods.
WeaponState state_of(const std::string& weapon) {
    double* bought = find_value(weapon + "bought");
    WeaponState it{
        .equipped = value(weapon),
        .owned = bought ? *bought : value(weapon + "unlocked"),
        .level = value(weapon + "level"),
        .xp = value(weapon + "xp"),
        .xptolevelup = value(weapon + "xptolevelup"),
        .damage = value(weapon + "damage"),
        .finalfound = value("final" + weapon + "found"),
    };
    for (int level = 1; level <= max_level; ++level)
        if (double* flag = find_value("drawchange" + weapon + std::to_string(level)))
            it.evolutions.push_back({level, *flag});

    constexpr std::pair<Mod, const char*> mods[] = {{Mod::frost, "frost"},
                                                    {Mod::poison, "poison"},
                                                    {Mod::shock, "shock"},
                                                    {Mod::explode, "explode"}};
    for (auto [mod, name] : mods)
        if (double* unlocked = find_value(weapon + name + "unlocked"))
            it.mods.push_back({mod, *unlocked, value(weapon + name + "activated")});
    return it;
}

}  // namespace

const std::array<WeaponState, weapon_count> weapons{
    state_of("pistol"),      state_of("shotgun"),  state_of("assaultrifle"), state_of("rocket"),
    state_of("sniperrifle"), state_of("bomb"),     state_of("mine"),         state_of("boomerang"),
    state_of("spikegun"),    state_of("bladegun"), state_of("flamethrower"), state_of("laser"),
    state_of("bow"),         state_of("fireball"), state_of("slimegun"),
};

void equip_weapon(Weapon weapon) {
    for (const WeaponState& it : weapons) it.equipped = 0;
    weapons[weapon].equipped = 1;
}

Weapon equipped_weapon() {
    int weapon = 0;
    while (weapon < weapon_count - 1 && weapons[weapon].equipped != 1) ++weapon;
    return static_cast<Weapon>(weapon);
}

int form_of(Weapon weapon) {
    const WeaponState& it = weapons[weapon];
    return static_cast<int>(std::ranges::count_if(
        it.evolutions, [&](const auto& evolution) { return evolution.level <= it.level; }));
}

static std::size_t row_of(Weapon weapon) {
    return static_cast<std::size_t>(std::clamp(weapons[weapon].level, 1.0, max_level)) - 1;
}

void set_damage(Weapon weapon) { weapons[weapon].damage = damage[row_of(weapon)][weapon]; }

void set_xp_needed(Weapon weapon) {
    weapons[weapon].xptolevelup = xp_needed[row_of(weapon)][weapon];
}
