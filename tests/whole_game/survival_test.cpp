#include "engine/services.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/pickups/drops.h"
#include "game/level/pickups/finds.h"
#include "game/survival/obj_survivalcontrol.h"
#include "game/survival/rewards.h"
#include "tests/fight.h"

#include <set>

namespace {

using Texts = std::vector<std::string>;

struct Survival : Arena {
    explicit Survival(RoomNumber room) : Arena(room) { state.newgameplus = 1; }

    obj_survivalcontrol& control() { return *first<obj_survivalcontrol>(); }
    obj_player& wren() { return *first<obj_player>(); }
    void put_wren(Point at) { wren().x = at.x, wren().y = at.y; }

    void begin_wave(int wave) {
        control().wave = wave - 1;
        control().set_alarm(obj_survivalcontrol::first_wave, 0);
        control().set_alarm(obj_survivalcontrol::cleared, 1);
        run(92);
    }
    void beat_all() {
        while (first<Enemy>()) control().remove_all<Enemy>();  // some leave another behind
        control().remove_all<EnemyShot>();
    }
    Texts banners() {
        Texts all;
        for (int i = 0; i < display.size(); ++i)
            if (display[i].id == control().id) all.emplace_back(display.text(display[i]));
        return all;
    }
    void keep_saves() {
        set_save_folder(saves.path);
        load_game();
    }

    const TemporaryFolder saves;
};

TEST(Survival, AnnouncesEachWaveAndKeepsItOutOfWalls) {
    for (const auto& [room, enemies] :
         {std::pair{rm_survival1, 326}, {rm_survival2, 397}, {rm_survival3, 339}}) {
        Survival arena(room);
        std::vector<int> refilled;
        int total = 0;
        arena.run(89);
        for (int wave = 1; wave <= last_wave; ++wave) {
            SCOPED_TRACE(std::string(room_name(room)) + ", wave " + std::to_string(wave));
            const int flares = arena.count<obj_pickupflare>();
            ASSERT_EQ(arena.count<Enemy>(), 0);
            state.maxhp = 20;
            state.health = 10;
            arena.run(1);
            ASSERT_EQ(arena.count<Enemy>(), flares);
            EXPECT_EQ(arena.count<obj_pickupflare>(), 0);
            EXPECT_EQ(arena.banners().at(0), "WAVE " + std::to_string(wave));
            EXPECT_EQ(arena.banners().back() == "Health Refill", state.health > 10);
            if (state.health > 10) refilled.push_back(wave);
            arena.control().each<Enemy>([&](const Enemy& it) {
                EXPECT_FALSE(it.touching<Solid>()) << arena.kind_name(it) << " at " << it.x;
            });
            total += flares;
            arena.beat_all();
            state.health = 7;
            // Only the first wave may end before its banner does.
            if (wave < last_wave) arena.run(wave == 1 ? 92 : 271);
            EXPECT_EQ(state.health, 7);
        }
        EXPECT_EQ(total, enemies);
        EXPECT_EQ(refilled, (std::vector{10, 15, 20, 25, 30, 35, 40, 45, 50}));
        arena.run(400);
        EXPECT_EQ((arena.count<AnyOf<Enemy, obj_pickupflare>>()), 0);
        EXPECT_EQ(arena.count<obj_warpanywhere>(), 1);
        EXPECT_EQ(arena.banners(), Texts{arena.control().round.complete});
    }
}

TEST(Survival, EnemiesGetTougherWithEachArena) {
    for (const auto& [room, hp] :
         {std::pair{rm_survival1, 30}, {rm_survival2, 35}, {rm_survival3, 40}})
        EXPECT_EQ(Survival(room).put("obj_wolf", 300, 300).hp, hp);
}

TEST(Survival, EndsAndSavesAWaveOnceItsLastEnemyIsGone) {
    Survival arena(rm_survival1);
    arena.keep_saves();
    arena.begin_wave(2);
    arena.beat_all();
    Instance& bat = static_cast<World&>(arena).create("obj_bat", 400, -199);
    state.score = 250;
    weapons[bow].level = 3;  // the expansion's file has it
    arena.run(300);
    EXPECT_EQ(arena.count<obj_pickupflare>(), 0);

    bat.y = -200;
    arena.run(2);
    EXPECT_EQ(arena.count<obj_pickupflare>(), 6);
    state = {};
    load_game();
    EXPECT_EQ(state.score, 250);
    EXPECT_EQ(weapons[bow].level, 3);
}

TEST(Survival, TheExitWaitsUntilSheHasSteppedOffIt) {
    Survival arena(rm_survival1);
    arena.begin_wave(last_wave);
    arena.beat_all();
    arena.put_wren(round1.exit);
    arena.run(1);
    EXPECT_EQ(arena.banners(), Texts{"Round 1 Complete"});
    arena.run(89);
    EXPECT_FALSE(arena.first<obj_warpanywhere>());
    arena.run(400);
    ASSERT_EQ(arena.room.number, rm_survival1);
    EXPECT_EQ(arena.count<obj_gem>(), 29);

    arena.hold(Key::right, 8);
    arena.hold(Key::left, 8);
    EXPECT_EQ(arena.room.number, rm_survival2);
}

TEST(Survival, GemsFlyApartFromEveryFountain) {
    for (const RoomNumber room : {rm_survival1, rm_survival2, rm_survival3}) {
        Survival arena(room);
        const Point fountain = arena.control().round.fountain;
        arena.create<obj_gemspawner>(fountain.x, fountain.y);
        arena.run(85);
        std::set<double> places;
        arena.group<obj_gem>().each([&](const Instance& it) { places.insert(it.x); });
        EXPECT_EQ(places.size(), 8) << room_name(room);
    }
}

TEST(Survival, SavesThePrizeWithOrWithoutAGameService) {
    struct Service : GameService {
        bool online = false;
        int posted = 0;
        bool available() const override { return online; }
        void post_achievement(std::string_view name, double) override {
            posted += name == "whbeatsurvival3";
        }
    };
    for (const bool online : {false, true}) {
        Service service;
        service.online = online;
        game_service = &service;
        Survival arena(rm_survival3);
        arena.keep_saves();
        arena.begin_wave(last_wave);
        arena.beat_all();
        arena.run(1000);
        arena.put_wren({400, 512});
        arena.hold(Key::right, 30);  // through the gems, to the blade gun
        for (int taps = 0; taps < 500 && !arena.first<obj_player>(); ++taps)
            arena.tap(Point{200, 120});
        const GameState playing = std::exchange(state, {});
        load_game();  // as if the game were closed here
        EXPECT_EQ(weapons[bladegun].owned, 1);
        EXPECT_EQ(weapons[bladegun].finalfound, 1);
        state = playing;

        const double coins = state.score;
        arena.put_wren(round3.exit);
        arena.run(2);
        game_service = &no_game_service;
        EXPECT_EQ(arena.room.number, rm_start);

        state = {};
        load_game();
        EXPECT_GT(coins, 4000);
        EXPECT_EQ(state.score, coins);
        EXPECT_EQ(weapons[bladegun].owned, 1);
        EXPECT_EQ(weapons[bladegun].finalfound, 1);
        EXPECT_EQ(service.posted, online ? 1 : 0);
    }
}

}  // namespace
