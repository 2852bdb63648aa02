// The blob, the web spider and the eagle.
#include "game/enemies/creatures/spider.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/effects/effects.h"
#include "game/story/rescued.h"
#include "sprites/bosses.h"
#include "tests/match.h"

namespace {

// These are clumsy players, who need several tries.
TEST(EarlyBosses, AreBeatenWithWhatSheHasByThenAndOpenTheWay) {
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
            Match match(it.arena, it.level, 1);
            match.random.seed(attempt);
            take_in_hand(assaultrifle);
            weapons[assaultrifle].level = it.gun;
            weapons[assaultrifle].xptolevelup = 1e6;
            set_damage(assaultrifle);
            if (it.arena != regular_twin(it.arena)) state.sword = 4, state.damagemultiplier = 1.3;
            fight = play_fight(match, tactic_for(it.arena), 60 * 150);
            if (!fight.won) continue;
            std::vector<double> doors;
            match.hero().each<obj_warpanywhere>(
                [&](auto& door) { doors.push_back(door.warproom); });
            EXPECT_EQ(doors, (std::vector<double>{double(it.back), double(it.on)}));
        }
        EXPECT_TRUE(fight.won && fight.hero_in_view && fight.boss_in_view >= it.in_view) << fight;
    }
}

TEST(Blob, PaysForHisMinionsAndFormsAnewAwayFromHer) {
    const struct {
        double hp, hero_x, hp_after, x_after;
    } cases[] = {{500, 300, 375, 608}, {151, 650, 26, 352}, {150, 300, 150, 608}};
    for (const auto& it : cases) {
        Match match(rm_boss2);
        match.run_until([&] { return match.all(Foe::small_blob).size() == 4; });
        match.run(100);
        Boss& blob = match.boss();
        EXPECT_EQ(blob.x, 480);
        EXPECT_EQ(blob.box().bottom, 448);
        EXPECT_EQ(blob.touch(match.hero()).hearts, 2);
        blob.hp = it.hp;
        match.put_hero({it.hero_x, 448});
        match.kill(Foe::small_blob);
        EXPECT_EQ(blob.hp, it.hp_after);
        EXPECT_EQ(blob.x, it.x_after);
        EXPECT_EQ(blob.touch(match.hero()).hearts, 0);
        EXPECT_EQ(match.run_until([&] { return !match.all(Foe::small_blob).empty(); }),
                  38 + 10 + 10 + 90 + 24);
    }
}

TEST(Blob, FreesVodoAndLeavesHisMinionsBehind) {
    Match match(rm_boss2);
    match.run_until([&] { return !match.all(Foe::small_blob).empty(); });
    match.kill(Foe::blob);
    match.run(30);
    EXPECT_EQ(match.all(Foe::small_blob).size(), 4);
    EXPECT_TRUE(match.first<obj_berafind>()->free);
    EXPECT_EQ(match.first<obj_berafind>()->box().bottom, 256);
    match.kill(Foe::small_blob);
}

TEST(WebSpider, HoldsHerUntilSheCutsTheThreadOrHeFalls) {
    for (const bool cuts : {true, false}) {
        Match match(rm_boss3);
        match.run_until([&] { return match.count<Spider>() == 3; });
        match.kill(Foe::spider);
        match.run_until([&] { return match.boss().sprite == &spr_boss3attack; });
        match.run_until([&] { return match.boss().animation == 0; });
        match.hero().remove_all<obj_platform>();  // they would shelter her
        match.put_hero({420, 416});
        match.run_until([&] { return match.hero().held; });
        const double x = match.hero().x;
        match.input.press(Key::right);
        if (cuts) {
            match.hold(Key::x, 1);
            match.run(45);
            EXPECT_TRUE(match.hero().held) << "that swing came too early";
            EXPECT_EQ(match.hero().x, x);
            EXPECT_EQ(match.count<Spider>(), 3);
            match.hold(Key::x, 6);
        } else {
            match.kill(Foe::web_spider);
        }
        EXPECT_FALSE(match.hero().held);
        match.run(10);
        EXPECT_GT(match.hero().x, x);
    }
}

TEST(Eagle, SweepsUntilHeIsBadlyHurtAndThenDivesWhereverSheStands) {
    for (const double hp : {401, 400})
        for (const Point place :
             {Point{140, 448}, {400, 448}, {532, 384}, {108, 352}, {100, 128}}) {
            SCOPED_TRACE(place.x);
            Match match(rm_boss4);
            Boss& eagle = match.boss();
            eagle.hp = hp;
            match.run_until([&] { return eagle.sprite == &spr_eaglefly; });
            double leftmost = eagle.x;
            bool warned = false;
            match.run_until([&] {
                match.put_hero(place);
                leftmost = std::min(leftmost, eagle.x);
                warned = warned || match.first<obj_warning>();
                return eagle.sprite == &spr_eaglethrow;
            });
            EXPECT_EQ(warned, hp == 400);
            EXPECT_EQ(leftmost<-80, hp> 400);
            match.run(30);
            EXPECT_NEAR(eagle.x, 480, 8);
            EXPECT_NEAR(eagle.y, 416, 8);
        }
}

TEST(Bosses, StandStillAndSilentInTheParade) {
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
