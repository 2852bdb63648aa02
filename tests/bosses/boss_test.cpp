#include "game/enemies/bosses/boss.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/pickups/food.h"
#include "game/level/scenery/solids.h"
#include "tests/fight.h"
#include "tools/checker/reach.h"
#include "tools/checker/visit.h"

#include <map>

namespace {

TEST(Boss, OpensTheDoorsWhenBeaten) {
    for (const bool before : {false, true}) {
        Arena arena;
        state.boss1dead = before;
        Boss& wolf = arena.boss();
        EXPECT_EQ(wolf.hp, 200);
        arena.run(200);               // until its name is gone
        arena.sounds.play(mus_epic);  // switched on during the fight
        wolf.take_hit({.damage = 200, .shot_stun = 10, .sword_stun = 30});
        EXPECT_FALSE(wolf.stunned || wolf.swordstunned);
        arena.run(2);
        EXPECT_FALSE(arena.first<Boss>());
        EXPECT_FALSE(arena.first<obj_spikes>());
        EXPECT_FALSE(arena.first<obj_player>()->at<obj_boulder>({656, 208}));
        EXPECT_EQ(arena.count<obj_chickenleg>(), 1);
        EXPECT_TRUE(arena.sounds.playing(mus_direwolfdead) && !arena.sounds.playing(mus_epic));
        EXPECT_EQ(arena.count<obj_gem>() > 0, !before);
        EXPECT_EQ(state.boss1dead, 1);

        std::map<int, Point> doors;
        arena.group<obj_warpanywhere>().each([&](Instance& it) {
            const auto& door = static_cast<obj_warpanywhere&>(it);
            doors[door.warproom] = {door.warpx, door.warpy};
        });
        EXPECT_EQ(doors.size(), 2);
        EXPECT_EQ(doors[rm_level5].x, 1344);
        EXPECT_EQ(doors[rm_dadoza].y, 352);
        EXPECT_EQ(state.levelgoingto, rm_level6);
    }
}

TEST(ArenaExit, WaitsUntilSheHeadsForItAgain) {
    for (const double x : {44, 132}) {  // beside the way in, which he never reaches
        Arena arena;
        arena.run(200);
        arena.first<obj_player>()->x = x;
        arena.boss().hp = 0;
        arena.input.press(Key::space);  // and she leaps
        arena.hold(Key::left, 100);
        EXPECT_EQ(here(arena), rm_boss1);
        x < 64 ? arena.hold(Key::right, 20) : arena.run(2);
        arena.hold(Key::left, 20);
        EXPECT_EQ(here(arena), rm_level5);
    }
}

TEST(Boss, StaysBeatenEvenIfSheIsDefeatedWithHim) {
    for (const bool he_first : {true, false}) {
        Arena arena;
        arena.run(200);
        (he_first ? arena.boss().hp : state.health) = 0;
        arena.run(10);
        (he_first ? state.health : arena.boss().hp) = 0;
        arena.run(60);
        arena.tap(Point{arena.view().size.x - 24, 24});  // continues, and doesn't pause
        arena.hold(Key::left, 60);                       // towards the way out beside her
        ASSERT_TRUE(arena.first<obj_player>());
        EXPECT_EQ(here(arena), rm_boss1);
        EXPECT_EQ(state.timesdied, 1);
        EXPECT_EQ(arena.count<obj_gem>(), 10);
        EXPECT_FALSE(arena.first<Boss>());
    }
}

TEST(Boss, LeavesItsTrademarkOnTheFloor) {
    for (const RoomNumber room : {rm_boss1, rm_boss2, rm_boss3, rm_boss4, rm_boss7}) {
        Arena arena(room);
        arena.run(200);
        arena.boss().hp = 0;
        arena.run(180);
        ASSERT_TRUE(arena.newest("obj_keepsake"));
        EXPECT_EQ(arena.newest("obj_keepsake")->vspeed, 0) << room_name(room);
    }
}

TEST(Boss, FlashesAtMostTwiceASecond) {
    Arena arena;
    Boss& wolf = arena.boss();
    int times = 0;
    for (int frame = 0; frame < 60; ++frame) {
        wolf.flashing = true;
        arena.run_frame();
        for (int i = 0; i < arena.display.size(); ++i) {
            const Drawing& it = arena.display[i];
            times += it.id == wolf.id && it.what == Drawing::silhouette && it.look.alpha == 1;
        }
    }
    EXPECT_EQ(times, 2);
}

TEST(OldWolf, WarnsBeforeHeLungesAndOnlyOnHisLevel) {
    for (const double height : {0, 100}) {
        Arena arena;
        arena.run(200);
        Boss& wolf = arena.boss();
        auto& hero = *arena.first<obj_player>();
        const double start = wolf.x;
        int warned = 0;
        bool lunged = false;
        for (int frame = 0; frame < 60; ++frame) {
            hero.x = start - 100;
            hero.y = 352 - height;
            arena.run_frame();
            warned += wolf.hspeed == 0;
            lunged = lunged || wolf.hspeed == -5;
        }
        EXPECT_EQ(warned >= 40, height == 0) << warned;
        EXPECT_EQ(lunged, height == 0);
    }
}

TEST(OldWolf, StaysInViewThroughoutTheFight) {
    for (const int view : screen_shapes) {
        Arena arena(rm_boss1, view);
        const FightReport fight = play_fight(arena, Fighter{});
        EXPECT_TRUE(fight.won && fight.hero_in_view) << fight;
        EXPECT_GE(fight.boss_in_view, 0.9) << "view " << view;
    }
}

// She cannot get there until he is beaten, whatever she presses. Then a careful player can.
TEST(OldWolf, BlocksTheWayBackUntilBeaten) {
    const Point entrance{128, 224}, pit{400, 352}, planks{464, 256};
    VisitedRoom room(rm_boss1);
    for (const bool won : {false, true}) {
        if (won) room.clear_the_way();
        const Terrain terrain(room);
        Reach reach(terrain, {.jumps = 2, .careful = won}, {Reach::at(pit)});
        reach.explore();
        EXPECT_TRUE(reach.stood_at(planks));
        EXPECT_EQ(reach.stood_at(entrance), won);
    }
}

TEST(OldWolf, BeatsAPlayerWhoOnlyStandsAndFires) {
    for (const double x : {204, 208, 300, 560, 624, 628}) {  // the corners above all
        Arena arena;
        auto& hero = *arena.first<obj_player>();
        hero.x = x;
        hero.y = 352;
        hero.facing = x < arena.boss().x ? right : left;
        play_fight(arena, [&](const obj_player&) { return Buttons{.shoot = arena.now % 9 == 0}; });
        EXPECT_EQ(state.health, 1) << x;
    }
}

TEST(Food, GoesIntoTheFirstFreeSlot) {
    Scene scene;
    auto& hero = scene.hero(100);
    state.inventory[0] = glass_of_milk;
    auto eat = [&] {
        scene.create<obj_chickenleg>(hero.x, hero.y + 10);
        scene.run(3);
    };
    eat();
    EXPECT_EQ(state.inventory[1], chicken_leg);
    for (int i = 0; i < 5; ++i) eat();
    EXPECT_EQ(state.inventory[5], chicken_leg);
    EXPECT_EQ(scene.count<obj_chickenleg>(), 1);  // one too many
}

TEST(Boss, IsHarmlessToTouchWhileItsNameIsShown) {
    for (const RoomNumber room : {rm_boss1, rm_boss2, rm_boss4}) {
        Arena arena(room);
        auto shows_name = [&] { return arena.first<obj_bossnameplate>() != nullptr; };
        auto hearts = [&] { return arena.boss().touch(*arena.first<obj_player>()).hearts; };
        arena.until(300, shows_name);
        EXPECT_EQ(hearts(), 0);
        arena.until(300, [&] { return !shows_name(); });
        EXPECT_GT(hearts(), 0);
    }
}

TEST(OldWolf, WaitsUntilHisNameHasBeenShown) {
    Arena arena;
    const double health = state.health;
    arena.input.press(Key::right);
    EXPECT_LT(arena.until(100, [&] { return arena.first<obj_bossnameplate>(); }), 100);
    EXPECT_GT(arena.until(200, [&] { return !arena.first<obj_bossnameplate>(); }), 90);
    EXPECT_EQ(state.health, health);
}

}  // namespace
