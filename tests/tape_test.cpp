#include "game/enemies/enemy.h"
#include "game/level/finds.h"
#include "game/level/obj_warpanywhere.h"
#include "game/level/room_file.h"
#include "tests/scene.h"

#include <fstream>
#include <sstream>

namespace {

// tests/tapes/ holds, for every room, the hands of a player who gets to its doors and finds:
//     door to rm_level1 (1472, 480): .3 R77 .J .2 R19 RJ R108
// L, R and . walk left, right or not at all, for as many frames; J jumps as well.
struct Tape {
    std::string goal, moves;

    Box place() const {
        double x = 0, y = 0;
        if (std::sscanf(goal.c_str(), "%*[^(](%lf, %lf", &x, &y) == 2)
            return {x - 8, y, x + 8, y + 32};
        std::sscanf(goal.c_str(), "%*s at cell %lf,%lf", &x, &y);
        return Box{0, 0, 32, 32}.moved(x * 32, y * 32);
    }
};

std::vector<Tape> tapes_of(RoomNumber room) {
    std::ifstream file("tests/tapes/" + std::string(room_name(room)) + ".txt");
    std::vector<Tape> tapes;
    for (std::string line; std::getline(file, line);) {
        const auto colon = line.find(':');
        tapes.push_back({line.substr(0, colon), line.substr(colon + 1)});
    }
    return tapes;
}

void play(Scene& scene, const Tape& tape) {
    std::istringstream moves(tape.moves);
    for (std::string move; moves >> move;) {
        const bool jump = move.size() > 1 && move[1] == 'J';
        const std::string count = move.substr(jump ? 2 : 1);
        for (int i = count.empty() ? 1 : std::stoi(count); i > 0; --i) {
            scene.input.let_go();
            if (move[0] != '.') scene.input.press(move[0] == 'L' ? Key::left : Key::right);
            if (jump) scene.input.press(Key::space);
            scene.run_frame();
        }
    }
}

// As it is for a hero whom nothing stops: without enemies, of whom a boss opens the way, finds,
// which show a card, and doors.
void open_up(const obj_player& hero) {
    hero.remove_all<AnyOf<Enemy, Find>>();
    hero.remove_all<obj_warpanywhere>();
}

TEST(Tapes, ArriveInEveryRoom) {
    for (int number = 0; number < room_count; ++number) {
        const auto room = static_cast<RoomNumber>(number);
        for (const Tape& tape : tapes_of(room)) {
            Scene scene;
            scene.create<obj_player>(0, 0);
            state.warpfrommap = 1;
            ASSERT_TRUE(go_to_room(scene, room));
            scene.run_frame();
            const auto& hero = *scene.first<obj_player>();
            open_up(hero);
            play(scene, tape);
            EXPECT_TRUE(hero.box().overlaps(tape.place()))
                << room_name(room) << ": " << tape.goal << " from " << hero.x << ", " << hero.y;
        }
    }
}

TEST(Rooms, HoldHerWhateverThePlayerPresses) {
    constexpr Key keys[] = {Key::left, Key::right, Key::space, Key::shift, Key::x, Key::z};
    for (const RoomNumber room : {rm_town, rm_level1, rm_level2, rm_level3, rm_level4, rm_level5}) {
        Scene scene;
        scene.create<obj_player>(0, 0);
        state.dashbought = state.tjumpactive = state.warpfrommap = 1;
        ASSERT_TRUE(go_to_room(scene, room));
        for (int frame = 0; frame < 2000; ++frame) {
            const Key key = keys[scene.random.whole(0, 5)];
            if (scene.random.one_in(16)) scene.input.press(key);
            if (scene.random.one_in(16)) scene.input.release(key);
            scene.run_frame();
            const auto& hero = *scene.first<obj_player>();
            ASSERT_FALSE(hero.touching<HeroBlocker>()) << room_name(room) << " in frame " << frame;
            ASSERT_EQ(std::fmod(hero.x, 4), 0);  // levels are proved with her on this lattice
            ASSERT_LT(hero.y, scene.room.size.y);
        }
    }
}

}  // namespace
