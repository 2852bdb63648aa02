// Every attack against every kind of enemy: the damage of one hit, and its other effects.
#include "game/weapons/obj_sword.h"
#include "game/weapons/shots/hero_shot.h"
#include "sprites/bosses.h"
#include "tests/armed.h"

namespace {

// All weapons do 1.5 damage here, doubled by her strength.
constexpr double weapon_damage = 1.5, strength = 2;

struct Column {
    const char* name;
    Attack attack;
    Weapon in_hand;  // with the sword, one that has no mods
    double damage = weapon_damage * strength;
};
constexpr Column columns[] = {{"pistol", Attack::bullet, pistol},
                              {"sniper", Attack::sniper_bullet, sniperrifle},
                              {"sword", Attack::sword, bow, 2 * strength},
                              {"wave", Attack::energy_wave, bow, 3 * strength},
                              {"bomb", Attack::bomb, bomb},
                              {"blade", Attack::blade, bladegun},
                              {"laser", Attack::laser, laser},
                              {"flame", Attack::flame, flamethrower},
                              {"mine", Attack::mine, mine},
                              {"rocket", Attack::rocket, rocket},
                              {"boomerang", Attack::boomerang, boomerang},
                              {"spike", Attack::spike, spikegun},
                              {"arrow", Attack::arrow, bow},
                              {"web", Attack::web, fireball},
                              {"slime", Attack::slime, slimegun}};

// Each makes the kind, with its back to her unless it says otherwise.
Enemy& turned(int side, Scene& scene, const char* kind) {
    auto& it = dynamic_cast<Enemy&>(scene.create(kind, 700, 300));
    it.xscale = it.facing = side;
    return it;
}
Enemy& as_it_comes(Scene& scene, const char* kind) { return turned(right, scene, kind); }
Enemy& facing_her(Scene& scene, const char* kind) { return turned(left, scene, kind); }
Enemy& shield_down(Scene& scene, const char* kind) {
    Enemy& it = as_it_comes(scene, kind);
    it.sprite = &square;
    return it;
}
Enemy& crashed(Scene& scene, const char* kind) {
    Enemy& it = as_it_comes(scene, kind);
    it.sprite = &spr_queenbeehurt;
    return it;
}

struct Row {
    const char* kind;
    std::string_view mods;   // that work on it: frost, poison, shock, explode
    std::string_view cells;  // F it flashes, S it is stunned, -- it is not hurt, ? not checked
    Enemy& (*make)(Scene&, const char*) = as_it_comes;
};
// clang-format off
const Row rows[] = {
//                                   pistol   wave     laser    rocket   arrow
//                                      sniper   bomb     flame    boomerang web
//                                         sword    blade    mine     spike    slime
    {"obj_miniwolf",        "",     "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_minispider",      "",     "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_knifebandit",     "fpse", "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_wolf",            "fpse", "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_enemy2",          "fse",  "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_trex",            "",     "F. F. F. .. .. F. F. F. .. F. F. F. F. F. F."},
    {"obj_bat",             "fpse", "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_slime",           "fp",   "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_ghost",           "fpse", "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_shooter1",        "fpse", "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_shooter2",        "se",   "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_fireslime",       "fp",   "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_hulkingbandit",   "fpse", "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_firehulk",        "f",    "FS FS FS .S .. FS F. FS .. FS FS FS FS FS FS"},
    {"obj_skeleton",        "e",    "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_robowarrior",     "se",   "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_hopbot",          "se",   "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_circlebot",       "se",   "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_bomber",          "fse",  "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_skeletonwarrior", "e",    "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_shieldshooter",   "pse",  "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS", shield_down},
    {"obj_shieldshooter",   "pse",  "-- -- -- -- -- -- -- FS -- -- -- -- -- -- --"},
    {"obj_merman",          "pse",  "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_ent",             "pe",   "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_shieldbandit",    "fpe",  "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_shieldbandit",    "fpe",  "-- -- -- -- -- -- -- -- .. -- -- -- -- -- --", facing_her},
    {"obj_boss7claw",       "",     "?. ?. ?. ?. ?. ?. ?. ?. ?. ?. ?. ?. ?. ?. ?."},
    {"obj_minihovership",   "",     "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_minicolossus",    "",     "FS FS FS .S .. FS FS FS .. FS FS FS FS FS FS"},
    {"obj_minicarl",        "",     "F? F? F? .? .? F? F? F? .? F? F? F? F? F? F?"},
    {"obj_smallcarl",       "",     "F? F? F? .? .? F? F? F? .? F? F? F? F? F? F?"},
    {"obj_boss2",           "",     "F. F. F. .. .. F. F. F. .. F. F. F. F. F. F."},
    {"obj_boss3",           "",     "F. F. F. .. .. F. .. F. .. F. F. F. F. F. F."},
    {"obj_boss4",           "",     "F. F. F. .. .. .. .. .. .. F. .. F. F. F. F."},
    {"obj_boss5",           "",     "F. F. F. F. .. F. F. F. .. F. F. F. F. F. F.", crashed},
    {"obj_boss5",           "",     "-- -- F. -- .. -- -- -- .. -- -- -- -- -- --"},
    {"obj_boss7",           "",     "-- -- FS -- -- -- -- -- -- -- -- -- -- -- --"},
    {"obj_boss6",           "",     "F. F. F. F. .. F. F. F. .. F. F. F. F. F. F."},
    {"obj_finalboss",       "",     ".. .. F. .. .. .. .. .. .. .. .. .. .. .. .."},
};
// clang-format on

double damage_of(const Column& by, const Enemy& to) {
    const bool blob = to.is({Foe::small_blob, Foe::mini_blob});
    const bool boss = to.is({Foe::old_wolf, Foe::blob, Foe::web_spider, Foe::eagle, Foe::queen_bee,
                             Foe::colossus, Foe::villain});
    if (by.attack == Attack::sword && to.is(Foe::claw)) return 10 * strength;
    if (by.attack == Attack::blade && blob) return 0.2 * strength;
    if (by.attack == Attack::blade && boss) return to.is(Foe::old_wolf) ? 0.2 : 0.1;
    if (by.attack == Attack::boomerang && (blob || boss)) return 0.5;
    return by.damage;
}

Instance& launch(const Column& column, Scene& scene, obj_player& hero) {
    equip_weapon(column.in_hand);
    hero.fireassault = 1;
    if (column.attack != Attack::sword && column.attack != Attack::energy_wave) {
        fire_weapon(hero);
        if (column.attack == Attack::mine) scene.run(10);  // until it is armed
        return *scene.first<HeroShot>();
    }
    state.energywavebought = 1;
    hero.strike();
    scene.run(1);
    if (column.attack == Attack::sword) return *scene.first<obj_sword>();
    return *scene.first<HeroShot>();
}

// Just inside the attack's reach, on the side away from her. A spike feels 20 px ahead.
void put_in_the_way(Enemy& enemy, const Instance& attack, Attack kind) {
    const Box its = enemy.box(), reach = attack.box();
    const double edge = kind == Attack::sword   ? attack.x
                        : kind == Attack::spike ? reach.right + 15
                                                : reach.right - 3;
    enemy.x += edge - its.left;
    enemy.y += attack.y - (its.top + its.bottom) / 2;
}

void check(const Row& row, const Column& column, std::string_view cell,
           const WeaponState::ModSlot* mod) {
    Scene scene;
    scene.lay_floor();
    obj_player& hero = scene.hero(100);
    for (const WeaponState& it : weapons) it.level = 1, it.damage = weapon_damage;
    state.damagemultiplier = strength;
    if (mod) mod->activated = 1;
    Instance& attack = launch(column, scene, hero);
    Enemy& enemy = row.make(scene, row.kind);
    const bool hurt = cell != "--";
    enemy.hp = 100;
    put_in_the_way(enemy, attack, column.attack);

    attack.step();
    EXPECT_NEAR(100 - enemy.hp, hurt ? damage_of(column, enemy) : 0, tolerance);
    EXPECT_TRUE(cell[0] == '?' || enemy.flashing == (cell[0] == 'F')) << "flash";
    EXPECT_TRUE(cell[1] == '?' || (enemy.stunned || enemy.swordstunned) == (cell[1] == 'S'))
        << "stun";
    const bool learns = hurt && column.damage == weapon_damage * strength;
    EXPECT_EQ(weapons[column.in_hand].xp, learns ? 1 : 0);
    if (!mod) return;

    attack.remove();
    const double before = enemy.hp;
    scene.run(1);
    const auto which = static_cast<std::size_t>(mod->mod);
    const bool shows[] = {enemy.frozen, enemy.poisoned, enemy.shocked, enemy.hp < before};
    const bool sent = hurt && !(column.attack == Attack::boomerang && enemy.is(Foe::shield_bandit));
    EXPECT_EQ(shows[which], sent && row.mods.find("fpse"[which]) != std::string_view::npos)
        << "mod "
        << "fpse"[which];
}

TEST(Attacks, MatchTheTable) {
    for (const Row& row : rows)
        for (std::size_t n = 0; n < std::size(columns); ++n) {
            SCOPED_TRACE(std::string(columns[n].name) + " against " + row.kind);
            const std::string_view cell = row.cells.substr(3 * n, 2);
            const auto& mods = weapons[columns[n].in_hand].mods;
            if (mods.empty()) check(row, columns[n], cell, nullptr);
            for (const WeaponState::ModSlot& it : mods) check(row, columns[n], cell, &it);
        }
}

}  // namespace
