#include "game/depths.h"
#include "game/hud/banners.h"
#include "game/level/rooms/travel.h"
#include "tests/scene.h"

#include <set>
#include <tuple>

namespace {

struct Title : Scene {
    Title() : Scene(rm_start) { go_to_room(*this, rm_start); }
};

// The camera jumps from one end of the room to the other.
TEST(Title, SceneryLoopsWithoutASeam) {
    Title title;
    double last = 0;
    for (title.run(2); title.view().x > last; title.run_frame()) last = title.view().x;
    const double after = title.view().x, turn = last + 6 - after;
    EXPECT_GT(turn, 3000);

    using Piece = std::tuple<double, double, const Sprite*, double>;
    std::set<Piece> first_end, last_end;
    const double width = title.view().size.x, top = title.room.size.y - 384;  // of the tallest view
    title.group<Instance>().each([&](const Instance& it) {
        if ((!it.sprite && !it.scenery) || it.depth <= depths::hud || it.y < top) return;
        const double frame = it.animation_speed == 0 ? it.frame : 0;  // coins spin
        if (std::abs(it.x - after - width / 2) < width / 2)
            first_end.emplace(it.x, it.y, it.sprite, frame);
        if (std::abs(it.x - turn - after - width / 2) < width / 2)
            last_end.emplace(it.x - turn, it.y, it.sprite, frame);
    });
    EXPECT_GT(first_end.size(), 40);
    EXPECT_EQ(first_end, last_end);
}

TEST(Title, StartsTheStoryAndKeepsNewGamePlusClosed) {
    Title title;
    title.run(125);
    title.tap("obj_startnewgameplus");
    EXPECT_EQ(title.room.number, rm_start);
    EXPECT_EQ(title.count<obj_meanwhile>(), 1);
    title.tap("obj_startnewgameplus");
    EXPECT_EQ(title.count<obj_meanwhile>(), 1);

    title.hold(Key::enter, 12);
    EXPECT_EQ(title.room.number, rm_town);
    EXPECT_EQ(state.regular, 1);
    EXPECT_EQ(state.newgameplus, 0);
    const auto* hero = title.first<obj_player>();
    ASSERT_TRUE(hero);
    EXPECT_EQ(hero->x, state.startx);
}

TEST(Title, StartsEachOtherModeInItsFirstRoom) {
    const std::pair<const char*, RoomNumber> modes[] = {{"obj_startnewgameplus", rm_townplus},
                                                        {"obj_startsurvival", rm_survival1},
                                                        {"obj_berabutton", rm_berazone1},
                                                        {"obj_startexpansion", rm_expansion1}};
    for (const auto& [button, room] : modes) {
        Title title;
        title.run(125);
        state.achievedbeatregulargame = 1;
        title.tap(button);
        title.run(10);
        EXPECT_EQ(here(title), room);
        EXPECT_EQ(state.regular, 0) << button;
        EXPECT_EQ(state.newgameplus, 1) << button;
    }
}

}  // namespace
