#include "game/hud/obj_UI.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/popups.h"
#include "game/level/pickups/drops.h"
#include "game/level/rooms/rooms.h"
#include "game/level/scenery/decorations.h"
#include "game/level/scenery/smash.h"
#include "game/weapons/shots/obj_bullet.h"
#include "sprites/set1.h"
#include "sprites/set2.h"
#include "tests/armed.h"

namespace {

using Shot = Armed;
using Gun = Armed;
using SniperRifle = Armed;
using Swing = Armed;
using Levelling = Armed;

TEST_F(Shot, HurtsOneEnemyOfEachKindAndEarnsExperience) {
    Dummy &first = add_dummy(300), &second = add_dummy(300), &other = add_dummy<OtherDummy>(300);
    state.pistoldamage = 1.5;
    state.damagemultiplier = 2;
    fire();
    EXPECT_EQ(first.lost(), 3);
    EXPECT_EQ(second.lost(), 0);
    EXPECT_EQ(other.lost(), 3);
    EXPECT_TRUE(first.stunned);
    EXPECT_EQ(state.pistolxp, 2);
    EXPECT_EQ(scene.count<obj_bullet>(), 0);
    EXPECT_EQ(scene.count<obj_damage>(), 2);
}

TEST_F(Shot, CountsForTheWeaponInHandWhenItHits) {
    Dummy& dummy = add_dummy(300);
    state.shotgundamage = 5;
    fire(3);
    equip_weapon(shotgun);
    scene.run(9);
    EXPECT_EQ(dummy.lost(), 5);
    EXPECT_EQ(state.shotgunxp, 1);

    equip_weapon(pistol);
    fire(3);
    equip_weapon(bomb);
    scene.run(9);
    EXPECT_EQ(dummy.lost(), 5);
    EXPECT_TRUE(dummy.stunned);
    EXPECT_EQ(scene.count<obj_bullet>(), 0);
}

TEST_F(Shot, EndsAtAShieldAndEarnsNothing) {
    Dummy &dummy = add_dummy(300), &behind = add_dummy<OtherDummy>(400);
    dummy.answer = HitResult::blocked;
    fire();
    EXPECT_EQ(behind.lost(), 0);
    dummy.answer = HitResult::missed;
    fire();
    EXPECT_EQ(behind.lost(), 1);
    EXPECT_EQ(state.pistolxp, 1);
}

TEST_F(Shot, PassesThroughWallsOnlyWhenCharged) {
    scene.create<obj_wall>(200, floor_y - 32);
    Dummy& dummy = add_dummy(300);
    fire(6);
    EXPECT_EQ(scene.count<obj_bulletspark>(), 1);
    scene.run(10);
    EXPECT_EQ(dummy.lost(), 0);

    scene.charge_shot();
    fire(0);
    EXPECT_EQ(state.chargecount, 0);
    scene.run(12);
    EXPECT_EQ(dummy.lost(), 3);
}

// The number of shots by form, measured by their damage at close range.
TEST_F(Gun, FiresMoreShotsInLaterForms) {
    struct Case {
        Weapon weapon;
        std::array<int, 7> shots;
    };
    constexpr int levels[] = {3, 4, 9, 10, 16, 17, 20};
    for (const Case& it :
         {Case{pistol, {1, 1, 2, 2, 3, 4, 3}}, Case{shotgun, {4, 6, 4, 4, 6, 8, 4}},
          Case{sniperrifle, {1, 1, 1, 1, 1, 1, 1}}})
        for (int form = 0; form < 7; ++form) {
            equip_weapon(it.weapon);
            weapons[it.weapon].level = levels[form];
            Dummy& dummy = add_dummy(160);
            fire(4);
            EXPECT_EQ(dummy.lost(), it.shots[form]) << it.weapon << " at level " << levels[form];
            dummy.remove();
            scene.run(60);
        }
}

TEST_F(SniperRifle, AimsAtTheNearestEnemyAhead) {
    equip_weapon(sniperrifle);
    Dummy& high = scene.create<Dummy>(400, hero.y - 150);
    fire(30);
    EXPECT_EQ(high.lost(), 1);

    auto in_flight = [&] {
        int bullets = 0;
        scene.group<Instance>().each(
            [&](const Instance& it) { bullets += scene.kind_name(it) == "obj_sniperriflebullet"; });
        return bullets;
    };
    hero.facing = left;
    scene.create<OtherDummy>(160, hero.y - 90);  // behind her: she fires level
    Dummy& level = add_dummy(-60);
    fire(10);
    EXPECT_EQ(level.lost(), 1);
    level.remove();
    fire(10);
    EXPECT_EQ(in_flight(), 1);
    scene.run(20);
    EXPECT_EQ(in_flight(), 0);
    EXPECT_EQ(high.lost(), 1);
}

TEST_F(Swing, HurtsOneEnemyOnce) {
    Dummy &dummy = add_dummy(130), &other = add_dummy<OtherDummy>(130);
    state.sword = 1;
    hero.strike();
    scene.run(10);
    EXPECT_EQ(dummy.lost() + other.lost(), 3);
    EXPECT_TRUE(dummy.swordstunned || other.swordstunned);
}

TEST_F(Swing, SmashesDecorationsIntoPrizes) {
    struct Case {
        int choice;
        bool walled_in;
        int gems, orbs;
    };
    scene.enter(rm_level6);  // its first decoration holds a gem or orbs
    for (const Case& it :
         {Case{0, false, 1, 0}, Case{3, false, 0, 1}, Case{4, false, 0, 0}, Case{0, true, 0, 0}}) {
        auto& jar = scene.create<obj_deco1>(500, 300);
        jar.room_started();
        if (it.walled_in)
            for (const double x : {468, 532}) scene.create<obj_wall>(x, 300);
        scene.run(1);
        auto& attack = scene.create<Dummy>(516, 316);
        smash_decoration(attack, it.choice);
        EXPECT_TRUE(jar.gone());
        EXPECT_EQ(scene.count<obj_gem>(), it.gems);
        EXPECT_EQ(scene.count<obj_XPorb>(), it.orbs);
        EXPECT_EQ(scene.count<obj_decoparts>(), 6);
        attack.remove_all<AnyOf<Pickup, obj_decoparts, Dummy>>();
    }
}

TEST(Decoration, DropsItsPrizeAwayFromAWall) {
    struct Case {
        const Sprite& picture;
        int choice;
        double wall, prize;  // from the decoration
    };
    for (const Case& it : {Case{spr_deco2one, 0, 32, -6}, Case{spr_deco2one, 0, -32, 36},
                           Case{spr_deco2one, 1, 32, 6}, Case{spr_deco2one, 1, -32, 26},
                           Case{spr_deco1two, 3, -32, 20}, Case{spr_deco1three, 0, -32, 10},
                           Case{spr_deco1two, 3, 96, 16}}) {
        Scene scene;
        scene.create<obj_wall>(500 + it.wall, 300);
        scene.run(1);
        scene.create<obj_deco1>(500, 300).sprite = &it.picture;
        smash_decoration(scene.create<Dummy>(516, 316), it.choice);
        ASSERT_TRUE(scene.first<Pickup>());
        EXPECT_EQ(scene.first<Pickup>()->x, 500 + it.prize);
    }
}

TEST(Decoration, DropsItsPrizeOnTheFloorUnderALowRoof) {
    Scene scene;
    scene.lay_floor();
    scene.create<obj_wall>(480, floor_y - 64);
    scene.run(1);
    scene.create<obj_deco1>(480, floor_y - 32).sprite = &spr_deco2one;
    smash_decoration(scene.create<Dummy>(496, floor_y - 16), 0);
    scene.run(60);
    ASSERT_TRUE(scene.first<Pickup>());
    EXPECT_EQ(scene.first<Pickup>()->box().bottom, floor_y);
}

TEST_F(Levelling, RaisesWeaponsOnceSheHasLanded) {
    scene.create<obj_UI>(0, 0);
    state.xptolevelup = 50;
    struct Case {
        double level, xp, final_found, becomes;
    };
    for (const Case& it : {Case{1, 6, 0, 1}, Case{1, 7, 0, 2}, Case{18, 1480, 0, 19},
                           Case{18, 1480, 1, 20}, Case{19, 9999, 0, 19}, Case{20, 9999, 1, 20}}) {
        state.pistollevel = it.level;
        state.pistolxp = 0;
        scene.run(90);  // until the game knows what this level needs
        state.pistolxp = it.xp;
        state.finalpistolfound = it.final_found;
        hero.grounded = false;
        hero.vsp = -14;
        scene.run(15);
        EXPECT_EQ(state.pistollevel, it.level);
        scene.run(30);
        EXPECT_EQ(state.pistollevel, it.becomes) << "from " << it.level << " with " << it.xp;
    }
}

TEST_F(Levelling, GivesHerAHeart) {
    scene.create<obj_UI>(0, 0);
    state.xptolevelup = 50;
    state.experience = 5000;  // anything beyond the 50 is lost
    scene.run(30);
    EXPECT_EQ(state.level, 2);
    EXPECT_EQ(state.experience, 1);
    EXPECT_DOUBLE_EQ(state.xptolevelup, 56);
    EXPECT_EQ(state.maxhp, 5);
    state.experience = 56;
    scene.run(30);
    EXPECT_EQ(state.level, 3);
}

TEST(TouchedEnemies, AreTheOldestOfEachKindInTheAttacksOrder) {
    Scene scene;
    auto& attack = scene.create<DummyOf<Foe::ent>>(100, 100);
    Enemy *bat = &scene.create<DummyOf<Foe::bat>>(100, 100),
          *wolf = &scene.create<DummyOf<Foe::wolf>>(120, 100),
          *younger_wolf = &scene.create<DummyOf<Foe::wolf>>(100, 100);
    // Attacks spare the hovership unless they say otherwise.
    scene.create<DummyOf<Foe::hovership>>(100, 100);
    using List = std::vector<Enemy*>;
    auto list = [](const TouchedEnemies& struck) { return List(struck.begin(), struck.end()); };
    constexpr Foe bats[] = {Foe::bat};
    EXPECT_EQ(list(TouchedEnemies(attack, {.first = bats})), (List{bat, wolf}));
    EXPECT_EQ(list(TouchedEnemies(attack, {.offset = {-30, 0}})), (List{younger_wolf, bat}));

    List met;
    for (Enemy* it : TouchedEnemies(attack)) {
        met.push_back(it);
        it->x += 500;
        for (Enemy* inner : TouchedEnemies(attack)) met.push_back(inner);
    }
    EXPECT_EQ(met, (List{wolf, younger_wolf, bat, bat, younger_wolf}));
}

}  // namespace
