#include "engine/show/fit_to_screen.h"
#include "game/level/rooms/obj_viewhold.h"
#include "tests/fight.h"

namespace {

// A floor with the hero on it, high up in a wide room, and what the view has done since.
struct Watched : Scene {
    obj_player* her = nullptr;
    Point speed, max_change;  // of the view, and its greatest change in a frame
    Box swept;                // by the view's corner

    explicit Watched(double floor_to = 2000) {
        go_to({.number = rm_level2, .size = {2400, 2400}});
        run_frame();
        lay_floor(0, floor_to);
        her = &hero(1000);
        view().follows = her->id;
        run(120);
        swept = {view().x, view().y, view().x, view().y};
    }

    void play(int frames, const Buttons& buttons = {}) {
        while (frames-- > 0) {
            const View before = view();
            buttons.press(input);
            run_frame();
            const Point moved{view().x - before.x, view().y - before.y};
            max_change = {std::max(max_change.x, std::abs(moved.x - speed.x)),
                          std::max(max_change.y, std::abs(moved.y - speed.y))};
            speed = moved;
            swept = {std::min(swept.left, view().x), std::min(swept.top, view().y),
                     std::max(swept.right, view().x), std::max(swept.bottom, view().y)};
            ASSERT_TRUE(view().box().contains({her->x, her->y}));
            ASSERT_TRUE(view().box().contains({her->x, her->box().bottom}));
        }
    }
    double ahead() const { return view().centre().x - her->x; }
};

TEST(Camera, LooksAheadOfARunAndTurnsGently) {
    Watched scene;
    for (const int side : {right, left}) {
        scene.play(140, {.side = side});
        EXPECT_NEAR(scene.ahead(), 48 * side, 2);
    }
    scene.play(30);
    EXPECT_LT(scene.max_change.x, 1.5);
}

TEST(Camera, BarelyMovesDuringJumpsAndShortTurns) {
    Watched scene;
    for (const int side : {left, right, left, right}) {
        scene.play(1, {.side = side, .jump = true});
        scene.play(35);
    }
    EXPECT_LE(scene.swept.right - scene.swept.left, 4.1);  // her one step
    EXPECT_LT(scene.swept.bottom - scene.swept.top, 24);
}

TEST(Camera, StandsStillWhileARaftComesAndGoes) {
    Watched scene(1024);
    scene.create<obj_movingplat>(1024, floor_y).rightclamp = 1600;
    scene.run(120);
    scene.swept.top = scene.swept.bottom = scene.view().y;
    scene.play(300);
    EXPECT_LT(scene.swept.bottom - scene.swept.top, 1);
}

TEST(Camera, ShowsWhereSheWillLand) {
    const struct {
        int cells, warning;  // frames
    } drops[] = {{2, 20}, {4, 14}, {8, 10}, {20, 4}, {50, 2}};
    for (const auto& it : drops) {
        Watched scene(1152);
        const double below = floor_y + 32 * it.cells;
        for (double x = 1152; x < 1800; x += 32)
            for (const double y : {below, below + 32}) scene.create<obj_wall>(x, y);
        int seen = 0;
        for (int frame = 0; frame < 200 && scene.her->box().bottom < below; ++frame) {
            seen = scene.view().box().bottom > below ? seen + 1 : 0;
            scene.play(1, {.side = right});
        }
        scene.play(60);
        EXPECT_GE(seen, it.warning) << it.cells;
        EXPECT_NEAR(scene.swept.bottom, scene.view().y, 1) << it.cells;  // it did not bounce
    }
}

TEST(Camera, StaysInTheRoomOnAWiderScreen) {
    Watched scene(2400);
    fit_to_screen(scene, {844, 390});
    scene.view().follows = scene.her->id;
    for (const int side : {left, right}) {
        scene.play(620, {.side = side});
        const Box seen = scene.screen_box(), view = scene.view().box();
        EXPECT_NEAR(seen.size().x / seen.size().y, 844 / 390., 1e-6);
        EXPECT_NEAR(side == left ? seen.left : seen.right, side == left ? 0 : 2400, 1e-6);
        EXPECT_TRUE(seen.left <= view.left + tolerance && view.right <= seen.right + tolerance);
    }
    // Beyond the view lies the button that makes her jump.
    const Point corner = scene.view().size;
    scene.input.touch(0, {corner.x + 16, corner.y - 30}, true);
    scene.run_frame();
    EXPECT_LT(scene.her->vsp, 0);
}

TEST(Camera, StaysInAViewHoldUntilSheLeavesIt) {
    Watched scene;
    auto& hold = scene.create<obj_viewhold>(800, 0);
    hold.width = 448;
    hold.height = 560;
    scene.play(45, {.side = right});
    EXPECT_NEAR(scene.view().x, 800, 1);
    scene.play(100, {.side = right});
    EXPECT_NEAR(scene.ahead(), 48, 2);
    EXPECT_LE(scene.max_change.x, 4);
}

}  // namespace
