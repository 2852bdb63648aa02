#include "game/level/pickups/drops.h"
#include "game/level/effects/effects.h"
#include "tests/scene.h"

namespace {

TEST(Drops, LandOnlyOnLedgesBelowWhereTheyAppeared) {
    Scene scene;
    scene.lay_floor();
    scene.create<obj_platform>(500, floor_y - 96);
    auto& gem = scene.create<obj_gem>(516, floor_y - 40);
    auto& above = scene.create<obj_gem>(516, floor_y - 140);
    gem.vspeed = -13;
    auto& beside = scene.create<obj_gem>(478, floor_y - 99);  // its feet are lower than the ledge
    beside.launch(45, 5);
    scene.run(90);
    EXPECT_EQ(gem.box().bottom, floor_y);
    EXPECT_NEAR(beside.box().bottom, floor_y, 1);
    EXPECT_EQ(above.box().bottom, floor_y - 96);
    EXPECT_EQ(gem.vspeed, 0);
}

TEST(Drops, LieStillOnAFloorAHairAboveWhereTheyAppeared) {
    Scene scene;
    scene.lay_floor(500);
    auto& gem = scene.create<obj_gem>(478, floor_y - 5.7);  // its feet are 0.3 px below the floor
    gem.launch(45, 5);
    scene.run(60);
    for (int frame = 0; frame < 4; ++frame) {
        scene.run(1);
        EXPECT_EQ(gem.box().bottom, floor_y);
    }
}

TEST(Drops, KeepTheirDirectionsUntilNewOnesArePicked) {
    Scene scene;
    pick_new_drop_directions(scene.random);
    auto thrown = [&](int number) {
        auto& coin = scene.create<obj_silvercoin>(500, 300);
        coin.fly_off(number);
        return coin.direction();
    };
    const double first = thrown(1), second = thrown(2);
    EXPECT_GT(first, 0);
    EXPECT_LT(first, 180);
    EXPECT_NE(first, second);
    EXPECT_EQ(thrown(1), first);
    pick_new_drop_directions(scene.random);
    EXPECT_NE(thrown(1), first);
}

TEST(Drops, PayAndHeal) {
    Scene scene;
    scene.lay_floor();
    auto& hero = scene.hero(500);
    state.coinmultiply = 2;
    state.health = 2;
    scene.create<obj_silvercoin>(500, hero.y + 20).vspeed = -5;  // taken in flight, too
    scene.create<obj_gem>(500, hero.y + 20);
    scene.create<obj_XPorb>(500, hero.y + 20);
    scene.create<obj_health>(500, hero.y + 20);
    scene.run(2);
    EXPECT_EQ(state.score, 208);
    EXPECT_EQ(state.experience, 1);
    EXPECT_EQ(state.health, 3);
    state.health = state.maxhp;
    scene.create<obj_health>(500, hero.y + 20);  // used up for nothing
    scene.run(2);
    EXPECT_EQ(state.health, state.maxhp);
    EXPECT_EQ(scene.count<Pickup>(), 0);
    state.health = 1;
    scene.run(1);
    scene.create<obj_health>(500, hero.y + 20);  // too late: it waits until she is back
    scene.run(20);
    EXPECT_EQ(state.health, 1);
    EXPECT_EQ(scene.count<Pickup>(), 1);
}

TEST(ScreenShake, StaggersHerOnTheGroundAndJoltsTheView) {
    Scene scene;
    scene.lay_floor();
    auto& hero = scene.hero(500);
    scene.view().follows = hero.id;
    scene.run(2);
    const View before = scene.view();
    scene.create<obj_screenshake>(0, 0).shaking = 15;
    EXPECT_TRUE(hero.knocked_left);
    EXPECT_EQ(state.health, 4);
    scene.run(2);
    EXPECT_NE(scene.view().y, before.y);
    scene.run(20);
    EXPECT_EQ(scene.view().y, before.y);
    EXPECT_FALSE(hero.knocked_left);
    EXPECT_EQ(scene.count<obj_screenshake>(), 1);
    scene.run(40);
    EXPECT_EQ(scene.count<obj_screenshake>(), 0);
}

}  // namespace
