#include "game/level/rooms/room_file.h"
#include "game/level/rooms/travel.h"
#include "game/menus/screen.h"
#include "game/state/weapons.h"
#include "tests/scene.h"

namespace {

constexpr Key keys[] = {Key::left, Key::right, Key::down,   Key::space, Key::shift,
                        Key::z,    Key::x,     Key::escape, Key::c};

// Presses whatever comes to hand, as a small brother does.
void press_anything(Scene& scene, std::mt19937& dice) {
    const Point size = scene.view().size;
    auto below = [&](double end) { return static_cast<int>(dice() % static_cast<unsigned>(end)); };
    if (below(4) == 0) {
        const Key key = keys[below(std::size(keys))];
        scene.input.held(key) ? scene.input.release(key) : scene.input.press(key);
    }
    if (below(12) == 0)
        scene.input.touch(below(5),
                          {static_cast<double>(below(size.x)), static_cast<double>(below(size.y))},
                          below(2));
}

TEST(AnyInput, LeavesAHeroToPlayOrAScreenToAnswer) {
    std::mt19937 dice(1);
    for (int round = 0, room = 0; round < 40; room = (room + 1) % room_count) {
        if (!has_room_file(static_cast<RoomNumber>(room))) continue;
        SCOPED_TRACE(room_name(static_cast<RoomNumber>(room)) + (" " + std::to_string(round++)));
        Scene scene;
        load_game();
        for (const WeaponRecord& it : weapons) it.owned = dice() % 2;
        state.pistolbought = 1;  // as in every game
        scene.create<obj_player>(0, 0);
        state.warpfrommap = 1;
        go_to_room(scene, static_cast<RoomNumber>(room));
        for (int frame = 0; frame < 1000; ++frame) {
            press_anything(scene, dice);
            if (frame % 300 == 299) state.health = 1;
            scene.run_frame();
            const auto* hero = scene.first<obj_player>();
            ASSERT_TRUE(hero || scene.first<Screen>()) << "frame " << frame;
            ASSERT_TRUE(!hero || (hero->x > 0 && hero->x < scene.room.size.x)) << hero->x;
        }
    }
}

}  // namespace
