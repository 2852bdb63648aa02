// The creatures beyond wolf and spider, and the robots.
#include "game/enemies/enemy.h"
#include "game/enemies/shots/obj_bomberbomb.h"
#include "game/enemies/shots/obj_bone.h"
#include "game/enemies/shots/obj_robowarriorbullet.h"
#include "game/enemies/shots/obj_trident.h"
#include "game/level/pickups/drops.h"
#include "game/level/rooms/rooms.h"
#include "sprites/enemies.h"
#include "tests/scene.h"

namespace {

struct Creatures : testing::Test, Scene {
    Creatures() { lay_floor(); }
};
using Bat = Creatures;
using Slime = Creatures;
using RedSlime = Creatures;
using Bee = Creatures;
using Throwers = Creatures;
using Ent = Creatures;
using RoboWarrior = Creatures;
using HopBot = Creatures;
using CircleBot = Creatures;
using Bomber = Creatures;

TEST_F(Creatures, ReactToModsAndAreCountedWhenKilled) {
    struct Case {
        const char* kind;
        double GameState::*killed;
        double poison, shock, explode;
        int frost;
    };
    for (const Case& it : std::initializer_list<Case>{
             {"obj_bat", &GameState::batskilled, 1, 1, 2, 20},
             {"obj_slime", &GameState::greenslimeskilled, 1, 0, 0, 30},
             {"obj_ghost", &GameState::beeskilled, 1, 1, 1.5, 30},
             {"obj_fireslime", &GameState::fireslimeskilled, 1, 0, 0, 60},
             {"obj_skeletonwarrior", &GameState::skeletonwarriorskilled, 0, 0, 5, 0},
             {"obj_merman", &GameState::mermanskilled, 1, 1, 2, 0},
             {"obj_ent", &GameState::entskilled, 1, 0, 2, 0},
             {"obj_hopbot", &GameState::hopbotskilled, 0, 1, 3, 0},
             {"obj_circlebot", &GameState::circlebotskilled, 0, 1, 3, 0},
             {"obj_bomber", &GameState::bomberskilled, 0, 1, 3, 45},
             {"obj_robowarrior", &GameState::robowarriorskilled, 0, 2, 3, 0},
         }) {
        SCOPED_TRACE(it.kind);
        enter(rm_level1);  // without a floor for the bat to shatter on, or a hero
        Enemy& enemy = put(it.kind, 500, 100);
        auto loss_to = [&](Mod mod) {
            const double before = enemy.hp;
            enemy.take_hit({.mods = {mod}});
            run_frame();
            return before - enemy.hp;
        };
        EXPECT_EQ(loss_to(Mod::poison), it.poison);
        EXPECT_EQ(loss_to(Mod::shock), it.shock);
        EXPECT_EQ(loss_to(Mod::explode), it.explode);
        loss_to(Mod::frost);
        EXPECT_EQ(until(99, [&] { return !enemy.frozen; }), it.frost);
        enemy.hp = 0;
        run(50);
        EXPECT_EQ(state.*it.killed, 1);
    }
}

TEST_F(Creatures, StandStillInTheEnding) {
    for (const char* kind :
         {"obj_bat", "obj_slime", "obj_fireslime", "obj_skeletonwarrior", "obj_merman", "obj_ent",
          "obj_circlebot", "obj_bomber", "obj_hopbot", "obj_robowarrior"}) {
        enter(rm_endingregular);
        lay_floor();
        Enemy& it = put_on_floor(kind, 500);
        const double x = it.x;
        EXPECT_GT(until(300, [&] { return it.x != x || first<EnemyShot>(); }), 300) << kind;
    }
}

TEST_F(Bat, WakesOnlyForAHeroBelowAndFliesThroughWalls) {
    hero(300);
    raise_wall(352, 6);
    Enemy& level = put("obj_bat", 200, floor_y - 32);
    Enemy& far = put("obj_bat", 300, floor_y - 220);
    Enemy& above = put("obj_bat", 400, floor_y - 120);
    const double hung_at = above.box().centre().x;
    EXPECT_EQ(until(40, [&] { return above.x != 400; }), 32);
    EXPECT_NEAR(above.box().centre().x, hung_at, 3);
    EXPECT_LT(until(70, [] { return state.health < 4; }), 70);
    EXPECT_EQ(level.x, 200);
    EXPECT_EQ(far.y, floor_y - 220);
}

TEST_F(Bat, ShattersOnTheFloorWhenFrozen) {
    for (int height = 150; height < 200; ++height) {
        SCOPED_TRACE(height);
        state.batskilled = 0;
        put("obj_bat", 400, floor_y - height).take_hit({.mods = {Mod::frost}});
        run(50);
        EXPECT_EQ(state.batskilled, 1);
        const auto* orb = first<obj_XPorb>();
        ASSERT_TRUE(orb);
        EXPECT_LT(orb->y, floor_y);
        orb->remove_all<Drop>();
    }
}

TEST_F(Bat, LeavesItsLootEvenIfKilledAsleepInACorner) {
    raise_wall(368, 8);
    Enemy& bat = put("obj_bat", 410, floor_y - 200);
    bat.take_hit({.damage = bat.hp, .sword_stun = 30});
    run(3);
    EXPECT_EQ(count<obj_XPorb>(), 1);
}

TEST_F(Slime, JumpsHighOnlyWhileItSeesHer) {
    hero(100);
    for (const double x : {512, 704}) raise_wall(x, 4);
    auto highest_jump = [&](Enemy& slime, int frames) {
        double height = 0;
        while (frames-- > 0) {
            run_frame();
            height = std::max(height, floor_y - slime.box().bottom);
            EXPECT_FALSE(slime.touching<Solid>());
        }
        return height;
    };
    EXPECT_NEAR(highest_jump(put_on_floor("obj_slime", 600), 600), 15, 3);
    EXPECT_NEAR(highest_jump(put_on_floor("obj_slime", 450), 60), 42, 3);
}

TEST_F(Slime, JumpsAtEveryLandingWhileItSeesHer) {
    hero(50);
    for (const char* kind : {"obj_slime", "obj_fireslime"}) {
        Enemy& slime = put_on_floor(kind, 900);
        int jumps = 0;
        for (int frame = 0; frame < 250; ++frame) {
            const bool stood = slime.touching<Solid>(0, 1);
            run_frame();
            jumps += stood && !slime.touching<Solid>(0, 1);
        }
        EXPECT_EQ(jumps, 12) << kind;
        slime.remove();
    }
}

TEST_F(Slime, IsQuieterOffScreen) {
    hero(100);
    view().y = floor_y - 200;
    auto hop = [&](double x) {
        sounds.stop_all();
        Enemy& slime = put_on_floor("obj_slime", x);
        until(60, [&] { return sounds.playing(snd_slimebounce); });
        slime.remove();
        return sounds.voices().at(0).gain;
    };
    EXPECT_EQ(hop(300), 1);
    EXPECT_LT(hop(900), .5);
}

TEST_F(RedSlime, BeepsAndExplodesUnlessWipedOut) {
    hero(470);
    Enemy& slime = put_on_floor("obj_fireslime", 510);
    slime.hp = 0;
    run(46);
    EXPECT_TRUE(sounds.playing(snd_beep));
    EXPECT_EQ(state.health, 4);
    run(1);
    EXPECT_EQ(state.fireslimeskilled, 1);
    EXPECT_FALSE(sounds.playing(snd_beep));
    EXPECT_LT(until(20, [] { return state.health == 3; }), 20);

    run(40);
    Enemy& other = put_on_floor("obj_fireslime", 800);
    other.hp = 0;
    run(3);
    EXPECT_TRUE(sounds.playing(snd_beep));
    other.sleep();  // in a pause, or left behind
    run(45);
    EXPECT_FALSE(sounds.playing(snd_beep));
    other.wake();
    other.wipe_out();
    EXPECT_EQ(state.fireslimeskilled, 1);
    EXPECT_EQ(count<obj_bomberbomb>(), 0);
}

TEST_F(Bee, FindsItsWayOverAWall) {
    hero(300);
    raise_wall(352, 3);
    Enemy& far = put("obj_ghost", 545, floor_y - 20);
    Enemy& bee = put("obj_ghost", 450, floor_y - 60);
    EXPECT_LT(until(150, [&] { return bee.touching<Solid>() || state.health < 4; }), 150);
    EXPECT_EQ(state.health, 3);
    EXPECT_EQ(far.x, 545);
}

TEST_F(Throwers, ThrowUnlessStunnedByTheSword) {
    hero(100);
    Enemy &warrior = put_on_floor("obj_skeletonwarrior", 600),
          &merman = put_on_floor("obj_merman", 600);
    for (Enemy* it : {&warrior, &merman}) it->take_hit({.sword_stun = 100});
    EXPECT_GT(until(100, [&] { return first<EnemyShot>(); }), 100);
    bool bone = false, trident = false;
    until(180, [&] {
        bone |= first<obj_bone>() != nullptr;
        trident |= first<obj_trident>() != nullptr;
        return false;
    });
    EXPECT_TRUE(bone && trident);
}

TEST_F(Ent, HurtsOnlyWhileItsBranchIsVisible) {
    for (const bool interrupted : {false, true}) {
        enter(rm_level1);
        lay_floor();
        if (auto* old = first<obj_player>()) old->remove();
        hero(545);
        Enemy& ent = put_on_floor("obj_ent", 500);
        run(3);
        ASSERT_EQ(ent.sprite, &spr_entattack);
        if (interrupted) ent.take_hit({.sword_stun = 30});
        run(7);
        EXPECT_EQ(state.health, 4);
        run(8);
        EXPECT_EQ(state.health, interrupted ? 4 : 3);
    }
}

TEST_F(Ent, HealsUpToALimit) {
    Enemy& ent = put_on_floor("obj_ent", 500);
    ent.hp = 144;
    EXPECT_EQ(until(400, [&] { return ent.hp == 149; }), 300);
    run(450);
    EXPECT_EQ(ent.hp, 154);
}

TEST_F(RoboWarrior, LandsOnTheFloorEvenWhileItFires) {
    Enemy& it = put_on_floor("obj_robowarrior", 500);
    run(58);
    it.y -= 2;
    it.vspeed = 12;
    run(3);
    ASSERT_EQ(count<obj_robowarriorbullet>(), 2);
    EXPECT_NEAR(it.box().bottom, floor_y, tolerance);
}

TEST_F(RoboWarrior, FiresAtHerAndLeavesAHopBot) {
    hero(100);
    Enemy& robot = put_on_floor("obj_robowarrior", 500);
    EXPECT_EQ(until(99, [&] { return count<obj_robowarriorbullet>() == 4; }), 70);
    EXPECT_EQ(first<obj_robowarriorbullet>()->hspeed, -10);
    robot.remove();
    EXPECT_TRUE(first<Enemy>()->is(Foe::hop_bot));
    EXPECT_EQ(first<Enemy>()->hp, 30);
}

TEST_F(HopBot, NeverGetsStuckInACorner) {
    hero(40);
    for (const double x : {384, 416}) create<obj_wall>(x, floor_y - 96);
    raise_wall(160, 4);
    for (int x = 460; x < 600; ++x) put_on_floor("obj_hopbot", x);
    run(230);
    EXPECT_NE(first<Enemy>()->x, 460);
    group<Enemy>().each(
        [](const Instance& it) { EXPECT_FALSE(it.touching<Solid>(0, -1)) << it.x << ',' << it.y; });
}

TEST_F(CircleBot, CirclesItsBlock) {
    for (const double x : {64, 96}) create<obj_wall>(x, 192);
    Enemy& bot = put("obj_circlebot", 64, 160);
    auto frames_to = [&](double x, double y) {
        return until(200, [&] { return bot.x == x && bot.y == y; });
    };
    EXPECT_EQ(frames_to(142, 176), 31);
    EXPECT_EQ(frames_to(142, 240), 32);
    EXPECT_EQ(frames_to(50, 240), 46);
    EXPECT_EQ(frames_to(50, 176), 32);
    EXPECT_EQ(frames_to(142, 176), 46);
}

TEST_F(Bomber, StaysBetweenWallsAndBombsEvenWhenStunned) {
    for (const double x : {320, 640}) raise_wall(x, 6);
    Enemy& bomber = put("obj_bomber", 500, floor_y - 150);
    EXPECT_GT(until(400, [&] { return bomber.x < 352 || bomber.x > 640; }), 400);
    bomber.take_hit({.sword_stun = 200});
    run(40);
    const double x = bomber.x;
    auto bombs = [&] { return bomber.touching<obj_bomberbomb>(); };
    EXPECT_LT(until(110, bombs), 110);
    EXPECT_EQ(bomber.x, x);
}

}  // namespace
