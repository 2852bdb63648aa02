#include "tools/checker/room_check.h"

#include "game/level/scenery/solids.h"
#include "game/player/bear.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "tests/room_folder.h"
#include "tools/checker/chains.h"
#include "tools/checker/examination.h"
#include "tools/checker/roads.h"
#include "tools/checker/visit.h"

#include <regex>

namespace {

// A plain hall of 40 columns, with patches drawn into it. Its floor is 12 cells thick and lies in
// row 10 or, if she doesn't come from the previous room, under the room's own start. It has the
// room's traits, its checkpoint, and its doors on and back.
struct Hall {
    struct Patch {
        char letter;
        int column, below;  // the row in which she stands is 0
        int columns = 1, rows = 1;
    };
    RoomNumber room;
    std::vector<Patch> patches;
    std::string lines;  // % is the y at which she stands
    std::string fault;  // expected: none at all if empty; with ! before it, any but this one

    std::string text() const {
        const bool has_own_start =
            !is_story(room) || is_arena(room) || !way_back_from(room) || room == bear_chapter_room;
        const Point start =
            (has_own_start ? read_room_file(room)->start : std::nullopt).value_or(Point{128, 288});
        const int her_row = static_cast<int>(start.y / cell_size);
        const int thick = room == rm_level93 ? 29 : 12;  // it has a cellar
        std::vector<std::string> map(static_cast<std::size_t>(her_row + thick + 1),
                                     std::string(40, '#'));
        auto draw = [&](const Patch& it) {
            for (int row = her_row + it.below; row < her_row + it.below + it.rows; ++row)
                std::fill_n(map.at(static_cast<std::size_t>(row)).begin() + it.column, it.columns,
                            it.letter);
        };
        draw({'.', 1, 1 - her_row, 38, her_row});
        for (const Patch& it : patches) draw(it);

        std::string all =
            RoomFolder::trait_lines(room) + "start " + std::to_string(start.x) + " %\nmap\n";
        for (const std::string& row : map) all += row + '\n';
        all += '\n' + lines + '\n';
        for (const Link& it : doors_of(room))
            if (it.way != Link::aside && !is_arena(room))
                all += std::string(it.way == Link::back ? "door 64,% land=return"
                                                        : "door 1216,% land=start") +
                       " to=" + room_name(it.to) + '\n';
        for (const std::string& kind : expected_in(room))
            if (kind == "obj_checkpoint") all += kind + " 160,%\n";
        return std::regex_replace(all, std::regex("%"), std::to_string(her_row * 32));
    }
};

struct RoomCheck : RoomFolder {
    void expect(const std::vector<Hall>& halls) const {
        for (const Hall& it : halls) {
            write(room_name(it.room), it.text());
            std::string found;
            for (const std::string& fault : check_room(it.room).faults) found += fault + '\n';
            const bool as_expected = it.fault.empty() ? found.empty()
                                     : it.fault[0] == '!'
                                         ? found.find(it.fault.substr(1)) == found.npos
                                         : found.find(it.fault) != found.npos;
            EXPECT_TRUE(as_expected) << '"' << it.fault << "\" of\n" << it.text() << found;
            restore(room_name(it.room));
        }
    }
};

TEST_F(RoomCheck, FindsWhereSheFallsOutOrGetsStuck) {
    expect({
        {rm_level8, {{'.', 9, 1, 2, 2}}, "", ""},
        {rm_level8, {{'.', 9, 1, 2, 12}}, "", "she falls out of the room in column 9"},
        {rm_level8, {{'.', 9, 1, 2, 7}}, "", "there is no way on from cell 9,16"},
        {rm_level32, {{'.', 9, 1, 2, 7}}, "", ""},  // by then she has the third jump
        {rm_level8, {{'.', 39, -3, 1, 2}}, "", "the room's side is open at cell 39,6"},
        // Two jumps keep her inside, but she comes back with three.
        {rm_level8, {{'.', 1, -9, 38}}, "", ""},
        {rm_level8, {{'.', 1, -9, 38}, {'#', 20, -1, 1, 2}}, "", "with 3 jumps she gets above"},
        {rm_level8, {{'.', 1, -9, 38}, {'#', 20, -1, 1, 2}}, "lid", ""},
        {rm_level8, {{'.', 9, 1, 2}, {'^', 9, 2, 2}}, "", ""},
        {rm_level8, {{'.', 8, 1, 2}, {'^', 8, 2, 2}}, "", "she dies in cell 8,"},
        {rm_level8,
         {{'.', 9, 1, 2, 6}, {'^', 9, 7, 2}},
         "",
         "blindly onto obj_spikes in cell 9,16"},
        {rm_level8, {{'.', 9, 1, 2, 5}, {'~', 9, 6, 2}, {'-', 9, 7, 2}}, "", "blindly onto"},
        {rm_level60, {{'.', 9, 1, 2, 5}, {'~', 9, 6, 2}, {'-', 9, 7, 2}}, "", ""},
        {rm_level60, {{'.', 9, 1, 2, 8}, {'~', 9, 9, 2}, {'-', 9, 10, 2}}, "", "no way on"},
        {rm_level60, {{'~', 20, -1, 2}, {'-', 20, 0, 2}}, "", "she is trapped under water"},
        {rm_level29,
         {{'.', 9, 2, 2, 9}, {'X', 9, 1, 2}},
         "",
         "once the gates are broken there is no"},
        {rm_survival1, {{'.', 9, 1, 2, 7}}, "", "there is no way on"},
    });
}

TEST_F(RoomCheck, ExpectsOnlyWhatSheCanDoByThen) {
    const Hall::Patch seven_high{'#', 20, -6, 1, 7};
    const std::vector<Hall::Patch> lake{{'~', 10, 1, 16}, {'-', 10, 2, 16, 2}};
    expect({
        {rm_level8, {seven_high}, "", "the door to rm_level9 at 1216,288 (cell 38,9) cannot be"},
        {rm_level32, {seven_high}, "", ""},
        {rm_level32, lake, "", "the door to rm_level33"},
        {rm_level60, lake, "", ""},
        {rm_level73, lake, "", "the door to rm_level74"},  // lava
        {rm_vodo4, {{'#', 20, -4, 1, 5}}, "", ""},
        {rm_vodo4, {seven_high}, "", "cannot be reached with the bear's 2 jumps"},
        {rm_level8, {{'o', 20, 5}}, "", "obj_coin in cell 20,14 cannot be reached"},
        {rm_level8, {{'#', 18, -6, 5}, {'$', 20, -7}}, "", ""},  // for when she comes back
        // Down is easy, but she comes back through that door.
        {rm_level8,
         {{'#', 17, -2, 3, 3}, {'#', 20, -6, 1, 7}},
         "",
         "from the arrival point at 1152,288 (cell 36,9), the door to rm_level7"},
        {rm_survival1, {{'=', 20, -6, 3}}, "", "2 jumps do not reach the ledge in row 4"},
        {rm_survival1, {{'^', 20, 1}}, "", "a survival arena has no pit"},
        {rm_berazone12,
         {{'#', 20, -2, 1, 3}},
         "obj_mamabear 960,%",
         "obj_mamabear at 960,96 (cell 30,3) cannot be"},
        {rm_berazone12, {}, "obj_mamabear 960,%", ""},
    });
}

TEST_F(RoomCheck, FindsUpgradesThatSheCouldMiss) {
    const Hall::Patch roof{'#', 10, -12, 3, 11}, seven_high{'#', 25, -6, 1, 7};
    const std::string find = "obj_findpowerup 368,%";
    expect({
        {rm_level20, {roof, seven_high}, find, "!the door"},
        {rm_level20, {roof, seven_high}, find, "!can be missed"},
        {rm_level20, {}, find, "obj_findpowerup at 368,4"},
        {rm_level20, {roof, {'#', 7, -6, 1, 7}}, find, "cannot be reached with 2 jumps"},
        {rm_level58,
         {{'#', 10, -11, 3, 10}, {'~', 15, 1, 16}, {'-', 15, 2, 16, 2}},
         find,
         "!the door"},
        {rm_expansion11, {}, "obj_pickupbow 368,%", "can be missed"},
        {rm_bonus1, {}, "obj_assaultrifle 368,%\nobj_bonuslevelend 1216,%", "can be missed"},
        {rm_bonus1, {{'#', 10, -7, 3, 7}}, "obj_assaultrifle 368,%\nobj_bonuslevelend 1216,%", ""},
    });
}

TEST_F(RoomCheck, LetsGatesGuardOnlyTreasure) {
    const std::vector<Hall::Patch> vault{{'.', 18, 2, 5, 2}, {'X', 18, 1}, {'$', 20, 3}};
    expect({
        {rm_level29, vault, "", ""},
        {rm_level8, vault, "", "is found later, in rm_level28"},
        {rm_vodo4, vault, "", "nothing opens a gate here"},
        {rm_level29, {{'X', 20, -8, 1, 9}}, "", "(cell 38,9) lies behind a gate"},
    });
}

TEST_F(RoomCheck, RidesRafts) {
    const std::vector<Hall::Patch> moat{{'.', 9, 1, 22}, {'~', 9, 2, 22}, {'-', 9, 3, 22}},
        near_her{{'.', 8, 1, 23}, {'~', 8, 2, 23}, {'-', 8, 3, 23}};
    std::vector<Hall::Patch> guarded = moat;
    guarded.push_back({'k', 34, 0});
    auto raft = [](int from, int to, int start) {
        std::string lines;
        for (const int block : {0, 32, 64})
            lines += "obj_movingplat " + std::to_string(start + block) +
                     ",320 leftclamp=" + std::to_string(from + block) +
                     " rightclamp=" + std::to_string(to + block) + '\n';
        return lines;
    };
    expect({
        {rm_level78, moat, raft(288, 896, 352), ""},
        {rm_level78, moat, raft(288, 544, 352) + raft(640, 896, 832), ""},  // they meet
        {rm_level78, moat, raft(288, 544, 352) + raft(640, 896, 704), ""},  // they keep apart
        {rm_level78, moat, raft(288, 416, 352), "the door to rm_level79"},
        {rm_level78, moat, raft(256, 896, 352), "runs into obj_wall in cell 8,10"},
        {rm_level78,
         {{'.', 9, 1, 22}},
         raft(288, 896, 352),
         "shoves her along if she stands on cell 9,11"},
        {rm_level73, moat, raft(288, 896, 352), "moving blocks are introduced in rm_level75"},
        {rm_level78, near_her, raft(256, 416, 416), "she dies in"},  // or is caught
        {rm_level78, guarded, raft(288, 896, 352), "obj_knifebandit in cell 34,9 walks off onto"},
        {rm_level78, guarded, raft(288, 864, 352), "!walks off"},  // a cell of air between them
    });
}

TEST_F(RoomCheck, ChecksWhatBelongsInARoomAndWhere) {
    expect({
        {rm_level13, {}, "", "there must be one obj_collectfeather"},
        {rm_level8,
         {},
         "obj_collectorb 640,%",
         "obj_collectorb at 640,288 (cell 20,9) does not belong"},
        {rm_level110, {}, "", "at least 80 cells wide"},
        {rm_ending, {}, "", "at least 104 cells high"},
        {rm_level11, {}, "door 640,% to=rm_dadoza land=start", ""},
        {rm_level11, {{'#', 19, -1}}, "door 640,% to=rm_dadoza land=start", "is half hidden"},
        {rm_level20, {}, "door 64,% to=rm_boss2 land=9,9", "only one door may lead on"},
        {rm_level8, {}, "door 1152,% to=rm_level9 land=start", "leaves a gap behind it"},
        {rm_level8, {{'.', 38, 1}}, "", "the door at 1216,288 (cell 38,9) floats"},
        {rm_boss1,
         {},
         "door 64,% to=rm_level5 land=9,9",
         "an arena's doors open when the fight is won"},
        {rm_boss1, {}, "", "winning the fight opens no door to rm_dadoza"},
        {rm_level19, {}, "", "the arrival point at 1120,128 (cell 35,4) has no floor"},
        {rm_level8,
         {{'#', 3, 0, 3}},
         "",
         "the arrival point at 128,288 (cell 4,9) is inside a wall"},
        {rm_level42, {{'#', 3, -2, 3}}, "", "two free cells above it"},
        {rm_level8, {{'w', 7, 0}}, "", "is too close to obj_wolf in cell 7,9"},
        {rm_level29, {{'e', 10, -1}}, "", "obj_ghost hurts her while she just stands at"},
        {rm_level8, {{'.', 7, 1, 4}, {'k', 9, 1}}, "", "she runs into obj_knifebandit"},
        {rm_level8, {}, "obj_wolf 640,%", "is in the path of obj_wolf in cell 20,9"},
        {rm_level8, {{'x', 20, 0}}, "", "appears too early: it is introduced in rm_level20"},
        {rm_vodo4, {{'s', 20, 0}}, "", "obj_slime in cell 20,10 has no hit points"},
        {rm_level8, {{'b', 20, -8}}, "", ""},
        {rm_level8, {{'b', 20, -7}}, "", "has nothing to hang from"},
        {rm_level8, {{'2', 20, -1}}, "", "obj_deco2 in cell 20,8 floats"},
        {rm_level8, {{'=', 20, -2, 2}, {'$', 20, -3}}, "", "its prizes fall"},
    });
}

TEST_F(RoomCheck, FindsEnemiesThatStrayOrTwitch) {
    const Hall::Patch low_wall{'O', 15, 0}, other_wall{'O', 21, 0}, ent{'E', 18, 0};
    expect({
        {rm_expansion18, {{'#', 20, -2, 2}, {'C', 20, -3}}, "", "!strays"},
        {rm_expansion18, {{'#', 20, -1, 2}, {'C', 20, -2}}, "", "strays into the ground"},
        {rm_expansion18, {low_wall, other_wall, ent, {'=', 16, -3, 3}}, "", "!twitches"},
        {rm_expansion18, {low_wall, other_wall, ent, {'=', 16, -2, 3}}, "", "twitches on the spot"},
    });
}

TEST_F(RoomCheck, FindsGroundThatSpoilsAPlainJump) {
    const Hall::Patch gap{'.', 20, 1, 2}, spikes{'^', 20, 2, 2};
    expect({
        {rm_level8, {gap, spikes}, "", ""},
        {rm_level8,
         {gap, spikes, {'#', 21, -8, 2, 6}},
         "",
         "a plain jump to the right from the edge"},
        {rm_level8, {gap, spikes, {'#', 21, -8, 2, 5}}, "", ""},
    });
}

TEST_F(RoomCheck, ChecksThatSheMeetsEveryCharacter) {
    const std::vector<Hall::Patch> crypt{{'.', 2, 8, 36, 3}, {'.', 31, 1, 2, 7}, {'=', 31, 5}};
    const std::string orb = "obj_collectorb 320,%\n";
    expect({
        {rm_level33, {}, orb + "obj_zudav 640,%", ""},
        {rm_level33, crypt, orb + "obj_zudav 320,608", "within 16 px, facing right, and"},
        {rm_level59, {}, "obj_zudav 640,192", "within 16 px, and"},  // from either side
        {rm_level59, crypt, "obj_zudav 320,608", "(cell 10,19) is too far off the road"},
        {rm_level33, {{'^', 22, 1}}, orb + "obj_zudav 640,%", "talks too close to obj_spikes"},
        {rm_level64, {}, "obj_flyinveziviv 640,200", "must hover left of x 600"},
        {rm_level9, {{'#', 16, 0, 16}}, "obj_collectrecord 320,%\nobj_enemyintro 768,256", ""},
        {rm_level12, {}, "obj_enemyintro 900,%", "is out of view"},
        {rm_level12, {{'#', 9, -4}}, "obj_enemyintro 256,%", "ground hides the card's name"},
    });
}

TEST_F(RoomCheck, ChecksBossArenas) {
    const Hall::Patch door{'.', 21, 1, 3};
    const std::string wolf = "obj_trex 448,%\nobj_dadozafind 684,%",
                      tank = "obj_mallatohnzonedeco ";
    expect({
        {rm_boss1, {{'#', 20, -6, 1, 7}, {'O', 20, -1}, door}, wolf, "!past the boulders"},
        {rm_boss1, {{'O', 20, -1}, door}, wolf, "she gets past the boulders"},
        {rm_boss1, {{'.', 3, 1, 3, 4}}, wolf, "!the arrival"},  // she drops into it
        {rm_expansionboss1, {}, tank + "640,832", "!no arrow"},
        {rm_expansionboss1, {}, tank + "640,640", "no arrow from dry ground reaches the tank"},
        {rm_expansionboss1, {{'~', 20, 1}, {'-', 20, 2, 1, 8}}, "", "after the fight there is no"},
        {rm_expansionboss2, {}, "", "obj_flyinveziviv at 1534,690"},
    });
}

TEST_F(RoomCheck, ChecksTheBearsChapter) {
    const Hall::Patch tunnel{'#', 23, -10, 3, 9}, cellar{'.', 1, 23, 12, 3};
    const std::string things =
        "obj_findpowerup 770,%\nobj_collectorb 320,%\ndoor 384,1120 to=rm_level91vodo land=start "
        "aside=1";
    expect({
        {rm_level93, {tunnel, cellar}, things, ""},
        {rm_level93, {tunnel}, things, "the cellar has no floor"},
        {rm_level93, {tunnel, cellar, {'.', 8, 1, 1, 22}}, things, "must be sealed off"},
        {rm_level93, {tunnel, cellar, {'#', 15, -6, 1, 7}}, things, "do not get her to Wren"},
        {rm_level93, {}, "obj_findpowerup 640,%", "the find must be at 770,320"},
    });
}

TEST_F(RoomCheck, FindsWhatACopyMustCut) {
    write("rm_level13", Hall{rm_level13, {}, "obj_collectfeather 640,%"}.text());
    write("rm_level13plus", "copy rm_level13\nput E 20,9\n");
    const std::vector<std::string> faults = check_room(rm_level13plus).faults;
    ASSERT_GE(faults.size(), 2U);
    EXPECT_EQ(faults[0],
              "obj_collectfeather at 640,288 (cell 20,9) does not belong in this room: cut it");
    EXPECT_EQ(faults[1],
              "obj_ent in cell 20,9 appears too early: it is introduced in rm_level25plus");
    write("rm_level13plus", "copy rm_level13\ncut obj_collectfeather\n");
    EXPECT_EQ(check_room(rm_level13plus).faults, std::vector<std::string>{});
}

TEST_F(RoomCheck, PutsHerOnTheFreeSideOfADoor) {
    const std::string door = "door 576,% to=rm_dadoza land=start";
    write("rm_level11", Hall{rm_level11, {}, door}.text());
    EXPECT_EQ(beside_door(*read_room_file(rm_level11), {576, 288}).x, 640);
    write("rm_level11", Hall{rm_level11, {{'#', 19, -1, 1, 2}}, door}.text());
    EXPECT_EQ(beside_door(*read_room_file(rm_level11), {576, 288}).x, 512);
}

TEST_F(RoomCheck, FollowsEachModeToItsEnd) {
    EXPECT_EQ(check_chains().faults, std::vector<std::string>{});
    const std::string level8 = Hall{rm_level8}.text();
    write("rm_level8", std::regex_replace(level8, std::regex("rm_level9"), "rm_level7"));
    const std::vector<std::string> faults = check_chains().faults;
    EXPECT_EQ(faults.at(0), "no doors lead from rm_town to the end in rm_endingregular");
    EXPECT_TRUE(std::ranges::count(faults, "no door leads to rm_level40"));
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

// If play led to places that the checker doesn't know, it could call an unsafe room safe.
TEST_F(RoomCheck, KnowsEveryPlaceThatSheCanReach) {
    constexpr Key keys[] = {Key::left, Key::right, Key::space};
    write("rm_level60", playground);
    for (const RoomNumber room : {rm_level60, rm_level2, rm_level4, rm_level5}) {
        if (room != rm_level60) set_room_folder("assets/rooms");
        VisitedRoom played(room);
        played.clear_the_way();
        const auto& hero = *played.first<obj_player>();
        played.remove_exits();
        const Terrain terrain(played);
        Reach reach(terrain, {abilities_in(room).jumps, false}, {Reach::at(played.hero())});
        reach.explore();
        for (int frame = 0; frame < 6000 && state.health > 1; ++frame) {
            const Key key = keys[played.random.integer(0, 2)];
            if (played.random.one_in(12)) played.input.press(key);
            if (played.random.one_in(12)) played.input.release(key);
            played.run_frame();
            ASSERT_TRUE(reach.was_at({hero.x, hero.y}) || state.health == 1)
                << room_name(room) << " in frame " << frame << ": " << hero.x << ", " << hero.y;
        }
    }
}

TEST(Rooms, KeepHerInsideWhateverThePlayerPresses) {
    constexpr Key keys[] = {Key::left, Key::right, Key::space, Key::shift, Key::x, Key::z};
    for (const RoomNumber room : {rm_town, rm_level1, rm_level2, rm_level3, rm_level4, rm_level5}) {
        VisitedRoom played(room);
        state.dashbought = state.tjumpactive = 1;
        for (int frame = 0; frame < 2000; ++frame) {
            const Key key = keys[played.random.integer(0, 5)];
            if (played.random.one_in(16)) played.input.press(key);
            if (played.random.one_in(16)) played.input.release(key);
            played.run_frame();
            const auto& hero = *played.first<obj_player>();
            ASSERT_FALSE(hero.touching<HeroBlocker>()) << room_name(room) << " in frame " << frame;
            ASSERT_EQ(std::fmod(hero.x, hero_grid), 0);
            ASSERT_LT(hero.y, played.room.size.y);
        }
    }
}

}  // namespace
