#include "game/hud/banners.h"
#include "game/level/doors/store_doors.h"
#include "game/level/pickups/food.h"
#include "game/level/rooms/travel.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/menus/pause/questions.h"
#include "sounds.h"
#include "tests/scene.h"

#include <cstring>
#include <set>

namespace {

constexpr int fight_length = 1200;

struct Played {
    std::vector<std::string> room;
    GameState game;
};

// A fight with a wolf in its hollow, in which the player pauses in some of the frames.
Played fight(const std::set<int>& pauses) {
    Scene scene;
    erase_progress();
    set_damage(pistol);
    state.pistol = 1;
    state.hamcount = 1;  // no sandwich runs out meanwhile
    state.level = 17;    // and as many hearts
    auto& hero = scene.create<obj_player>(0, 0);
    go_to_room(scene, rm_level1);
    scene.run_frame();
    hero.x = 660;
    hero.y = 280;
    scene.create<obj_chickenleg>(hero.x, hero.y);
    for (int frame = 0; frame < fight_length; ++frame) {
        constexpr struct {
            Key key;
            int first, every, held;
        } keys[] = {{Key::z, 0, 20, 1},
                    {Key::x, 5, 30, 1},
                    {Key::space, 150, 200, 1},
                    {Key::left, 0, 200, 10},
                    {Key::right, 100, 200, 10}};
        for (const auto& it : keys) {
            const int since = frame - it.first;
            if (since % it.every == 0) scene.input.press(it.key);
            if (since % it.every == it.held) scene.input.release(it.key);
        }
        if (!pauses.contains(frame)) {
            scene.run_frame();
            continue;
        }
        scene.input.press(Key::escape);
        scene.run_frame();
        EXPECT_TRUE(scene.first<obj_firstpause>());
        scene.run(20 + frame % 7);
        scene.input.press(Key::escape);
        while (scene.first<Screen>()) scene.run_frame();
    }
    Played played{.game = state};
    scene.wake_all();
    scene.group<Instance>().each([&](const Instance& it) {
        std::ostringstream text;
        text << scene.kind_name(it) << ' ' << it.x << ' ' << it.y << ' ' << it.hspeed << ' '
             << it.vspeed << ' ' << (it.scenery ? 0 : it.frame) << " alarms";
        for (int i = 0; i < 12; ++i) text << ' ' << it.alarm_left(i);
        played.room.push_back(text.str());
    });
    return played;
}

TEST(Pause, LeavesAFightAsItWas) {
    std::set<int> pauses;
    Random random;
    while (pauses.size() < 100)
        if (const int frame = random.integer(0, fight_length - 1); frame % 5) pauses.insert(frame);
    const Played without = fight({}), with = fight(pauses);
    ASSERT_EQ(without.room.size(), with.room.size());
    for (std::size_t i = 0; i < with.room.size(); ++i) EXPECT_EQ(without.room[i], with.room[i]);
    EXPECT_EQ(std::memcmp(&without.game, &with.game, sizeof(GameState)), 0);
    EXPECT_GT(without.game.wolfkilled, 0);
}

struct Paused : Scene {
    Paused() {
        erase_progress();
        state.score = 700;
        state.hamcount = 1;  // no sandwich runs out meanwhile
        create<obj_player>(0, 0);
        go_to_room(*this, rm_level1);
        run(5);
        hold(Key::escape, 20);
    }
};

TEST(Pause, ErasesProgressOnlyOnceConfirmed) {
    Paused game;
    game.tap("obj_optionsbutton");
    game.tap("obj_restoredata");
    EXPECT_TRUE(game.first<obj_areyousure>());
    game.tap("obj_norestoredata");
    EXPECT_TRUE(game.first<obj_firstpause>());
    EXPECT_EQ(state.score, 700);

    // A finger that was there before the question does not answer it.
    const Point yes{220, 120};
    game.input.touch(0, yes, true);
    game.run_frame();
    game.first<obj_firstpause>()->replace_with<obj_areyousure>();
    game.run(2);
    game.input.touch(0, yes, false);
    game.run(10);
    EXPECT_EQ(state.score, 700);

    game.tap(yes);
    game.run(10);
    EXPECT_EQ(game.room.number, rm_start);
    EXPECT_EQ(state.score, 100);
}

TEST(Pause, SavesBeforeQuitting) {
    Paused game;
    state.score = 800;  // which no door has saved yet
    game.sounds.play(mus_zave, true);
    game.tap("obj_backtotitle");
    game.tap("obj_confirmquitbutton");
    EXPECT_EQ(game.room.number, rm_start);
    EXPECT_FALSE(game.sounds.playing(mus_zave));
    state = {};
    load_game();
    EXPECT_EQ(state.score, 800);
}

TEST(FirstRooms, TellReturningPlayersToUseTheMap) {
    const std::pair<RoomNumber, double&> further[] = {
        {rm_town, state.checkpoint2visited},
        {rm_expansion1, state.expansioncheckpoint2visited},
    };
    for (const auto& [room, visited] : further) {
        const Scene scene(room);
        EXPECT_EQ(ribbon_text(scene), "");
        visited = 1;
        EXPECT_NE(ribbon_text(scene), "");
    }
}

TEST(FirstRooms, DoNotSayItOverTheZonesName) {
    Scene scene;
    scene.hero(0);
    state.expansioncheckpoint2visited = 1;
    state.allowtransition = 1;  // a defeat in the second room leaves it so
    go_to_room(scene, rm_expansion1);
    scene.run(3);
    EXPECT_EQ(scene.count<Banner>(), 1);
}

TEST(Pause, WarnsThatQuittingBringsTheOldWolfBack) {
    Scene store(rm_dadoza);
    set_default_store_exits(false);
    store.create<obj_confirmquit>(0, 0);
    auto lines = [&] {
        store.run(2);
        int count = 0;
        for (int i = 0; i < store.display.size(); ++i)
            count += store.display[i].what == Drawing::text;
        return count;
    };
    const int warned = lines();
    state.checkpoint3visited = 1;
    EXPECT_LT(lines(), warned);
}

TEST(Pause, CannotPreventADefeat) {
    Paused game;
    game.tap("obj_backtogame");
    state.health = 1;
    game.run(2);
    game.hold(Key::escape, 2);
    EXPECT_EQ(state.timesdied, 1);
    EXPECT_FALSE(game.first<Screen>());
}

TEST(Pause, SavesTheSettings) {
    Paused game;
    game.tap("obj_optionsbutton");
    game.tap("obj_volume");
    game.tap("obj_volumemusic");
    EXPECT_TRUE(game.sounds.voices().empty());
    state = {};
    load_game();
    EXPECT_EQ(state.soundmute, 1);
    EXPECT_EQ(state.musicmute, 1);
}

}  // namespace
