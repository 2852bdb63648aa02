#include "tools/checker/room_check.h"
#include "tools/checker/visit.h"

#include "game/level/rooms/obj_warpanywhere.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "tests/room_folder.h"

namespace {

// Rooms of 22 x 16 cells, walled in, with the ground from row 7 on and a door at either end.
struct RoomCheck : RoomFolder {
    struct Patch {
        int row;
        std::string cells;
        int until = 0;  // as many rows
    };
    static constexpr const char* doors =
        "\ndoor 64,192 to=rm_level7 land=9,9\ndoor 608,192 to=rm_level9 land=9,9\n";
    void write_patched(const std::vector<Patch>& patches) const {
        std::vector<std::string> map(16, "#....................#");
        map[0] = "######################";
        for (std::size_t row = 7; row < map.size(); ++row) map[row] = map[0];
        for (const Patch& it : patches)
            for (int row = it.row; row <= std::max(it.row, it.until); ++row)
                map[static_cast<std::size_t>(row)] = it.cells;
        std::string text = "start 128 192\nmap\n";
        for (const std::string& row : map) text += row + '\n';
        write("rm_level8", text + doors);
    }
};

TEST_F(RoomCheck, FindsWhatWouldStopAPlayer) {
    const std::string pit = "#########..###########", wall = "#..........#.........#";
    const struct {
        std::vector<Patch> patches;
        std::string fault;
    } cases[] = {
        {{{7, pit, 8}}, ""},
        {{{7, pit, 15}}, "she falls out of the room at x 300"},
        {{{7, pit, 14}}, "there is no way on from the floor at y 480"},
        {{{1, wall, 6}}, "the door to rm_level9 cannot be reached"},
        {{{0, "#....................#"}, {5, wall}, {6, wall}}, "she gets above the room"},
        {{{6, "#..###...............#"}}, "the arrival at 128,192 lies in a wall"},
        {{{6, "#......w.............#"}},
         "the arrival at 128,192 is too close to obj_wolf in cell 7,6"},
        {{{7, "##########..##########"}, {8, "##########^^##########"}}, ""},
        {{{7, pit, 12}, {13, "#########^^###########"}},
         "she falls blindly onto obj_spikes in cell 9,13"},
    };
    for (const auto& it : cases) {
        write_patched(it.patches);
        const RoomReport report = check_room(rm_level8, {});
        std::string found;
        for (const std::string& fault : report.faults) found += fault + '\n';
        EXPECT_EQ(found.empty(), it.fault.empty()) << found;
        EXPECT_NE(found.find(it.fault), std::string::npos) << it.fault << " in\n" << found;
    }
}

// Water, planks over a floor and beside walls, a low tunnel.
constexpr const char* playground = R"(start 128 192
map
########################
#......................#
#...........===........#
#....==.............#..#
#.......=####=......#..#
#..==...............==.#
#.......==....####...=.#
#########~~~~~####.....#
#########-----##########
########################
)";

// Else a room could be called safe that is not.
TEST_F(RoomCheck, KnowsOfEveryPlaceThatPlayLeadsTo) {
    constexpr Key keys[] = {Key::left, Key::right, Key::space};
    write("rm_level60", std::string(playground) + doors);
    for (const RoomNumber room : {rm_level60, rm_level2, rm_level4, rm_level5}) {
        if (room != rm_level60) set_room_folder("assets/rooms");
        VisitedRoom played(room);
        played.clear_the_way();
        auto& hero = *played.first<obj_player>();
        hero.remove_all<obj_warpanywhere>();
        const Terrain terrain(played);
        Reach reach(terrain, {2, false}, {{static_cast<int>(hero.y), place_at(hero.x)}});
        reach.explore();
        for (int frame = 0; frame < 6000 && state.health > 1; ++frame) {
            const Key key = keys[played.random.whole(0, 2)];
            if (played.random.one_in(12)) played.input.press(key);
            if (played.random.one_in(12)) played.input.release(key);
            played.run_frame();
            ASSERT_TRUE(reach.was_at({hero.x, hero.y}) || state.health == 1)
                << room_name(room) << " in frame " << frame << ": " << hero.x << ", " << hero.y;
        }
    }
}

TEST(Rooms, HoldHerWhateverThePlayerPresses) {
    constexpr Key keys[] = {Key::left, Key::right, Key::space, Key::shift, Key::x, Key::z};
    for (const RoomNumber room : {rm_town, rm_level1, rm_level2, rm_level3, rm_level4, rm_level5}) {
        VisitedRoom played(room);
        state.dashbought = state.tjumpactive = 1;
        for (int frame = 0; frame < 2000; ++frame) {
            const Key key = keys[played.random.whole(0, 5)];
            if (played.random.one_in(16)) played.input.press(key);
            if (played.random.one_in(16)) played.input.release(key);
            played.run_frame();
            const auto& hero = *played.first<obj_player>();
            ASSERT_FALSE(hero.touching<HeroBlocker>()) << room_name(room) << " in frame " << frame;
            ASSERT_EQ(std::fmod(hero.x, lattice), 0);
            ASSERT_LT(hero.y, played.room.size.y);
        }
    }
}

}  // namespace
