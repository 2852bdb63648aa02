#include "game/hud/banners.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/effects/effects.h"
#include "game/level/rooms/travel.h"
#include "game/player/contact.h"
#include "game/player/progress.h"
#include "game/weapons/obj_sword.h"
#include "sprites/hero.h"
#include "tests/scene.h"

namespace {

TEST(Movement, MatchesTheNumbersThatLevelsAreBuiltFor) {
    Scene scene;
    scene.lay_floor();
    state.tjumpactive = state.dashbought = 1;
    auto& hero = scene.hero(100);
    scene.run(2);

    scene.hold(Key::right, 10);
    EXPECT_EQ(hero.x, 140);
    scene.run(5);
    EXPECT_EQ(hero.x, 140);

    // Each jump from the top of the one before
    double top = hero.y;
    std::vector<double> heights;
    for (int jump = 0; jump < 3; ++jump) {
        scene.hold(Key::space, 1);
        while (hero.vsp < 0) scene.run_frame();
        heights.push_back(top - hero.y);
        top = hero.y;
    }
    EXPECT_EQ(heights, (std::vector<double>{105, 78, 66}));
    scene.run(60);
    EXPECT_TRUE(hero.grounded);

    scene.hold(Key::shift, 1);
    scene.run(30);
    EXPECT_EQ(hero.x, 140 + 16 * 8);
    const double x = hero.x;
    scene.hold(Key::right, 2);
    scene.run(2);
    scene.hold(Key::right, 1);
    scene.run(30);
    EXPECT_EQ(hero.x, x + 2 * 4 + 8 * 12);
}

TEST(Movement, StopsAtWallsFloorsAndCeilingsWithoutAGap) {
    Scene scene;
    scene.lay_floor();
    scene.create<obj_wall>(300, floor_y - 32);
    scene.create<obj_wall>(484, floor_y - 100);
    scene.create<obj_platform>(684, floor_y - 64);
    auto& hero = scene.hero(250);
    scene.hold(Key::right, 20);
    EXPECT_EQ(hero.box().right, 300);

    hero.x = 500;
    scene.hold(Key::space, 1);
    double highest = hero.box().top;
    for (int i = 0; i < 30; ++i, scene.run_frame()) highest = std::min(highest, hero.box().top);
    EXPECT_EQ(highest, floor_y - 68);
    EXPECT_EQ(hero.box().bottom, floor_y);

    hero.x = 700;
    scene.hold(Key::space, 1);
    scene.run(60);
    EXPECT_EQ(hero.box().bottom, floor_y - 64);  // through the platform, and onto it
}

// Her body overlaps the platform while she falls past it.
TEST(Movement, LandsOnTheFloorBesideAPlatform) {
    Scene scene;
    scene.lay_floor();
    scene.create<obj_platform>(500, floor_y - 32);
    auto& hero = scene.hero(500);
    hero.y = floor_y - 90;
    hero.vsp = 14;
    hero.x = 480;
    scene.run(3);
    scene.hold(Key::right, 10);
    scene.run(10);
    EXPECT_EQ(hero.box().bottom, floor_y);
    EXPECT_TRUE(hero.grounded);
}

TEST(Movement, AllowsAJumpDuringCoyoteTime) {
    for (int late = 1; late <= 6; ++late) {  // frames
        Scene scene;
        scene.lay_floor(0, 512);
        auto& hero = scene.hero(480);
        scene.run(2);
        scene.input.press(Key::right);
        while (hero.grounded) scene.run_frame();
        scene.run(late - 1);
        scene.hold(Key::space, 1);
        EXPECT_LT(hero.vsp, 0);
        EXPECT_EQ(hero.djump, late <= 5) << late;  // she keeps her jump in the air
    }
}

TEST(Buttons, RespondToThumbsInTheSameFrame) {
    Scene scene;
    scene.lay_floor();
    state.dashbought = 1;
    auto& hero = scene.hero(500);
    scene.run(2);
    const Point size = scene.view().size;
    const Point on_left{40, size.y - 40}, on_right{90, size.y - 40},
        on_jump{size.x - 36, size.y - 36};

    scene.input.touch(0, on_left, true);
    scene.run_frame();
    EXPECT_EQ(hero.x, 496);
    scene.input.touch(0, on_right, true);  // slides over
    scene.input.touch(1, on_jump, true);
    scene.run_frame();
    EXPECT_EQ(hero.x, 500);
    EXPECT_LT(hero.vsp, 0);
    scene.run(40);
    for (int up = 0; up < 30; up += 5) {
        scene.input.touch(0, {on_right.x, on_right.y - up}, true);
        scene.run_frame();
    }
    EXPECT_GT(hero.rolling, 0);
    EXPECT_EQ(state.rebuff, 1);
}

TEST(Buttons, SeeNoSwipeInAThumbThatMovedDuringAPause) {
    Scene scene;
    scene.lay_floor();
    state.dashbought = 1;
    auto& hero = scene.hero(500);
    const double bottom = scene.view().size.y;
    scene.input.touch(0, {88, bottom - 24}, true);
    scene.run(2);
    auto& pause = scene.create<Screen>(0, 0);
    scene.input.touch(0, {88, bottom - 24}, false);
    scene.run(2);
    scene.input.touch(0, {88, bottom - 44}, true);
    scene.run(2);
    pause.remove();
    scene.run(2);
    EXPECT_GT(hero.x, 500);
    EXPECT_EQ(hero.rolling, 0);
}

TEST(Buttons, AreBothPressedByAThumbBetweenThem) {
    Scene scene;
    scene.lay_floor();
    auto& hero = scene.hero(500);
    scene.run(2);
    const Point size = scene.view().size;
    scene.input.touch(0, {size.x - 60, size.y - 35}, true);  // between jump and fire
    scene.run_frame();
    EXPECT_LT(hero.vsp, 0);
    EXPECT_EQ(hero.alarm_left(obj_player::shot), 1);
}

TEST(Buttons, ArePressedByASlidingThumb) {
    constexpr double jump = 36, gun = 82, sword = 126;  // px from the right edge
    const struct {
        std::vector<double> thumb;  // frame by frame
        int jumps, shots, swings;
    } slides[] = {
        {{gun, 70, 60, 50, jump, 30, jump}, 1, 1, 0},
        {{gun, 95, 105, 115, sword}, 0, 1, 1},
        {{jump, 50, 65, gun, 65, jump}, 2, 1, 0},
        {{gun, 65, gun, 65, gun}, 0, 1, 0},     // trembles, near the next one
        {{jump, 60, jump, 60, jump}, 1, 0, 0},  // over the rim of its picture
        {{62, 50, jump}, 1, 1, 0},              // between both from the start
        {{200, 170, 160}, 0, 0, 0},
    };
    for (const auto& slide : slides) {
        SCOPED_TRACE(testing::PrintToString(slide.thumb));
        Scene scene;
        scene.lay_floor();
        auto& hero = scene.hero(500);
        scene.run(2);
        int jumps = 0, shots = 0, swings = 0;
        for (const double at : slide.thumb) {
            const double vsp = hero.vsp;
            scene.input.touch(0, {scene.view().size.x - at, scene.view().size.y - 29}, true);
            scene.run_frame();
            jumps += hero.vsp < vsp;
            shots += hero.alarm_left(obj_player::shot) == 1;
            swings += hero.alarm_left(obj_player::attack) == 1;
        }
        EXPECT_EQ(jumps, slide.jumps);
        EXPECT_EQ(shots, slide.shots);
        EXPECT_EQ(swings, slide.swings);
    }
}

// Such as the one that ended a scene.
TEST(Buttons, IgnoreAThumbThatWasThereBeforeThem) {
    Scene scene;
    scene.lay_floor();
    scene.input.touch(0, {scene.view().size.x - 36, scene.view().size.y - 30}, true);
    scene.run_frame();
    auto& hero = scene.hero(500);
    scene.run(5);
    EXPECT_TRUE(hero.grounded);
}

TEST(Buttons, TheLatestDirectionWins) {
    for (const Key first : {Key::left, Key::right}) {
        Scene scene;
        scene.lay_floor();
        auto& hero = scene.hero(500);
        scene.input.press(first);
        scene.run_frame();
        scene.input.press(first == Key::left ? Key::right : Key::left);
        scene.run(3);
        EXPECT_EQ(hero.facing, first == Key::left ? right : left);
    }
}

struct Biter : HurtsOnTouch {
    int hearts = 1;
    Biter() { sprite = &body; }
    static constexpr Sprite body{"body", "", 1, {20, 20}, {}, {0, 0, 20, 20}};
    obj_player::Blow touch(const obj_player& hero) const override {
        obj_player::Blow blow = HurtsOnTouch::touch(hero);
        blow.hearts = hearts;
        return blow;
    }
};

TEST(Contact, HurtsOnceInThirteenFramesAndPushesHerAway) {
    Scene scene;
    scene.lay_floor();
    auto& hero = scene.hero(500);
    state.maxhp = state.health = 10;
    state.level = 1;
    scene.run(12);
    scene.create<Biter>(hero.x + 2, hero.y).hearts = 2;
    auto& gentle = scene.create<Biter>(hero.x + 2, hero.y);
    scene.run_frame();
    EXPECT_EQ(state.health, 9);  // the gentler one counts
    scene.run(12);
    EXPECT_EQ(state.health, 9);
    EXPECT_LT(hero.x, 500);
    gentle.remove();
    hero.x = 500;
    scene.run_frame();
    EXPECT_EQ(state.health, 7);
}

TEST(Contact, CostsHeartsByKind) {
    const std::pair<const char*, int> kinds[] = {
        {"obj_wolf", 1},      {"obj_shooter2", 1},  {"obj_minicolossus", 1}, {"obj_trex", 1},
        {"obj_boss3", 2},     {"obj_boss4", 2},     {"obj_boss5", 2},        {"obj_boss6", 2},
        {"obj_boss7", 0},     {"obj_boss7claw", 0}, {"obj_finalboss", 1},    {"obj_finalboss3", 0},
        {"obj_smallcarl", 0}, {"obj_minicarl", 0},  // these two are still taking shape
    };
    for (const auto& [kind, hearts] : kinds) {
        Scene scene;
        auto& hero = scene.hero(500);
        const Box body = scene.create(kind, 500, 300).box();
        hero.x = (body.left + body.right) / 2;
        hero.y = (body.top + body.bottom) / 2 - 16;
        ASSERT_TRUE(hero.touching<HurtsOnTouch>()) << kind;
        scene.run_frame();
        EXPECT_EQ(4 - state.health, hearts) << kind;
    }
}

TEST(Controls, StopRollsAndShotsWhileDisabled) {
    Scene scene;
    scene.lay_floor();
    auto& hero = scene.hero(300);
    state.dashbought = 1;
    scene.run(2);
    hero.roll(right);
    scene.run(2);
    hero.shoot();
    hero.disable_controls();
    EXPECT_EQ(hero.alarm_left(obj_player::shot), 0);
    const Point stood{hero.x, hero.y};
    ASSERT_GT(stood.x, 300);
    for (const Key key : {Key::right, Key::space, Key::z}) scene.input.press(key);
    scene.run(5);
    EXPECT_EQ(hero.x, stood.x);
    EXPECT_EQ(hero.y, stood.y);
    EXPECT_EQ(state.rebuff + state.firing, 0);
    hero.enable_controls();
    scene.run(2);
    EXPECT_GT(hero.x, stood.x);
}

TEST(Defeat, EndsARollAndHerFall) {
    Scene scene(rm_survival1);  // where she comes back in the same room
    scene.lay_floor();
    auto& hero = scene.hero(300);
    state.dashbought = 1;
    state.startx = state.starty = 100;
    scene.run(2);
    hero.roll(right);
    state.health = 1;
    scene.run_frame();
    const double fell_at = hero.x;
    ASSERT_GT(fell_at, 300);
    scene.run(20);
    EXPECT_EQ(hero.x, fell_at);
    EXPECT_EQ(hero.rolling, 0);

    hero.y = floor_y + 100;  // and falls on, faster and faster
    while (state.health <= 1) scene.run_frame();
    scene.run_frame();
    EXPECT_NEAR(hero.y, 100, 1);
}

TEST(Defeat, RespawnsHerWhereTheModeSays) {
    const struct {
        RoomNumber room;
        double checkpoint, checkpoint_plus;
        RoomNumber back_in;
    } cases[] = {
        {rm_level3, 1, 0, rm_level1},
        {rm_boss1, 2, 0, rm_boss1},
        {rm_survival1, 1, 0, rm_survival1},
    };
    for (const auto& it : cases) {
        Scene scene(it.room);
        auto& hero = scene.hero(300);
        scene.run(5);  // entering a room may be progress
        state.mostrecentcheckpoint = it.checkpoint;
        state.startx = 200;
        state.score = 500;
        state.maxhp = 6;
        state.health = 1;
        hero.held = true;
        hero.facing = left;
        int frames = 0;
        while (state.health <= 1 && frames < 1000) scene.run_frame(), ++frames;
        scene.run_frame();
        EXPECT_LT(frames, 180);
        EXPECT_EQ(here(scene), it.back_in);
        EXPECT_EQ(state.health, 6);
        EXPECT_EQ(state.timesdied, 1);
        EXPECT_EQ(scene.count<obj_roomname>(), 0);  // she knows it
        EXPECT_TRUE(scene.first<FadeIn>());         // and the screen fades in
        EXPECT_FALSE(hero.held);
        EXPECT_EQ(hero.facing, it.back_in == it.room ? left : right);  // into the room
        EXPECT_GE(state.score, 401);
        EXPECT_LE(state.score, 470);
    }
}

TEST(Water, DrownsHerUntilSheHasWings) {
    for (const bool wings : {false, true})
        for (const RoomNumber room : {rm_level1, rm_level40}) {
            Scene scene(room);
            for (double x = 0; x < 1024; x += 32) {
                scene.create<obj_watersurface>(x, floor_y - 32);
                scene.create<obj_waterfill>(x, floor_y);
            }
            auto& hero = scene.hero(500);
            hero.y -= 100;
            state.waterwingsunlocked = wings;
            int splashes = 0;
            for (int i = 0; i < 60; ++i) {
                scene.run_frame();
                splashes += scene.count<obj_splash>() && scene.first<obj_splash>()->frame == 1;
            }
            const bool lava = room == rm_level40;
            EXPECT_EQ(state.timesdied, !wings || lava);
            EXPECT_EQ(splashes, wings);
            EXPECT_EQ(hero.box().bottom, floor_y);
            EXPECT_TRUE(hero.grounded);
            if (wings && !lava) {
                EXPECT_EQ(hero.sprite, &spr_playerswim);
            }
        }
}

TEST(Water, StopsAFastFallAtItsSurface) {
    for (int speed = 20; speed <= 60; ++speed) {
        Scene scene;
        scene.lay_floor();
        const double water = floor_y - 32;
        for (double x = 0; x < 1024; x += 32) scene.create<obj_waterfill>(x, water);
        auto& hero = scene.hero(500);
        hero.y -= 32 + 2;
        hero.vsp = speed;
        scene.run(2);
        EXPECT_EQ(hero.box().bottom, water) << speed;
        EXPECT_TRUE(hero.grounded) << speed;
    }
}

TEST(BearMode, DependsOnTheRoomAndStaysOnTheFloor) {
    const struct {
        RoomNumber from, to;
        bool bear;
    } cases[] = {{rm_level1, rm_vodo1, true},
                 {rm_vodo2, rm_level22, false},
                 {rm_berazone3, rm_level92, true},
                 {rm_level1, rm_level92, false}};
    for (const auto& it : cases) {
        Scene scene(it.from);
        scene.create<obj_player>(500, floor_y - 32);
        scene.enter(it.from);
        scene.lay_floor();
        scene.run(3);
        scene.enter(it.to);
        scene.lay_floor();
        scene.run(10);
        EXPECT_EQ(state.beramode, it.bear) << room_name(it.from) << ' ' << room_name(it.to);
        EXPECT_EQ(scene.first<obj_player>()->box().bottom, floor_y);
    }
}

TEST(Doors, LeadToTheirLandingAndShowTheZonesName) {
    for (const bool banner : {false, true}) {
        Scene scene;
        auto& hero = scene.hero(500);
        scene.run(3);
        state.level6visited = 1;  // no look around
        auto& door = scene.create<obj_warpanywhere>(500, hero.y);
        door.warproom = rm_level2;
        door.warpx = 700;
        door.warpy = 200;
        door.allowtransition = banner;
        scene.run_frame();
        EXPECT_EQ(here(scene), rm_level2);
        EXPECT_EQ(hero.x, 700);
        EXPECT_EQ(hero.y, 200);
        scene.run(2);
        EXPECT_EQ(scene.count<obj_leveltransition>(), banner);
        EXPECT_EQ(scene.count<obj_roomname>(), !banner);
    }
}

TEST(Doors, DoNotTakeHerBackUntilSheHeadsForThemAgain) {
    for (const bool dashes : {false, true}) {
        Scene scene;
        auto& hero = scene.hero(0);
        go_to_room(scene, rm_level13);
        scene.run(15);
        hero.x = 140;
        hero.y = 192;
        int passages = 0;
        for (int frame = 0; frame < 200; ++frame) {
            const RoomNumber room = here(scene);
            if (frame % 12 == 0) scene.input.press(Key::space);  // leaps, too
            if (frame % 12 == 6) scene.input.release(Key::space);
            const int beat = frame % 40;  // a double tap, or a thumb that slips off for a moment
            const bool holds = dashes ? beat < 5 || (beat >= 9 && beat < 14) : beat >= 4;
            holds ? scene.hold(Key::left, 1) : scene.run(1);
            passages += here(scene) != room;
        }
        EXPECT_EQ(passages, 1);
        EXPECT_NE(here(scene), rm_level13);
        dashes ? scene.hold(Key::right, 15) : scene.run(12);
        scene.hold(Key::left, 20);
        EXPECT_EQ(here(scene), rm_level13);
    }
}

TEST(Doors, DoNotTakeHerBackAsSheRunsOutOfABonusRoom) {
    Scene scene;
    auto& hero = scene.hero(0);
    go_to_room(scene, rm_bonus1);
    scene.run(15);
    state.bonuslevelreturn = rm_level3;
    hero.x = 690;  // its exit is on her left
    hero.y = 544;
    scene.hold(Key::left, 60);
    EXPECT_EQ(here(scene), rm_level3);
}

TEST(Doors, TakeHerBackIfSheTurnsRoundAsSheComesIn) {
    Scene scene;
    scene.lay_floor();
    auto& hero = scene.hero(500);
    scene.run(12);
    scene.hold(Key::right, 5);
    auto& door = scene.create<obj_warpanywhere>(hero.x - 64, hero.y);
    door.warproom = rm_level2;
    door.room_started();
    scene.hold(Key::left, 30);
    EXPECT_EQ(here(scene), rm_level2);
}

TEST(Doors, WorkFromBothSidesOnceSheHasRunPast) {
    constexpr double shelf = 96;
    const struct {
        double height, starts_at;
        int run;
    } cases[] = {{0, 0, 70}, {shelf, 0, 35}, {shelf, shelf, 35}};  // in the last, she falls off it
    for (const auto& it : cases) {
        Scene scene;
        scene.lay_floor();
        auto& hero = scene.hero(400);
        scene.run(12);
        auto& door = scene.create<obj_warpanywhere>(500, hero.y - it.height);
        door.warproom = rm_level2;
        hero.y -= it.starts_at;
        door.room_started();
        scene.hold(Key::right, it.run);
        EXPECT_EQ(here(scene), rm_level1);
        hero.y = door.y;
        scene.hold(Key::left, 50);
        EXPECT_EQ(here(scene), rm_level2) << it.height << ' ' << it.starts_at;
    }
}

TEST(Doors, DoNotTakeHerDuringKnockback) {
    Scene scene;
    scene.lay_floor();
    auto& hero = scene.hero(500);
    scene.run(12);
    scene.create<obj_warpanywhere>(436, hero.y).warproom = rm_level2;
    ASSERT_TRUE(hero.take_hit({.from = 510}));
    scene.run(20);
    EXPECT_LT(hero.x, 470);
    EXPECT_NE(here(scene), rm_level2);
    scene.hold(Key::left, 3);
    EXPECT_EQ(here(scene), rm_level2);
}

TEST(FirstVisit, ShowsTheRoomUntilThePlayerActs) {
    Scene scene;
    scene.hero(100);
    scene.input.press(Key::right);  // walks in through the door
    scene.run(2);
    state.startx = 100;
    state.starty = floor_y - 32;
    state.warpfrommap = 1;
    state.level1visited = 0;
    scene.enter(rm_level1);
    scene.lay_floor();
    scene.add_buttons();
    auto& hero = *scene.first<obj_player>();
    scene.run(20);
    EXPECT_EQ(hero.x, 100);
    EXPECT_EQ(scene.view().x, 1024 - 448);             // the prospect lies beyond this small room
    EXPECT_EQ(scene.count<obj_leveltransition>(), 1);  // though no door asked for it
    scene.input.press(Key::space);
    scene.run_frame();
    EXPECT_EQ(hero.x, 104);
    EXPECT_LT(hero.vsp, 0);
    EXPECT_EQ(scene.view().x, 0);
}

TEST(Sword, SwingsAgainAfterNineFrames) {
    Scene scene;
    scene.lay_floor();
    scene.hero(500);
    std::string swords;
    for (int frame = 0; frame < 24; ++frame) {
        scene.hold(Key::x, 1);  // a player who hammers the button
        swords += scene.count<obj_sword>() ? 'x' : '.';
    }
    EXPECT_EQ(swords, ".xxxxx.....xxxxx.....xxx");
}

TEST(Hearts, RegenerateAsTheUpgradesSay) {
    const struct {
        std::array<double, 5> owned;
        double beef;
        int healed;  // in 1800 frames
    } cases[] = {
        {{1, 0, 0, 0, 0}, 0, 2},                           // after 300 and 1200
        {{1, 1, 1, 1, 1}, 0, 6}, {{0, 1, 0, 0, 0}, 0, 0},  // out of order
        {{0, 0, 0, 0, 0}, 1, 6}, {{1, 1, 1, 1, 1}, 1, 12},
    };
    for (const auto& it : cases) {
        Scene scene;
        scene.lay_floor();
        scene.hero(300);
        state.maxhp = 23;
        state.health = 5;
        std::tie(state.healthregenbought, state.healthregenbought2, state.healthregenbought3,
                 state.healthregenbought4, state.healthregenbought5) = std::tuple_cat(it.owned);
        state.beefregen = it.beef;
        scene.run(1805);
        EXPECT_EQ(state.health, 5 + it.healed);
    }
}

TEST(Progress, CountsRoomsAndCheckpoints) {
    int counted = 0;
    for (const RoomNumber room : all_rooms()) counted += !!visited_flag(room);
    EXPECT_EQ(counted, 276);

    const struct {
        RoomNumber room;
        std::vector<const double*> set;
        double latest, latest_plus;
    } cases[] = {
        {rm_town, {&state.roomtownvisited, &state.checkpoint1visited}, 0, 0},
        {rm_level5, {&state.level5visited, &state.checkpoint2visited}, 2, 0},
        {rm_level5plus, {&state.level5visitedplus, &state.checkpoint2visitedplus}, 0, 2},
        {rm_boss7plus, {&state.boss7visitedplus}, 0, 0},
        {rm_expansion16, {&state.expansion16visited, &state.expansioncheckpoint6visited}, 0, 206},
        {rm_vodo1, {}, 0, 0},
    };
    for (const auto& it : cases) {
        Scene scene(it.room);
        scene.hero(300);
        scene.enter(it.room);
        state = {};
        scene.run(2);
        for (const double* flag : it.set) EXPECT_EQ(*flag, 1) << room_name(it.room);
        EXPECT_EQ(state.mostrecentcheckpoint, it.latest);
        EXPECT_EQ(state.mostrecentcheckpointplus, it.latest_plus);
    }
}

}  // namespace
