// The boomerang, the spike gun, the expansion's weapons and the sword.
#include "game/level/effects/effects.h"
#include "game/level/effects/popups.h"
#include "game/level/scenery/decorations.h"
#include "game/weapons/shots/obj_boomerangthrow.h"
#include "game/weapons/shots/obj_bowarrow.h"
#include "game/weapons/shots/obj_energywave.h"
#include "game/weapons/shots/obj_slimegunslime.h"
#include "game/weapons/shots/obj_spikegunspike.h"
#include "game/weapons/shots/obj_stickied.h"
#include "sprites/set7.h"
#include "tests/armed.h"

namespace {

using Boomerang = Armed;
using Spike = Armed;
using EnergyWave = Armed;
using Arrow = Armed;
using Darts = Armed;
using WebShot = Armed;
using SlimeShot = Armed;
using Swing = Armed;

TEST_F(Boomerang, HurtsOnItsWayOutAndBack) {
    equip_weapon(boomerang);
    scene.create<obj_wall>(128, floor_y - 32);
    Dummy& dummy = add_dummy(190);  // it strikes every 20 px: three times each way
    fire(30);
    EXPECT_EQ(dummy.lost(), 3);
    hero.x = 20;
    scene.run(40);
    EXPECT_EQ(dummy.lost(), 6);
    EXPECT_EQ(scene.count<obj_boomerangthrow>(), 1);
    scene.run(10);
    EXPECT_EQ(scene.count<obj_boomerangthrow>(), 0);
}

TEST_F(Boomerang, IsLimitedInNumberByLevel) {
    equip_weapon(boomerang);
    for (const auto& [level, most] : {std::pair{3, 4}, {4, 5}, {19, 9}, {20, 12}}) {
        state.boomeranglevel = level;
        for (int thrown = 0; thrown < 15; ++thrown) fire(1);
        EXPECT_EQ(scene.count<obj_boomerangthrow>(), most) << "at level " << level;
        scene.run(70);
    }
}

TEST_F(Boomerang, ShocksOnlyTheFirstEnemy) {
    equip_weapon(boomerang);
    state.boomerangshockactivated = 1;
    Dummy &first = add_dummy(150), &second = add_dummy<OtherDummy>(230);
    fire(40);
    EXPECT_TRUE(first.shocked);
    EXPECT_GT(second.lost(), 0);
    EXPECT_FALSE(second.shocked);
}

TEST_F(Spike, SticksFlushInTheWallHoweverNearSheStands) {
    struct Case {
        double level, x;
        int facing;
        double point_ends_at;
    };
    equip_weapon(spikegun);
    for (const double x : {288, 608}) scene.create<obj_wall>(x, floor_y - 32);
    for (const Case& it :
         {Case{1, 401, right, 608}, Case{1, 596, right, 608}, Case{7, 332, left, 320},
          Case{20, 332, left, 320}, Case{20, 332, right, 608}}) {
        state.spikegunlevel = it.level;
        hero.x = it.x;
        hero.facing = it.facing;
        fire(239);
        const auto* spike = scene.first<obj_spikegunspike>();
        ASSERT_TRUE(spike);
        EXPECT_EQ(it.facing == right ? spike->box().right : spike->box().left, it.point_ends_at)
            << "from " << it.x << " at level " << it.level;
        const int solids = scene.count<Solid>();
        scene.run(2);
        EXPECT_EQ(scene.count<obj_spikegunspike>(), 0);
        EXPECT_EQ(scene.count<Solid>(), solids - 1);
    }
}

TEST_F(Spike, LetsHerClimbAHighWall) {
    constexpr double top = floor_y - 10 * 32;
    for (double y = top; y < floor_y; y += 32) scene.create<obj_wall>(128, y);
    equip_weapon(spikegun);
    scene.input.press(Key::right);
    for (int spikes = 0; spikes < 4 && hero.box().bottom > top + 128; ++spikes) {
        scene.run(30);
        ASSERT_TRUE(hero.grounded);
        scene.hold(Key::space, 13);
        scene.hold(Key::z, 2);
        scene.hold(Key::space, 20);
    }
    scene.run(30);
    scene.hold(Key::space, 14);
    scene.run(1);
    scene.hold(Key::space, 12);
    EXPECT_GT(hero.x, 128);
}

TEST_F(Spike, HurtsEnemiesThatTouchItInTheWall) {
    equip_weapon(spikegun);
    scene.create<obj_wall>(320, floor_y - 32);
    fire(60);
    Dummy& dummy = add_dummy(320 - 32 - 20 - 21);  // a pixel beyond its reach
    scene.run(5);
    EXPECT_EQ(dummy.lost(), 0);
    dummy.x += 2;
    scene.run(5);
    EXPECT_EQ(dummy.lost(), 1);
    EXPECT_EQ(scene.count<obj_spikegunspike>(), 0);
}

TEST_F(EnergyWave, PassesThroughWallsAndHurtsOneEnemy) {
    scene.create<obj_wall>(160, floor_y - 32);
    Dummy &bat = add_dummy<OtherDummy>(280), &wolf = add_dummy(280);
    state.damagemultiplier = 1.5;
    for (const double found : {0, 1}) {
        state.energywavebought = found;
        hero.strike();
        scene.run(30);
        EXPECT_EQ(wolf.lost(), 4.5 * found);
        EXPECT_EQ(bat.lost(), 0);
        EXPECT_EQ(scene.count<obj_energywave>(), 0);
    }
}

TEST_F(Arrow, IsTheOnlyShotThatBreaksTanks) {
    scene.create<obj_deco4>(200, floor_y - 32).sprite = &spr_deco7three;
    scene.create<obj_deco4>(240, floor_y - 32).sprite = &spr_deco7four;
    scene.create<obj_mallatohnzonedeco>(280, floor_y - 32);
    auto standing = [&] { return scene.count<AnyOf<obj_deco4, obj_mallatohnzonedeco>>(); };
    fire(20);
    EXPECT_EQ(standing(), 3);
    equip_weapon(bow);
    for (const int left_over : {2, 1, 1}) {
        fire(20);
        EXPECT_EQ(standing(), left_over);
    }
    EXPECT_EQ(scene.count<obj_decoparts>(), 12);
}

TEST_F(Arrow, FallsThroughTheFloorWhenCharged) {
    equip_weapon(bow);
    state.bowlevel = 20;
    scene.charge_shot();
    fire(40);
    EXPECT_EQ(scene.count<obj_bowarrow>(), 4);
    scene.run(200);
    EXPECT_EQ(scene.count<obj_bowarrow>(), 0);
}

TEST_F(Darts, AreHarmlessOnceTheirWeaponIsPutAway) {
    Dummy &passed = add_dummy(220), &shield = add_dummy<DummyOf<Foe::shield_shooter>>(300);
    shield.answer = HitResult::blocked;
    for (Dummy* it : {&passed, &shield}) it->yscale = 2;
    for (const Weapon weapon : {sniperrifle, bow, fireball, slimegun}) {
        equip_weapon(weapon);
        fire(1);
        equip_weapon(pistol);
        scene.run(40);
        EXPECT_EQ(passed.lost(), 0) << weapon;
        EXPECT_EQ(scene.count<HeroShot>(), 0) << weapon;
    }
}

TEST_F(WebShot, LeavesItsWebEvenWithoutDamage) {
    equip_weapon(fireball);
    state.fireballdamage = 0;
    Dummy& dummy = add_dummy(200);
    fire(10);
    EXPECT_TRUE(dummy.touching<obj_stickied>());
    EXPECT_EQ(scene.count<obj_damage>(), 1);
    EXPECT_EQ(state.fireballxp, 1);
    scene.run(30);
    EXPECT_EQ(scene.count<obj_stickied>(), 0);
}

TEST_F(SlimeShot, HopsOverAStep) {
    equip_weapon(slimegun);
    scene.create<obj_wall>(224, floor_y - 32);
    Dummy &near = add_dummy(400), &far = add_dummy<OtherDummy>(600);
    fire(61);
    EXPECT_EQ(near.lost(), 1);
    near.remove();
    for (const auto& [level, lost] : {std::pair{5, 0}, {6, 1}}) {
        state.slimegunlevel = level;
        fire(91);
        EXPECT_EQ(far.lost(), lost) << "at level " << level;
        EXPECT_EQ(scene.count<obj_slimegunslime>(), 0);
    }
}

TEST_F(Swing, ReachesTheOldWolfFromFurtherAway) {
    auto farthest_hit = [&](Dummy& dummy) {
        for (; dummy.lost() == 0; --dummy.x) {
            hero.strike();
            scene.run(10);
        }
        dummy.remove();
        return dummy.x;
    };
    const double wolf = farthest_hit(add_dummy(200));
    EXPECT_EQ(farthest_hit(add_dummy<DummyOf<Foe::old_wolf>>(200)), wolf + 16);
}

TEST_F(Swing, IsNotUsedUpByShieldsOrTheClaw) {
    Dummy &claw = add_dummy<DummyOf<Foe::claw>>(105), &shielded = add_dummy(105),
          &bat = add_dummy<OtherDummy>(105),
          &shooter = add_dummy<DummyOf<Foe::shield_shooter>>(105);
    shielded.answer = HitResult::blocked;
    hero.just_respawned = true;  // safe among them
    hero.strike();
    scene.run(10);
    EXPECT_EQ(claw.lost(), 10);
    EXPECT_EQ(bat.lost(), 2);
    EXPECT_EQ(shooter.lost(), 5 * 2);  // with his shield down, in every frame
}

}  // namespace
