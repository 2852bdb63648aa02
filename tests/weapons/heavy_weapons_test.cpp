// Bomb, mine, rocket, blade, laser and flame, and the gates that some of them open.
#include "game/level/effects/effects.h"
#include "game/weapons/shots/obj_blade.h"
#include "game/weapons/shots/obj_bomb.h"
#include "game/weapons/shots/obj_mine.h"
#include "game/weapons/shots/obj_rocket.h"
#include "tests/armed.h"

namespace {

struct HeavyWeapon : Armed {
    HeavyWeapon() { hero.x = 400; }

    void arm(Weapon weapon, double level = 1) {
        equip_weapon(weapon);
        weapons[weapon].level = level;
    }
    // Fires as a button does, and returns for how many frames any shot is seen.
    int life_of_a_shot() {
        hero.fireassault = 1;
        hero.shoot();
        int frames = 0;
        for (scene.run(1); scene.first<HeroShot>() && frames < 1000; scene.run(1)) ++frames;
        return frames;
    }
};
using AssaultRifle = HeavyWeapon;
using AutomaticWeapon = HeavyWeapon;
using Blade = HeavyWeapon;
using Bomb = HeavyWeapon;
using Flame = HeavyWeapon;
using Laser = HeavyWeapon;
using Mine = HeavyWeapon;
using Rocket = HeavyWeapon;

TEST(Gates, OpenOnlyToTheirOwnWeapons) {
    const std::pair<const char*, SetOf<Weapon>> gates[] = {
        {"obj_gate1", {bomb}}, {"obj_gate2", {bladegun, flamethrower}}, {"obj_gate3", {laser}}};
    for (const auto& [kind, opened_by] : gates)
        for (int number = 0; number < weapon_count; ++number)
            for (const double level : {1, 10, 20})
                for (const int side : {left, right}) {
                    const auto weapon = static_cast<Weapon>(number);
                    Scene scene;
                    scene.lay_floor();
                    obj_player& hero = scene.hero(400);
                    scene.create(kind, 384 + 64 * side, floor_y - 32);
                    equip_weapon(weapon);
                    weapons[weapon].level = level;
                    state.energywavebought = 1;
                    hero.facing = side;
                    hero.strike();
                    for (int frame = 0; frame < 10; ++frame) hero.shoot(), scene.run(1);
                    scene.run(45);

                    const bool grenade = weapon == assaultrifle && level == 20;
                    if (grenade && opened_by.has(bomb)) continue;  // it flies over such a low gate
                    const bool opens = opened_by.has(weapon);
                    EXPECT_EQ(scene.count<Gate>(), opens ? 0 : 1)
                        << kind << ", weapon " << number << ", level " << level << ", " << side;
                    EXPECT_EQ(scene.count<obj_decoparts>(), opens ? 4 : 0);
                }
}

TEST_F(HeavyWeapon, ShotsEndOnTimeIfTheyHitNothing) {
    struct Case {
        Weapon weapon;
        double level, hero_level;
        int frames;
    };
    for (const Case it : {Case{bomb, 1, 1, 40 + 13},
                          {mine, 1, 1, 601 + 13},
                          {rocket, 1, 1, 20 + 11},
                          {rocket, 9, 1, 30 + 11},
                          {rocket, 14, 1, 40 + 11},
                          {laser, 20, 19, 3},
                          {laser, 1, 20, 6},
                          {flamethrower, 3, 1, 6},
                          {flamethrower, 20, 1, 11}}) {
        arm(it.weapon, it.level);
        state.level = it.hero_level;
        EXPECT_EQ(life_of_a_shot(), it.frames) << it.weapon << " at level " << it.level;
    }
    arm(rocket, 10);  // it has no fuse, but the room has an end
    EXPECT_LT(life_of_a_shot(), 1000);
}

TEST_F(HeavyWeapon, FiresMoreShotsInLaterForms) {
    const std::pair<Weapon, std::array<int, 7>> cases[] = {{rocket, {1, 1, 1, 1, 2, 3, 3}},
                                                           {laser, {1, 1, 1, 1, 2, 2, 2}},
                                                           {bladegun, {1, 1, 2, 3, 3, 3, 8}},
                                                           {flamethrower, {1, 1, 1, 1, 1, 1, 2}}};
    constexpr double levels[] = {3, 4, 9, 10, 16, 19, 20};
    hero.fireassault = 5;
    for (const auto& [weapon, shots] : cases)
        for (std::size_t form = 0; form < shots.size(); ++form) {
            arm(weapon, levels[form]);
            fire(0);
            EXPECT_EQ(scene.count<HeroShot>(), shots[form]) << weapon << " in form " << form;
            hero.remove_all<HeroShot>();
        }
}

TEST_F(Bomb, BouncesAlongTheFloorAndOffAWall) {
    for (int cell = 1; cell <= 3; ++cell) scene.create<obj_wall>(512, floor_y - 32 * cell);
    arm(bomb);
    fire(0);
    const auto& it = *scene.first<obj_bomb>();
    for (int frame = 0; frame < 38; ++frame) {
        scene.run(1);
        ASSERT_FALSE(it.touching<Solid>()) << frame;
    }
    EXPECT_EQ(it.hspeed, -5);
}

TEST_F(Bomb, HurtsOneEnemyAndBossesLast) {
    Dummy &boss = add_dummy<DummyOf<Foe::old_wolf>>(480), &ent = add_dummy<DummyOf<Foe::ent>>(480);
    arm(bomb);
    scene.charge_shot();
    fire(30);
    EXPECT_EQ(ent.lost(), 3 * state.bombdamage);
    EXPECT_EQ(boss.lost(), 0);
    EXPECT_EQ(scene.count<obj_bomb>(), 0);
}

TEST_F(HeavyWeapon, BombsAndMinesExplodeInWater) {
    for (const Weapon weapon : {bomb, mine}) {
        arm(weapon);
        fire(0);
        auto& shot = *scene.first<HeroShot>();
        shot.x = 716, shot.y = 190, shot.hspeed = shot.vspeed = 0;
        scene.create<obj_watersurface>(700, 192);
        scene.run(11);
        auto& swimmer = scene.create<Dummy>(shot.x + 35, shot.y);  // beyond all but the blast
        scene.run(20);
        EXPECT_EQ(swimmer.lost(), 1) << weapon;
        EXPECT_EQ(scene.count<HeroShot>(), 0);
        swimmer.remove();
    }
}

TEST_F(AssaultRifle, LobsAGrenadeInItsFinalForm) {
    scene.create<obj_gate1>(512, floor_y - 64);
    arm(assaultrifle, 20);
    scene.charge_shot();
    hero.fireassault = 0;
    fire(0);
    EXPECT_FALSE(scene.first<obj_bomb>()->big);
    scene.run(20);
    EXPECT_EQ(scene.count<Gate>(), 0);
}

TEST_F(AutomaticWeapon, FiresOneShotPerTap) {
    for (const Weapon weapon : {assaultrifle, flamethrower})
        for (const double level : {1, 4, 7, 14})
            for (int phase = 0; phase < 10; ++phase) {
                arm(weapon, level);
                hero.fireassault = phase;
                scene.hold(Key::z, 1);
                int most = 0;
                for (int frame = 0; frame < 12; ++frame, scene.run(1))
                    most = std::max(most, scene.count<HeroShot>());
                EXPECT_EQ(most, 1) << weapon << ", level " << level << ", phase " << phase;
                hero.remove_all<HeroShot>();
            }
}

TEST_F(Flame, DoesNotUseUpTheCharge) {
    arm(flamethrower);
    scene.charge_shot();
    const double charge = state.chargecount;
    fire(1);
    EXPECT_EQ(state.chargecount, charge);
}

TEST_F(Mine, ArmsThenHurtsOneEnemyOfEachKind) {
    Dummy &first = add_dummy(420), &second = add_dummy(420);
    Dummy& beside = add_dummy<OtherDummy>(455);  // reached only by the flare of the first hit
    arm(mine);
    fire(9);
    EXPECT_EQ(first.lost(), 0);
    scene.run(30);
    EXPECT_EQ(first.lost(), 1);
    EXPECT_EQ(second.lost(), 0);
    EXPECT_EQ(beside.lost(), 1);

    for (int more = 0; more < 20; ++more) fire(0);
    EXPECT_EQ(scene.count<obj_mine>(), 16);
}

TEST_F(Rocket, HomesInFromLevelTen) {
    auto& above = scene.create<Dummy>(520, 330);
    for (const double level : {9, 10, 20}) {
        above.hp = 100;
        arm(rocket, level);
        fire(100);
        EXPECT_EQ(above.lost(), level == 9 ? 0 : level == 10 ? 1 : 3) << level;
    }
}

TEST_F(Rocket, HomesInOnNearbyEnemiesToo) {
    for (const double level : {10, 14, 17, 20})
        for (const int side : {left, right})
            for (const double away : {80, 110, 140}) {
                arm(rocket, level);
                hero.facing = side;
                state.health = state.maxhp;  // it shoots back
                Enemy& turret = scene.put_on_floor("obj_shooter2", hero.x + away * side);
                turret.hp = 100;
                fire(60);
                EXPECT_LT(turret.hp, 100) << level << ' ' << away * side;
                turret.remove();
                hero.remove_all<HeroShot>();
            }
}

TEST_F(Rocket, StaysWhereItExplodes) {
    add_dummy(450);
    arm(rocket, 20);
    fire(3);
    const auto& it = *scene.first<obj_rocket>();
    const double x = it.x, y = it.y;
    scene.run(8);
    EXPECT_EQ(std::pair(it.x, it.y), std::pair(x, y));
}

TEST_F(Blade, PiercesFromLevelTenAndAppliesAModOnce) {
    Dummy &near = add_dummy(470), &far = add_dummy<OtherDummy>(530);
    state.bladegunpoisonactivated = 1;
    arm(bladegun, 1);
    fire(20);
    EXPECT_EQ(near.lost(), 1 + 1);  // the blade, and its poison
    EXPECT_EQ(far.lost(), 0);

    arm(bladegun, 10);
    fire(20);
    EXPECT_GT(far.lost(), 0);
    EXPECT_FALSE(far.poisoned);
}

TEST_F(Blade, NeverSkipsAnApproachingEnemy) {
    for (const auto& [level, blades] : {std::pair{1, 1}, {10, 3}})
        for (int start = 500; start < 550; ++start) {
            arm(bladegun, level);
            Enemy& bandit = scene.put_on_floor("obj_knifebandit", start);
            bandit.facing = left;
            bandit.hp = 99;
            fire(20);
            EXPECT_EQ(99 - bandit.hp, blades) << start;
            bandit.remove();
            hero.remove_all<obj_blade>();
        }
}

TEST_F(Blade, NeverStartsInTheFloor) {
    for (const double level : {1, 7, 10, 14, 17})
        for (const bool charged : {false, true}) {
            if (charged) scene.charge_shot();
            arm(bladegun, level);
            fire(0);
            const int fired = scene.count<obj_blade>();
            scene.run(12);
            EXPECT_EQ(scene.count<obj_blade>(), fired) << level << (charged ? " charged" : "");
            hero.remove_all<obj_blade>();
        }
}

TEST_F(Laser, HurtsInEachFrameThroughWalls) {
    scene.create<obj_wall>(512, floor_y - 32);
    Dummy& dummy = add_dummy(800);
    arm(laser);
    life_of_a_shot();
    EXPECT_EQ(dummy.lost(), 3);

    scene.run(20);
    fire(0);
    equip_weapon(pistol);
    scene.run(1);
    EXPECT_EQ(dummy.lost(), 3);
    EXPECT_TRUE(dummy.stunned);
}

}  // namespace
