// The blob, the web spider and the eagle.
#include "game/enemies/creatures/spider.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/effects/effects.h"
#include "game/story/rescued.h"
#include "sprites/bosses.h"
#include "tests/boss_fight.h"

namespace {

// These are clumsy players, who need several tries.
TEST(EarlyBosses, CanBeBeatenWithWhatSheHasByThen) {
    const struct {
        RoomNumber arena, back, on;
        int level, gun;
        double in_view;  // the eagle leaves the screen
    } fights[] = {{rm_boss2, rm_level19, rm_level20, 4, 6, 0.9},
                  {rm_boss3, rm_level36, rm_level37, 6, 7, 0.9},
                  {rm_boss4, rm_level57, rm_level58, 9, 8, 0.6},
                  {rm_boss2plus, rm_level19plus, rm_level20plus, 14, 17, 0.9},
                  {rm_boss3plus, rm_level36plus, rm_level37plus, 15, 19, 0.9},
                  {rm_boss4plus, rm_level57plus, rm_level58plus, 17, 19, 0.6}};
    for (const auto& it : fights) {
        SCOPED_TRACE(room_name(it.arena));
        FightReport fight;
        for (unsigned attempt = 1; attempt <= 30 && !fight.won; ++attempt) {
            BossFight scene(it.arena, it.level, 1);
            scene.random.seed(attempt);
            equip_weapon(assaultrifle);
            weapons[assaultrifle].level = it.gun;
            weapons[assaultrifle].xptolevelup = 1e6;
            set_damage(assaultrifle);
            if (it.arena != regular_twin(it.arena)) state.sword = 4, state.damagemultiplier = 1.3;
            fight = play_fight(scene, tactic_for(it.arena), 60 * 150);
            if (!fight.won) continue;
            std::vector<double> doors;
            scene.hero().each<obj_warpanywhere>(
                [&](auto& door) { doors.push_back(door.warproom); });
            EXPECT_EQ(doors, (std::vector<double>{double(it.back), double(it.on)}));
        }
        EXPECT_TRUE(fight.won && fight.hero_in_view && fight.boss_in_view >= it.in_view) << fight;
    }
}

TEST(Blob, LosesHitPointsWithHisMinionsAndReformsAwayFromHer) {
    const struct {
        double hp, hero_x, hp_after, x_after;
    } cases[] = {{500, 300, 375, 608}, {151, 650, 26, 352}, {150, 300, 150, 608}};
    for (const auto& it : cases) {
        BossFight scene(rm_boss2);
        scene.run_until([&] { return scene.all(Foe::small_blob).size() == 4; });
        scene.run(100);
        Boss& blob = scene.boss();
        EXPECT_EQ(blob.x, 480);
        EXPECT_EQ(blob.box().bottom, 448);
        EXPECT_EQ(blob.touch(scene.hero()).hearts, 2);
        blob.hp = it.hp;
        scene.put_hero({it.hero_x, 448});
        scene.kill(Foe::small_blob);
        EXPECT_EQ(blob.hp, it.hp_after);
        EXPECT_EQ(blob.x, it.x_after);
        EXPECT_EQ(blob.touch(scene.hero()).hearts, 0);
        EXPECT_EQ(scene.run_until([&] { return !scene.all(Foe::small_blob).empty(); }),
                  38 + 10 + 10 + 90 + 24);
    }
}

TEST(Blob, FreesVodoAndLeavesHisMinionsBehind) {
    BossFight scene(rm_boss2);
    scene.run_until([&] { return !scene.all(Foe::small_blob).empty(); });
    scene.kill(Foe::blob);
    scene.run(30);
    EXPECT_EQ(scene.all(Foe::small_blob).size(), 4);
    EXPECT_TRUE(scene.first<obj_berafind>()->free);
    EXPECT_EQ(scene.first<obj_berafind>()->box().bottom, 256);
    scene.kill(Foe::small_blob);
}

TEST(WebSpider, HoldsHerUntilSheCutsTheThreadOrBeatsHim) {
    for (const bool cuts : {true, false}) {
        BossFight scene(rm_boss3);
        scene.run_until([&] { return scene.count<Spider>() == 3; });
        scene.kill(Foe::spider);
        scene.run_until([&] { return scene.boss().sprite == &spr_boss3attack; });
        scene.run_until([&] { return scene.boss().animation_speed == 0; });
        scene.hero().remove_all<obj_platform>();  // they would shelter her
        scene.put_hero({420, 416});
        scene.run_until([&] { return scene.hero().held; });
        const double x = scene.hero().x;
        scene.input.press(Key::right);
        if (cuts) {
            scene.hold(Key::x, 1);
            scene.run(45);
            EXPECT_TRUE(scene.hero().held) << "that swing came too early";
            EXPECT_EQ(scene.hero().x, x);
            EXPECT_EQ(scene.count<Spider>(), 3);
            scene.hold(Key::x, 6);
        } else {
            scene.kill(Foe::web_spider);
        }
        EXPECT_FALSE(scene.hero().held);
        scene.run(10);
        EXPECT_GT(scene.hero().x, x);
    }
}

TEST(Eagle, SweepsThenDivesAtHerOnceBadlyHurt) {
    for (const double hp : {401, 400})
        for (const Point place :
             {Point{140, 448}, {400, 448}, {532, 384}, {108, 352}, {100, 128}}) {
            SCOPED_TRACE(place.x);
            BossFight scene(rm_boss4);
            Boss& eagle = scene.boss();
            eagle.hp = hp;
            scene.run_until([&] { return eagle.sprite == &spr_eaglefly; });
            double leftmost = eagle.x;
            bool warned = false;
            scene.run_until([&] {
                scene.put_hero(place);
                leftmost = std::min(leftmost, eagle.x);
                warned = warned || scene.first<obj_warning>();
                return eagle.sprite == &spr_eaglethrow;
            });
            EXPECT_EQ(warned, hp == 400);
            EXPECT_EQ(leftmost<-80, hp> 400);
            scene.run(30);
            EXPECT_NEAR(eagle.x, 480, 8);
            EXPECT_NEAR(eagle.y, 416, 8);
        }
}

TEST(Bosses, StandStillInTheEndings) {
    for (const char* kind : {"obj_trex", "obj_boss2", "obj_boss3", "obj_boss4"}) {
        SCOPED_TRACE(kind);
        Scene scene(rm_ending);
        const obj_player& hero = scene.hero(100);
        scene.lay_floor();
        auto& boss = dynamic_cast<Boss&>(scene.create(kind, 300, 300));
        const Point place{boss.x, boss.y};
        const Sprite* pose = boss.sprite;
        scene.run(900);
        EXPECT_TRUE(boss.x == place.x && boss.y == place.y && boss.sprite == pose);
        EXPECT_NE(pose, &spr_wolfhowl);
        EXPECT_EQ(boss.touch(hero).hearts, 0);
        boss.remove();
        EXPECT_FALSE(scene.first<obj_warpanywhere>());
    }
}

}  // namespace
