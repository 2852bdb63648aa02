#include "game/weapons/cards/evolutions.h"

#include "sprites/cards.h"
#include "sprites/weapons.h"

#include <algorithm>

namespace {

// clang-format off
constexpr Evolution evolutions[] = {
    {pistol, 4, "Your Pistol is now the Sulking Eagle!",
     {"Damage Increased", "Bigger Bullets", "Looks Cooler"}},
    {pistol, 7, "Your Pistol is now the QV Seven-Five!",
     {"Damage Increased", "Shoots Two Bullets", "Less Recoil"}},
    {pistol, 10, "Your Pistol is now the Judge!",
     {"Damage Increased", "Shoots 2 Larger Bullets", "Devastating Concentration"}},
    {pistol, 14, "Your Pistol is now Vorn's Vengeance!",
     {"Shoots Three Bullets", "More Spread", "Devastating Center Bullet"}},
    {pistol, 17, "Your Pistol is now the Marrowind!",
     {"Damage Increased", "Shoots 4 Bullets", "Wider Spread"}},
    {pistol, 20, "Your Pistol is now the Major Tom!",
     {"Damage Increased", "Shoots Mini-Missile", "Two Spread Bullets"}},
    {shotgun, 4, "Your Shotgun is now the Model 50 Observer!",
     {"Damage Increased", "More Bullets", "Wider Spread"}},
    {shotgun, 7, "Your Shotgun is now the Anarchy Assault 66!",
     {"Damage Increased", "Accurate Middle Bullet", "Spread Increased"}},
    {shotgun, 10, "Your Shotgun is now the Terminator!",
     {"Damage Increased", "More Bullets", "Spread Increased"}},
    {shotgun, 14, "Your Shotgun is now the Bone Maker!",
     {"Damage Increased", "More, Larger Bullets", "Spread Increased"}},
    {shotgun, 17, "Your Shotgun is now the Murphy's Law!",
     {"Damage Increased", "Even more Bullets", "Huge Spread"}},
    {shotgun, 20, "Your Shotgun is now Hades Resolve!",
     {"Extreme Damage", "Shoots Mini Grenades", "Max Bullets"}},
    {assaultrifle, 4, "Your Assault Rifle is now the Tac-15!",
     {"Higher DPS", "Faster Fire Rate", "More Accurate"}},
    {assaultrifle, 7, "Your Assault Rifle is now the F10,000 AR!",
     {"Larger Bullets", "Faster Fire Rate", "Higher DPS"}},
    {assaultrifle, 10, "Your Assault Rifle is now the M3 Pulse!",
     {"Higher DPS", "Dual Bullets", "Medium Fire Rate"}},
    {assaultrifle, 14, "Your Assault Rifle is now the First Blood!",
     {"Damage Increased", "Burst Fire", "More Accurate"}},
    {assaultrifle, 17, "Your Assault Rifle is now Ol' Painless!",
     {"Higher DPS", "Dual Bullets", "Super Fast"}},
    {assaultrifle, 20, "Your Assault Rifle is now Athena's Demise!",
     {"Damage Increased", "Incredibly Fast", "Additional Grenade Shot"}},
    {rocket, 4, "Your RPG is now the RPG 7A!",
     {"Damage Increased", "Longer Range", "Bigger Rockets"}},
    {rocket, 7, "Your RPG is now the SMAW!",
     {"Damage Increased", "Huge Rockets", "Massive Explosions"}},
    {rocket, 10, "Your RPG is now the Hellfire!",
     {"Damage Increased", "Heat-Seeking", "Mini Rockets"}},
    {rocket, 14, "Your RPG is now The Talgrim!",
     {"Damage Increased", "Heat-Seeking", "Dual Rockets"}},
    {rocket, 17, "Your RPG is now the Balor Buster!",
     {"Speed Increase", "Heat-Seeking", "Triple Rockets"}},
    {rocket, 20, "Your RPG is now Apollo's Creed!",
     {"Damage Increased", "Insane Heat-Seeking", "Rising Missile Clusters"}},
    {sniperrifle, 4, "Your Sniper Rifle is now the Kessarin SBD!",
     {"Damage Increased", "More Accurate"}},
    {sniperrifle, 7, "Your Sniper Rifle is now the LongBow!",
     {"Damage Increased", "More Accurate"}},
    {sniperrifle, 10, "Your Sniper Rifle is now the T50 Pelloway!",
     {"Damage Increased", "More Accurate"}},
    {sniperrifle, 14, "Your Sniper Rifle is now the Tovell!",
     {"Damage Increased", "More Accurate"}},
    {sniperrifle, 17, "Your Sniper Rifle is now Pepper!",
     {"Damage Increased", "More Accurate"}},
    {sniperrifle, 20, "Your Sniper Rifle is now the Pointe Blank!",
     {"Damage Increased", "More Accurate"}},
    {bomb, 5, "Your Bomb is now the Bomb Mk2!",
     {"Damage Increased", "Bigger Explosion"}},
    {bomb, 10, "Your Bomb is now the Bomb Mk3!",
     {"Damage Increased", "Bigger Explosion"}},
    {bomb, 20, "Your Bomb is now the Bomb Mk4!",
     {"Damage Increased", "Bigger Explosion"}},
    {mine, 5, "Your Mine is now the Mine Mk2!",
     {"Damage Increased", "Bigger Explosion"}},
    {mine, 10, "Your Mine is now the Mine Mk3!",
     {"Damage Increased", "Bigger Explosion"}},
    {mine, 20, "Your Mine is now the Mine Mk4!",
     {"Damage Increased", "Bigger Explosion"}},
    {boomerang, 4, "Your Boomerang is now the Ol' Faithful!",
     {"Damage Increased", "Faster Rotation", "5 Boomerangs at Once"}},
    {boomerang, 7, "Your Boomerang is now the Windseer!",
     {"Damage Increased", "Faster Rotation", "6 Boomerangs at Once"}},
    {boomerang, 10, "Your Boomerang is now the Outback!",
     {"Damage Increased", "Faster Rotation", "7 Boomerangs at Once"}},
    {boomerang, 14, "Your Boomerang is now the Bladerang!",
     {"Damage Increased", "Faster Rotation", "8 Boomerangs at Once"}},
    {boomerang, 17, "Your Boomerang is now the Starcatcher!",
     {"Damage Increased", "Faster Rotation", "9 Boomerangs at Once"}},
    {boomerang, 20, "Your Boomerang is now the Harpies Wing!",
     {"Damage Increased", "Faster Rotation", "12 Boomerangs at Once"}},
    {spikegun, 4, "Your Spike Gun is now the LT Spike Deluxe!",
     {"Damage Increased"}},
    {spikegun, 7, "Your Spike Gun is now the LT Spike Supreme!",
     {"Damage Increased", "Bigger Spikes"}},
    {spikegun, 10, "Your Spike Gun is now the LT Spike Ultra!",
     {"Damage Increased", "Bigger Spikes"}},
    {spikegun, 14, "Your Spike Gun is now the HT Piercer!",
     {"Damage Increased", "Bigger Spikes"}},
    {spikegun, 17, "Your Spike Gun is now the HT Supreme!",
     {"Damage Increased", "Bigger Spikes"}},
    {spikegun, 20, "Your Spike Gun is now the HT Ultra!",
     {"Damage Increased", "Bigger Spikes"}},
    {bladegun, 4, "Your Bladegun is now the BladeMaker 22!",
     {"Damage Increased", "Bigger Blades", "Bounces off Walls"}},
    {bladegun, 7, "Your Bladegun is now the DualBlade!",
     {"Damage Increased", "Dual Blades", "Stronger Arc"}},
    {bladegun, 10, "Your Bladegun is now the BM Trinity!",
     {"Damage Increased", "Three Blades", "Goes through Enemies"}},
    {bladegun, 14, "Your Bladegun is now The Screamer!",
     {"Damage Increased", "Tri-Shot", "Mini-Blades"}},
    {bladegun, 17, "Your Bladegun is now the Planet Grinder!",
     {"Damage Increased", "Tri-Shot", "Bigger Blades"}},
    {bladegun, 20, "Your Bladegun is now Pluto's Nightmare!",
     {"Damage Increased", "4 Way Shot", "Supplemental Angles"}},
    {flamethrower, 4, "Your Flamethrower is now the Whelp!",
     {"Damage Increased", "Longer Flame", "Faster Rate"}},
    {flamethrower, 7, "Your Flamethrower is now the Wyvern!",
     {"Damage Increased", "Longer Flame", "Faster Rate"}},
    {flamethrower, 10, "Your Flamethrower is now the Embermouth!",
     {"Damage Increased", "Longer Flame", "Faster Rate"}},
    {flamethrower, 14, "Your Flamethrower is now Desperate Thorn!",
     {"Damage Increased", "Longer Flame", "Faster Rate"}},
    {flamethrower, 17, "Your Flamethrower is now the Saphira!",
     {"Damage Increased", "Longer Flame", "Faster Rate"}},
    {flamethrower, 20, "Your Flamethrower is now Hepahaestus!",
     {"Damage Increased", "Longer Flame", "Faster Rate"}},
    {laser, 4, "Your Laser is now the Phase Rifle!",
     {"Damage Increased", "Wider Beam"}},
    {laser, 7, "Your Laser is now the Photon Cannon Mk2!",
     {"Damage Increased", "Wide Beam"}},
    {laser, 10, "Your Laser is now Veziviv's Sunbeam!",
     {"Damage Increased", "Widest Beam"}},
    {laser, 14, "Your Laser is now The Sandman!",
     {"Damage Increased", "Dual Laser", "Mini Beams"}},
    {laser, 17, "Your Laser is now the Eraser!",
     {"Damage Increased", "Dual Laser", "Wider Beams"}},
    {laser, 20, "Your Laser is now the Regal Zeus!",
     {"Damage Increased", "Dual Laser", "Growing Beams"}},
    {bow, 5, "Your Bow is now the Sherwood Cross!",
     {"Damage Increased", "Two Arrows", "Slight Spread"}},
    {bow, 10, "Your Bow is now the Mirkwood Bow!",
     {"Damage Increased", "Three Arrows", "Blessed by Elves"}},
    {bow, 20, "Your Bow is now the Queen's Vengeance!",
     {"Damage Increased", "Four Arrows", "Maximum Spread"}},
    {fireball, 5, "Your Web Shooters now use Basilica Web!",
     {"Damages Enemies", "Holds Enemies Longer", "Bigger Projectile"}},
    {fireball, 10, "Your Web Shooters now use Black Widow Web!",
     {"Damage Increased", "Holds Enemies Longer", "Bigger Projectile"}},
    {fireball, 20, "Your Web Shooters now use Acromantula Web!",
     {"Damage Increased", "Holds Enemies Longer", "Infused with Magic"}},
    {slimegun, 5, "Your Slimegun is now the Pimbleton Blaster!",
     {"Damage Increased", "Bigger Projectile", "Bounces up walls"}},
    {slimegun, 10, "Your Slimegun is now the Ecto 21!",
     {"Damage Increased", "Bigger Projectile", "Longer Life Span"}},
    {slimegun, 20, "Your Slimegun is now the Mass Hysteria!",
     {"Damage Increased", "Mini Mini-Zave Projectiles", "Longer Life Span"}},
};

// Some screens word a headline differently.
constexpr struct {
    Weapon weapon;
    int level;
    Layout layout;
    const char* headline;
} other_words[] = {
    {shotgun, 4, layout_b, "Your Shotgun is now the Model 50!"},
    {shotgun, 20, layout_c, "Your Shotgun is now the Hades Resolve!"},
    {shotgun, 20, layout_d, "Your Shotgun is now the Hades Resolve!"},
    {assaultrifle, 7, layout_b, "Your Assault Rifle is now the F10,000!"},
    {assaultrifle, 20, layout_b, "Your Assault Rifle is Athena's Demise!"},
    {boomerang, 20, layout_b, "Your Boomerang is the Harpies Wing!"},
    {spikegun, 4, layout_c, "Your Spike Gun is now the Light Spike Deluxe!"},
    {flamethrower, 14, layout_b, "Your Flamethrower is now the Desperate Thorn!"},
    {flamethrower, 14, layout_c, "Your Flamethrower is now the Desperate Thorn!"},
    {flamethrower, 14, layout_d, "Your Flamethrower is now the Desperate Thorn!"},
    {laser, 4, layout_d, "Your Laser is now Phase Rifle!"},
    {laser, 7, layout_b, "Your Laser is now the Photon Cannon!"},
    {fireball, 10, layout_b, "Your Webs are now Black Widow Webs!"},
    {fireball, 20, layout_b, "Your Webs are now Acromantula Webs!"},
    {slimegun, 5, layout_b, "Your Slimegun is now Pimbleton Blaster!"},
};

// The narrowest screen breaks these into two lines.
constexpr struct {
    Weapon weapon;
    int from_level, to_level;
    std::string_view after;
} breaks_in_b[] = {
    {shotgun, 7, 7, "is now the"},
    {spikegun, 4, 17, "is now the"},
    {bladegun, 4, 20, "is now"},
    {flamethrower, 4, 20, "is now"},
    {sniperrifle, 4, 20, "is now"},
};

// Where a new form's picture stops shrinking on its card. The more of these it is still above, the
// faster it shrinks.
constexpr struct {
    Weapon weapon;
    int from_level, to_level;
    double floor, floor_in_c;
} floors[] = {
    {pistol, 1, 20, 10, 14},
    {shotgun, 1, 20, 10, 14},
    {assaultrifle, 1, 20, 10, 14},
    {rocket, 1, 16, 8, 14},
    {rocket, 17, 20, 7, 11},
    {sniperrifle, 1, 20, 10, 14},
    {bomb, 1, 20, 8, 14},
    {mine, 1, 20, 10, 14},
    {boomerang, 1, 20, 4, 9},
    {spikegun, 1, 20, 8, 14},
    {spikegun, 20, 20, 7, 12},
    {bladegun, 1, 9, 10, 14},
    {bladegun, 10, 20, 8, 12},
    {flamethrower, 1, 13, 10, 14},
    {flamethrower, 14, 20, 8, 14},
    {flamethrower, 17, 20, 6, 11},
    {flamethrower, 20, 20, 5, 10},
    {laser, 1, 9, 10, 14},
    {laser, 10, 20, 8, 14},
    {laser, 20, 20, 7, 12},
    {bow, 1, 20, 10, 14},
    {bow, 1, 19, 6, 10},
    {bow, 20, 20, 5, 8},
    {fireball, 1, 20, 8, 12},
    {slimegun, 1, 5, 12, 16},
    {slimegun, 6, 20, 11, 15},
};
// clang-format on

constexpr const Sprite* pictures[weapon_count][7] = {
    {&spr_pistolmenu, &spr_pistolmenu2, &spr_pistolmenu3, &spr_pistolmenu4, &spr_pistolmenu5,
     &spr_pistolmenu6, &spr_pistolmenu7},
    {&spr_shotgunmenu, &spr_shotgunmenu2, &spr_shotgunmenu3, &spr_shotgunmenu4, &spr_shotgunmenu5,
     &spr_shotgunmenu6, &spr_shotgunmenu7},
    {&spr_assaultriflemenu, &spr_assaultmenu2, &spr_assaultmenu3, &spr_assaultmenu4,
     &spr_assaultmenu5, &spr_assaultmenu6, &spr_assaultmenu7},
    {&spr_rocketlaunchermenu, &spr_rocketlaunchermenu2, &spr_rocketlaunchermenu3,
     &spr_rocketlaunchermenu4, &spr_rocketlaunchermenu5, &spr_rocketlaunchermenu6,
     &spr_rocketlaunchermenu7},
    {&spr_snipermenu, &spr_snipermenu2, &spr_snipermenu3, &spr_snipermenu4, &spr_snipermenu5,
     &spr_snipermenu6, &spr_snipermenu7},
    {},
    {},
    {&spr_boomerangmenu, &spr_boomerangmenu2, &spr_boomerangmenu3, &spr_boomerangmenu4,
     &spr_boomerangmenu5, &spr_boomerangmenu6, &spr_boomerangmenu7},
    {&spr_spikegunmenu, &spr_spikegunmenu2, &spr_spikegunmenu3, &spr_spikegunmenu4,
     &spr_spikegunmenu5, &spr_spikegunmenu6, &spr_spikegunmenu7},
    {&spr_bladegunmenu, &spr_bladegunmenu2, &spr_bladegunmenu3, &spr_bladegunmenu4,
     &spr_bladegunmenu5, &spr_bladegunmenu6, &spr_bladegunmenu7},
    {&spr_flamethrowermenu, &spr_flamethrowermenu2, &spr_flamethrowermenu3, &spr_flamethrowermenu4,
     &spr_flamethrowermenu5, &spr_flamethrowermenu6, &spr_flamethrowermenu7},
    {&spr_lasermenu, &spr_lasermenu2, &spr_lasermenu3, &spr_lasermenu4, &spr_lasermenu5,
     &spr_lasermenu6, &spr_lasermenu7},
    {&spr_bow, &spr_bow2, &spr_bow3, &spr_bow4},
    {&spr_webprojectile, &spr_webprojectile2, &spr_webprojectile3, &spr_webprojectile4},
    {&spr_menuslimegun1, &spr_menuslimegun2, &spr_menuslimegun3, &spr_menuslimegun4},
};

}  // namespace

const Evolution& evolution_of(Weapon weapon) {
    const Evolution* latest = nullptr;
    for (const Evolution& it : evolutions)
        if (it.weapon == weapon && (!latest || it.level <= weapons[weapon].level)) latest = &it;
    return *latest;
}

std::string Evolution::headline_in(Layout layout) const {
    std::string text = headline;
    for (const auto& it : other_words)
        if (it.weapon == weapon && it.level == level && it.layout == layout) text = it.headline;
    for (const auto& it : breaks_in_b)
        if (layout == layout_b && it.weapon == weapon && it.from_level <= level &&
            level <= it.to_level)
            text[text.find(it.after) + it.after.size()] = '\n';
    return text;
}

double Evolution::shrink(double size, Layout layout) const {
    for (const auto& it : floors) {
        if (it.weapon != weapon || level < it.from_level || level > it.to_level) continue;
        if (size > (layout == layout_c ? it.floor_in_c : it.floor)) size -= 0.5;
    }
    return size;
}

WeaponPicture menu_picture(Weapon weapon, int form) {
    if (weapon == bomb) return {spr_bombmenu, 4 * form};
    if (weapon == mine) return {spr_minemenu, 2 * form};
    return {*pictures[weapon][form], 0};
}
