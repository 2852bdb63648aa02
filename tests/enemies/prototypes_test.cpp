// The expansion's hovership, colossus and blob.
#include "game/enemies/enemy.h"
#include "game/enemies/shots/beams.h"
#include "game/enemies/shots/blob_shots.h"
#include "game/enemies/shots/obj_minicolossusmissile.h"
#include "game/level/effects/effects.h"
#include "game/level/pickups/drops.h"
#include "game/level/rooms/rooms.h"
#include "sprites/bosses.h"
#include "tests/scene.h"

namespace {

struct Prototype : testing::Test {
    Scene scene{rm_expansion12};

    Prototype() { scene.lay_floor(); }

    // The two ends of its patrol.
    std::pair<double, double> patrol_of(const Enemy& it) {
        std::pair way{it.x, it.x};
        for (int frame = 0; frame < 600; ++frame) {
            scene.run(1);
            way = {std::min(way.first, it.x), std::max(way.second, it.x)};
        }
        return way;
    }
};
using MiniHovership = Prototype;
using MiniColossus = Prototype;
using MiniBlob = Prototype;
using Ambush = Prototype;

TEST_F(MiniHovership, TurnsWellBeforeWalls) {
    scene.raise_wall(168, 6);
    scene.raise_wall(800, 6);
    const auto [from, to] = patrol_of(scene.put_on_floor("obj_minihovership", 500, 100));
    EXPECT_NEAR(from, 200 + 25 + 64, 8);
    EXPECT_NEAR(to, 800 - 25 - 64, 8);
}

TEST_F(MiniHovership, BeamHurtsHerUnlessAShotStopsIt) {
    for (const bool shot : {false, true}) {
        scene.enter(rm_expansion12);
        scene.lay_floor();
        if (!scene.first<obj_player>()) scene.hero(900);
        Enemy& ship = scene.put_on_floor("obj_minihovership", 100, 100);
        scene.until([&] { return scene.first<obj_minihovershipmissile>(); });
        ship.x = 860;
        state.health = 4;
        if (shot) ship.take_hit({.attack = Attack::arrow, .shot_stun = 10});
        for (int frame = 0; frame < 20; ++frame) {
            scene.run(1);
            EXPECT_EQ(scene.first<obj_player>()->flashing, 0) << "a beam does not turn her red";
        }
        EXPECT_EQ(state.health, shot ? 4 : 3);
    }
}

TEST_F(MiniColossus, StaysOnItsFloorEvenAfterAFall) {
    scene.raise_wall(168, 6);
    Enemy& it = scene.put_on_floor("obj_minicolossus", 500, 150);
    const auto [from, to] = patrol_of(it);
    EXPECT_NEAR(from, 200 + 28 + 5, 5);
    EXPECT_NEAR(to, 1024 + 28 - 74, 5);
    EXPECT_NEAR(it.box().bottom, floor_y, tolerance);
}

TEST_F(MiniColossus, TurnsToHerAndStandsStillWhileItSwings) {
    scene.hero(400);
    Enemy& it = scene.put_on_floor("obj_minicolossus", 500);
    EXPECT_EQ(scene.until([&] { return it.sprite == &spr_boss4swing; }), 2);
    const double stands_at = it.x;
    EXPECT_LT(it.xscale, 0);
    scene.run(27);
    EXPECT_EQ(it.x, stands_at);
    scene.run(1);
    EXPECT_EQ(it.x, stands_at - 4);
    EXPECT_EQ(scene.until([&] { return it.sprite == &spr_boss4swing; }), 31);
}

TEST_F(MiniColossus, FiresTwoLastMissilesWhenBeaten) {
    scene.raise_wall(640, 6);
    Enemy& it = scene.put_on_floor("obj_minicolossus", 500);
    scene.run(1);
    it.hp = 0;
    it.take_hit({.attack = Attack::arrow, .shot_stun = 10});
    scene.run(61);
    EXPECT_EQ(it.sprite, &spr_boss4missile);
    EXPECT_NEAR(it.box().right, 638, 2);
    EXPECT_EQ(scene.count<obj_minicolossusmissile>(), 1);
    scene.run(1);
    EXPECT_EQ(scene.count<Enemy>(), 0);
    EXPECT_EQ(scene.count<obj_minicolossusmissile>(), 2);
    EXPECT_GE(scene.count<obj_silvercoin>(), 10);
    EXPECT_EQ(state.enemieskilled, 1);
    EXPECT_EQ(state.knifebanditskilled, 0);
}

TEST_F(Ambush, WaitsUntilSheIsNearAndOnItsLevel) {
    const struct {
        double gap, above;
        int blobs;
    } cases[] = {{160, -10, 1}, {161, -10, 0}, {-100, 32, 1}, {100, 33, 0}, {100, -33, 0}};
    const obj_player& hero = scene.hero(400);
    for (const auto& it : cases) {
        scene.create("obj_triggerslime", hero.box().right + it.gap, hero.y - it.above);
        scene.run(3);
        EXPECT_EQ(scene.count<Enemy>(), it.blobs) << it.gap << ' ' << it.above;
        hero.remove_all<Enemy>();
    }
}

TEST_F(MiniBlob, IsHarmlessWhileItFormsAndSpitsOnTimeWhenHit) {
    obj_player& hero = scene.hero(500);
    scene.run(1);
    Enemy& blob = scene.put_on_floor("obj_minicarl", 505);
    const double health = state.health;
    EXPECT_EQ(scene.until([&] { return state.health < health; }), 32);
    hero.x = 200;
    EXPECT_EQ(scene.until([&] {
        blob.take_hit({.attack = Attack::arrow, .shot_stun = 10});
        return scene.first<obj_smallcarlprojectile>();
    }),
              110);
    EXPECT_EQ(scene.count<obj_smallcarlprojectile>(), 6);
    EXPECT_LT(scene.first<obj_smallcarlprojectile>()->hspeed, 0);
}

TEST_F(MiniBlob, LeavesAChestUnlessWipedOut) {
    scene.put_on_floor("obj_minicarl", 300).remove();
    EXPECT_EQ(scene.count<obj_minibosspuff>(), 1);
    EXPECT_FALSE(scene.newest("obj_treasurechest"));

    scene.put_on_floor("obj_minicarl", 500).hp = 0;
    EXPECT_EQ(scene.until([&] { return !scene.first<Enemy>(); }), 19);
    ASSERT_TRUE(scene.newest("obj_treasurechest"));
    EXPECT_EQ(scene.newest("obj_treasurechest")->box().bottom, floor_y);
    EXPECT_EQ(scene.count<obj_XPorb>(), 2);
    EXPECT_EQ(scene.count<obj_health>(), 1);
    EXPECT_EQ(state.enemieskilled, 0);
}

}  // namespace
