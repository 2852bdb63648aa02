#include "game/level/scenery/scenery.h"
#include "tests/scene.h"

namespace {

obj_movingplat& add_block(Scene& scene, double x, double leftclamp, double rightclamp) {
    auto& block = scene.create<obj_movingplat>(x, floor_y);
    block.leftclamp = leftclamp;
    block.rightclamp = rightclamp;
    return block;
}

TEST(MovingBlock, TurnsOnceItHasReachedItsLimit) {
    const struct {
        double start, leftclamp, rightclamp;
        std::vector<double> way;
    } cases[] = {{0, 0, 10, {4, 8, 12, 8, 4, 0, 4}},
                 {-8, 0, 4, {-4, 0, 4, 0, 4}},
                 {8, 0, 8, {4, 0, 4}},
                 {4, 8, 0, {0, -4, 0}}};
    for (const auto& it : cases) {
        Scene scene;
        const auto& block = add_block(scene, it.start, it.leftclamp, it.rightclamp);
        std::vector<double> way;
        while (way.size() < it.way.size()) {
            scene.run(1);
            way.push_back(block.x);
        }
        EXPECT_EQ(way, it.way);
    }
}

TEST(MovingBlock, CarriesHerWithoutSlipping) {
    for (const double from_its_left : {-8, 16, 40}) {  // on her toes at either end
        Scene scene;
        const auto& hero = scene.hero(200 + from_its_left);  // created first, so she moves first
        const auto& block = add_block(scene, 200, 160, 280);
        for (int frame = 0; frame < 200; ++frame) {
            scene.run(1);
            ASSERT_EQ(hero.x - block.x, from_its_left) << frame;
            ASSERT_EQ(hero.y, floor_y - 32) << frame;
        }
    }
}

template <class Obstacle> void expect_to_be_swept_off() {
    Scene scene;
    const auto& hero = scene.hero(216);
    add_block(scene, 200, 200, 600);
    scene.create<Obstacle>(320, floor_y - 32).mask = &whole_cell;
    scene.run(45);
    EXPECT_EQ(hero.x, 308);
    EXPECT_GT(hero.y, floor_y);
}

TEST(MovingBlock, NeverCarriesHerIntoAWallOrAGate) {
    expect_to_be_swept_off<obj_wall>();
    expect_to_be_swept_off<obj_gate1>();
}

}  // namespace
