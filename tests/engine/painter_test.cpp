#include "engine/show/painter.h"
#include "engine/show/picture_canvas.h"
#include "sprites/enemies.h"
#include "tools/temporary_folder.h"

#include <gtest/gtest.h>

#include <fstream>
#include <functional>

namespace {

constexpr int red = 0x0000FF, green = 0x00FF00, blue = 0xFF0000, yellow = 0x00FFFF;

struct Easel : Instance {
    std::function<void(const Easel&)> show;
    void draw() const override { show(*this); }
};

// Pictures of its own, and a view of 20 x 10 that is painted 8 times as large.
struct PainterTest : testing::Test {
    const std::filesystem::path before = std::filesystem::current_path();
    const TemporaryFolder folder;
    World world;
    Easel& easel = world.create<Easel>(0, 0);
    PictureCanvas canvas{160, 80};
    Painter painter{canvas};

    PainterTest() {
        std::filesystem::create_directories(folder.path / "assets/sprites/own");
        std::filesystem::current_path(folder.path);
        world.view().size = {20, 10};
    }
    ~PainterTest() override { std::filesystem::current_path(before); }

    int colour_at(double x, double y) const {
        return static_cast<int>(
            canvas.picture.row(static_cast<int>(y * 8))[static_cast<int>(x * 8)] & 0xFFFFFF);
    }
    std::string paint(std::function<void(const Easel&)> show) {
        easel.show = std::move(show);
        world.run_frame();
        testing::internal::CaptureStderr();
        painter.paint(world);
        return testing::internal::GetCapturedStderr();
    }
};

// Two frames of 4 x 4, at twice the resolution: the first with red over green in its left half and
// blue over yellow in its right, the second all red.
constexpr Sprite flag{"flag", "own", 2, {4, 4}, {0, 0}, {}};
void write_flag() {
    Pixels strip(16, 8);
    for (int y = 0; y < 8; ++y)
        for (int x = 0; x < 16; ++x)
            strip.row(y)[x] =
                0xFF000000U | static_cast<unsigned>(x >= 8  ? red
                                                    : x < 4 ? (y < 4 ? red : green)
                                                            : (y < 4 ? blue : yellow));
    write_png("assets/sprites/own/flag.png", strip);
}

TEST_F(PainterTest, ScalesTurnsAndTintsSprites) {
    write_flag();
    struct Case {
        const char* name;
        double frame;
        Point at;
        Look look;
        Point seen;
        int colour;
    };
    const Case cases[] = {
        {"upper left", 0, {2, 2}, {}, {3, 3}, red},
        {"upper right", 0, {2, 2}, {}, {5, 3}, blue},
        {"lower right", 0, {2, 2}, {}, {5, 5}, yellow},
        {"beside it", 0, {2, 2}, {}, {6.2, 3}, black},
        {"up to where the next frame begins", 0, {2, 2}, {}, {5.9, 5}, yellow},
        {"the other frame, up to its edge", 1, {2, 2}, {}, {5.9, 5.9}, red},
        {"mirrored", 0, {6, 2}, {.xscale = -1}, {3, 3}, blue},
        {"twice as large", 0, {2, 2}, {.xscale = 2, .yscale = 2}, {8, 8}, yellow},
        {"a quarter turn to the left", 0, {2, 6}, {.angle = 90}, {3, 3}, blue},
        {"tinted", 0, {2, 2}, {.tint = 0x00FF80}, {5, 5}, 0x00FF80},
        {"half there", 0, {2, 2}, {.alpha = .5}, {3, 3}, 0x000080},
    };
    for (const Case& it : cases) {
        paint([&](const Easel& easel) { easel.draw_sprite(flag, it.frame, it.at, it.look); });
        EXPECT_EQ(colour_at(it.seen.x, it.seen.y), it.colour) << it.name;
    }
}

TEST_F(PainterTest, FitsLongStripsIntoNarrowTextures) {
    write_flag();
    struct Narrow : PictureCanvas {
        using PictureCanvas::PictureCanvas;
        int max_texture_width() const override { return 12; }  // one frame with its edges
    } narrow(160, 80);
    easel.show = [](const Easel& easel) {
        easel.draw_sprite(flag, 0, {0, 0});
        easel.draw_sprite(flag, 1, {4, 0});
    };
    world.run_frame();
    Painter(narrow).paint(world);
    canvas.picture = narrow.picture;
    EXPECT_EQ(colour_at(3, 3), yellow);
    EXPECT_EQ(colour_at(5, 3), red);
}

TEST_F(PainterTest, LayersSpritesBoxesAndOutlines) {
    write_flag();
    paint([](const Easel& easel) {
        easel.draw_box({0, 0, 20, 10}, 0x800000);
        easel.draw_sprite(flag, 1, {0, 0}, {.additive = true});
        easel.draw_part(flag, 0, {2, 2, 4, 4}, {4, 0});
        easel.draw_sprite(flag, 0, {8, 0}, {.tint = green, .silhouette = true});
        easel.draw_outline({14, 2, 18, 8}, yellow);
    });
    EXPECT_EQ(colour_at(1, 1), 0x8000FF);  // light is added
    EXPECT_EQ(colour_at(5, 1), 0x800000);  // a part stays where the whole picture has it
    EXPECT_EQ(colour_at(7, 3), yellow);
    EXPECT_EQ(colour_at(9, 1), green);
    EXPECT_EQ(colour_at(14.5, 5), yellow);
    EXPECT_EQ(colour_at(16, 5), 0x800000);
}

TEST_F(PainterTest, TilesThatMeetInTheMiddleOfAPixelShowNoSeam) {
    constexpr double size = 3 / 8.0;
    paint([&](const Easel& easel) {
        for (double x = size / 2; x < 20; x += size)
            easel.draw_box({x, 0, x + size, 1}, 0xFFFFFF, .5);
    });
    for (double x = 1; x < 20; x += 1 / 8.0) EXPECT_EQ(colour_at(x, 0), 0x808080) << x;
}

TEST_F(PainterTest, KeepsTheViewsAspectRatio) {
    canvas.picture = {160, 120};
    paint([](const Easel& easel) { easel.draw_box({-50, -50, 50, 50}, red); });
    EXPECT_EQ(colour_at(10, 2), black);
    EXPECT_EQ(colour_at(10, 3), red);
    EXPECT_EQ(colour_at(10, 13), black);
}

TEST_F(PainterTest, SkipsFaultyPicturesAndReportsThemOnce) {
    constexpr Sprite missing{"missing", "own", 1, {4, 4}, {}, {}},
        odd{"flag", "own", 3, {4, 4}, {}, {}};
    write_flag();
    auto both = [&](const Easel& easel) {
        easel.draw_sprite(missing, 0, {0, 0});
        easel.draw_sprite(odd, 0, {0, 0});
        easel.draw_box({8, 0, 12, 4}, red);
    };
    const std::string faults = paint(both);
    EXPECT_NE(faults.find("assets/sprites/own/missing.png: "), std::string::npos) << faults;
    EXPECT_NE(faults.find("flag.png: 16 pixels do not hold 3 equal frames"), std::string::npos);
    EXPECT_EQ(colour_at(9, 1), red);
    EXPECT_EQ(paint(both), "");
}

TEST(Pictures, AreRejectedIfTheyClaimAHugeSize) {
    // The header of a picture of 900,000 x 900,000 pixels, and no more.
    const unsigned char head[] = {137, 80,  78,  71,  13,  10,  26, 10, 0,   0,   0,  13, 73, 72,
                                  68,  82,  0,   13,  187, 160, 0,  13, 187, 160, 8,  6,  0,  0,
                                  0,   208, 189, 145, 143, 0,   0,  0,  0,   73,  68, 65, 84};
    const TemporaryFolder folder;
    const std::string file = folder.path / "huge.png";
    std::ofstream(file).write(reinterpret_cast<const char*>(head), sizeof head);
    testing::internal::CaptureStderr();
    EXPECT_FALSE(read_png(file));
    EXPECT_NE(testing::internal::GetCapturedStderr().find("900000 x 900000"), std::string::npos);
}

struct Greedy : PictureCanvas {  // every picture takes 64 MB
    using PictureCanvas::PictureCanvas;
    int read = 0, painted = 0;
    std::unique_ptr<Texture> make_texture(Pixels) override {
        ++read;
        return std::make_unique<Texture>(4096, 4096);
    }
    void paint(const Texture&, const Quad& it) override {
        painted += it.source.right > it.source.left;  // not the black bars
    }
};

TEST_F(PainterTest, DropsTheLeastRecentlySeenPicturesWhenMemoryRunsShort) {
    write_flag();
    Greedy greedy{16, 8};
    Painter thrifty{greedy};
    const Sprite a = flag, b = flag, c = flag;
    const struct {
        const char* room;
        const Sprite& shown;
        int read;
    } paintings[] = {{"first", a, 1}, {"second", a, 0}, {"third", b, 1},
                     {"third", a, 1}, {"third", b, 0},  // two in one room fit in memory,
                     {"third", c, 1}, {"third", b, 0},  {"third", a, 1}};  // but three don't
    for (const auto& it : paintings) {
        greedy.read = 0;
        world.room.name = it.room;
        easel.show = [&](const Easel&) { easel.draw_sprite(it.shown, 0, {0, 0}); };
        world.run_frame();
        thrifty.paint(world);
        EXPECT_EQ(greedy.read, it.read) << &it - paintings;
    }
}

TEST_F(PainterTest, KeepsAPictureWhileItsWhiteCopyLoads) {
    write_flag();
    Greedy greedy{16, 8};
    Painter thrifty{greedy};
    thrifty.start_preloading();
    const Sprite other = flag;
    easel.sprite = &flag;
    world.room.name = "first";
    easel.show = [](const Easel& it) { it.draw_self(); };
    world.run_frame();
    thrifty.paint(world);

    world.room.name = "second";
    easel.show = [&](const Easel& it) {
        it.draw_silhouette(green);
        it.draw_sprite(other, 0, {0, 0});
    };
    greedy.painted = 0;
    world.run_frame();
    thrifty.paint(world);
    EXPECT_EQ(greedy.painted, 2);
}

TEST_F(PainterTest, PreloadsRelatedSpritesAndWhiteCopies) {
    const std::filesystem::path enemies = "assets/sprites/enemies";
    std::filesystem::create_directories(enemies);
    for (const char* name : {"spr_wolf.png", "spr_wolfattack.png"})
        std::filesystem::copy(before / enemies / name, enemies / name);
    struct Counting : PictureCanvas {
        using PictureCanvas::PictureCanvas;
        int textures = 0;
        std::unique_ptr<Texture> make_texture(Pixels pixels) override {
            ++textures;
            return PictureCanvas::make_texture(std::move(pixels));
        }
    } counting(160, 80);
    Painter player(counting);
    player.start_preloading();
    testing::internal::CaptureStderr();
    auto paint_until = [&](int textures, std::function<void(const Easel&)> show) {
        easel.show = std::move(show);
        while (counting.textures < textures) {
            world.run_frame();
            player.paint(world);
        }
    };
    paint_until(3, [](const Easel& it) { it.draw_sprite(spr_wolf, 0, {10, 5}); });
    std::filesystem::remove(enemies / "spr_wolfattack.png");
    paint_until(4, [](const Easel& it) {
        it.draw_sprite(spr_wolfattack, 0, {5, 5});
        it.draw_sprite(spr_wolf, 0, {5, 5}, {.tint = green, .silhouette = true});
    });
    EXPECT_EQ(testing::internal::GetCapturedStderr().find("spr_wolfattack"), std::string::npos);

    // A sprite that flashes before it has been seen has no colours to show meanwhile, so it can't
    // wait.
    Painter newcomer(counting);
    newcomer.start_preloading();
    counting.textures = 0;
    easel.show = [](const Easel& it) {
        it.draw_sprite(spr_wolf, 0, {5, 5}, {.tint = green, .silhouette = true});
    };
    world.run_frame();
    newcomer.paint(world);
    EXPECT_EQ(counting.textures, 1);
}

}  // namespace
