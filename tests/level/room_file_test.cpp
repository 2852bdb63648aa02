#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/rooms/travel.h"
#include "game/workbench.h"
#include "tests/room_folder.h"
#include "tests/scene.h"

#include <map>
#include <regex>

namespace {

struct RoomFiles : RoomFolder {
    std::string complaint(const std::string& text) const {
        write("rm_level1", text);
        testing::internal::CaptureStderr();
        EXPECT_FALSE(load_room(rm_level1));
        std::string said = testing::internal::GetCapturedStderr();
        return said.substr(said.find("rm_level1.txt:") + 14);
    }
};

TEST_F(RoomFiles, ReportTheLineAndColumnOfAMistake) {
    const std::string endless = "map\n" + std::string(3000, '#') + '\n';
    const struct {
        const char *text, *complaint;
    } cases[] = {
        {endless.c_str(), "2:1: a map has at most 256 lines of 256 cells\n"},
        {"map\n###\n#?#\n###\n", "3:2: no kind has the map character \"?\"\n"},
        {"map\n###\n##\n", "3:3: this map line has 2 cells, the first has 3\n"},
        {"map\n##\n\ndoor 5;6 to=rm_level2 land=start\n", "4:6: expected x,y, found \"5;6\"\n"},
        {"map\n##\n\ndoor 5,6 to=rm_level2\n", "4:1: a door needs land=\n"},
        {"map\n##\n\nobj_wolff 5,6\n", "4:1: there is no kind \"obj_wolff\"\n"},
        {"map\n##\n\nobj_wall 5,6 hight=3\n", "4:1: obj_wall has no field \"hight\"\n"},
        {"map\n##\n\ndoor 5,6 to=rm_levle2 land=start\n", "4:1: there is no room \"rm_levle2\"\n"},
        {"map\n##\n\ndoor 5,6 to=rm_level3 land=return\n",
         "4:1: rm_level3 has no door back to here\n"},
        {"map\n##\n\ndoor 5,6 to=rm_level3 land=1,1 baner=1\n",
         "4:32: door has no field \"baner\"\n"},
        {"map\n##\n\nback 0,0 size=90000x90000\n",
         "4:10: this back wall is larger than its room\n"},
        {"map\n##\n\nlandmark 1,0 of=nothing\n", "4:1: there is no such landmark\n"},
        {"map\n##\n\nobj_storedoor 5,6 warproom=999\n",
         "4:1: begin this line with \"door\" or \"landmark\"\n"},
        {"name x\n", "1:1: the room has no map\n"},
        {"zone mars\n", "1:6: zones.txt has no such zone\n"},
        {"weather hail\n", "1:9: expected one of none, rain, specks, sparks\n"},
        {"ground 11\n", "1:8: that set has none\n"},
        {"music polka\n", "1:7: there is no such track\n"},
        {"checkpoint 36\n", "1:12: values.def has no such checkpoint\n"},
        {"find lump\n", "1:6: there is no such find\n"},
        {"hides orb 25\n", "1:11: expected a number from 1 to 24\n"},
        {"meets 1,1 2,2 3,3 Nobody\n", "1:19: no enemy has this name\n"},
        {"talk 5 obj_zudav\n", "1:8: something is missing after this\n"},
        {"talk 999 obj_zudav 32\n", "1:6: values.def has no flag for this scene\n"},
        {"copy rm_level1\n", "1:1: a copied room can't be a copy itself\n"},
        {"copy rm_level2\n", "1:1: there is no room \"rm_levle3\"\n"},
    };
    write("rm_level2", "map\n##\n\ndoor 5,6 to=rm_levle3 land=start\n");
    write("rm_level3", "map\n##\n");
    for (const auto& it : cases) EXPECT_EQ(complaint(it.text), it.complaint);
}

TEST_F(RoomFiles, CopiesKeepTheGroundAndLeadToCopies) {
    write(
        "rm_level1",
        "start 128 64\nmap\n#w#\n#.#\n\ndoor 64,32 to=rm_level91vodo land=start\nobj_zudav 9,9\n");
    write("rm_level91vodo",  // has no copy, and a side door into the store
          "map\n###\n\ndoor 32,32 to=rm_dadoza land=start\ndoor 64,32 to=rm_level2 land=start\n");
    write("rm_level2", "start 32 96\nmap\n###\n\n");
    write("rm_level2plus", "start 32 64\nmap\n###\n\n");
    write("rm_level1plus", "copy rm_level1\nswap w H\nput k 1,1\ncut obj_zudav\n");
    const std::optional<RoomFile> copy = read_room_file(rm_level1plus);
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->map, (std::vector<std::string>{"#H#", "#k#"}));
    EXPECT_EQ(copy->start->y, 64);
    ASSERT_EQ(copy->things.size(), 1);
    const std::optional<Landing> landing = landing_of(*copy, copy->things[0]);
    EXPECT_EQ(landing->room, rm_level2plus);
    EXPECT_EQ(landing->at.y, 64);

    write("rm_level91vodo", "copy rm_level1\n");  // a new room may begin like this
    EXPECT_TRUE(read_room_file(rm_level91vodo));
    testing::internal::CaptureStderr();
    EXPECT_FALSE(read_room_file(rm_level1plus));
    EXPECT_NE(testing::internal::GetCapturedStderr().find("rm_level91vodo.txt:1:1: "),
              std::string::npos);
}

TEST_F(RoomFiles, DoorsToMissingOrDamagedOnesLeadNowhere) {
    write(
        "rm_level2",
        "start 64 32\nmap\n########\n#......#\n########\n\ndoor 192,32 to=rm_level3 land=start\n");
    std::filesystem::remove(folder + "/rm_level3.txt");
    for (const char* complaint : {" is missing\n", ":2:2: no kind has the map character \"?\"\n"}) {
        Scene scene;
        state.health = state.maxhp;
        state.warpfrommap = 1;
        scene.create<obj_player>(0, 0);
        testing::internal::CaptureStderr();
        go_to_room(scene, rm_level2);
        scene.hold(Key::right, 60);
        EXPECT_EQ(testing::internal::GetCapturedStderr(), folder + "/rm_level3.txt" + complaint);
        EXPECT_EQ(here(scene), rm_level2);
        const auto* hero = scene.first<obj_player>();
        EXPECT_TRUE(hero->touching<obj_warpanywhere>() && hero->has_controls());
        write("rm_level3", "map\n#?#\n");
    }
}

TEST_F(RoomFiles, CanBeReloadedDuringPlay) {
    const std::string hall =
        "start 96 96\nmap\n##########\n#........#\n#........#\n#.......w#\n##########\n";
    write("rm_level2", std::regex_replace(hall, std::regex("w"), "."));
    Scene scene;
    state.health = state.maxhp;
    const auto& hero = scene.create<obj_player>(0, 0);
    ASSERT_TRUE(begin_in(scene, rm_level2));
    scene.run(20);
    scene.create<Workbench>(0, 0);
    scene.hold(Key::right, 5);
    const double x = hero.x;
    write("rm_level2", hall);
    scene.hold(Key::rebuild, 1);
    EXPECT_EQ(scene.count<Enemy>(), 1);
    EXPECT_EQ(hero.x, x);
    write("rm_level2", "map\n#?#\n");
    testing::internal::CaptureStderr();
    scene.hold(Key::rebuild, 1);
    EXPECT_NE(testing::internal::GetCapturedStderr().find("rm_level2.txt:2:2: "),
              std::string::npos);
    EXPECT_EQ(scene.count<Enemy>(), 1);
}

TEST(Rooms, HaveTheirNumbersZonesAndBackdrops) {
    const struct {
        RoomNumber room;
        int number, zone, art_set, backdrop;
    } cases[] = {
        {rm_start, 0, 1, 1, 0},           {rm_townplus, 137, 9, 1, 2},
        {rm_level7, 9, 2, 2, 8},          {rm_level8plus, 146, 10, 2, 7},
        {rm_vodo3, 48, 4, 4, 6},          {rm_level68, 77, 5, 5, 12},
        {rm_level68plus, 209, 13, 5, 11}, {rm_level75, 85, 6, 6, 12},
        {rm_level75plus, 217, 14, 6, 13}, {rm_finalboss3plus, 256, 16, 8, 10},
        {rm_dadoza, 130, 0, 1, 0},        {rm_survival3, 259, 1, 6, 18},
        {rm_newzone9, 280, 16, 10, 21},   {rm_expansion16, 303, 20, 12, 10},
    };
    for (const auto& it : cases) {
        SCOPED_TRACE(room_name(it.room));
        EXPECT_EQ(it.room, it.number);
        EXPECT_EQ(traits_of(it.room).zone, it.zone);
        EXPECT_EQ(traits_of(it.room).ground, it.art_set);
        EXPECT_EQ(traits_of(it.room).backdrop, it.backdrop);
    }
}

// Saved games know them by number, and players remember where they are.
TEST(Rooms, HoldEachFindCollectibleAndSceneOnce) {
    const std::pair<std::string, RoomNumber> finds[] = {
        {"shotgun", rm_level3},
        {"assault_rifle", rm_level14},
        {"rocket_launcher", rm_level23},
        {"bombs", rm_level28},
        {"spike_gun", rm_level39},
        {"boomerang", rm_level48},
        {"flamethrower", rm_level63},
        {"mines", rm_level69},
        {"blade_gun", rm_level77},
        {"laser", rm_level87},
        {"sniper_rifle", rm_level101},
        {"final_assault_rifle", rm_bonus1},
        {"final_rocket_launcher", rm_bonus3},
        {"final_shotgun", rm_level48plus},
        {"final_bombs", rm_level67plus},
        {"final_spike_gun", rm_level74plus},
        {"final_boomerang", rm_level78plus},
        {"final_flamethrower", rm_level85plus},
        {"final_mines", rm_level93plus},
        {"final_laser", rm_level101plus},
        {"final_sniper_rifle", rm_level105plus},
        {"final_blade_gun", rm_survival3},
        {"slime_gun", rm_expansion4},
        {"web_shooters", rm_expansion6},
        {"bow", rm_expansion11},
        {"final_slime_gun", rm_expansion16},
        {"final_web_shooters", rm_expansion21},
        {"final_bow", rm_expansion25},
        {"charge_shot", rm_level7},
        {"third_jump", rm_level20},
        {"roll", rm_level26},
        {"power_2", rm_level30},
        {"strength_1", rm_level44},
        {"power_3", rm_level56},
        {"water_wings", rm_level58},
        {"emergency_button", rm_level90},
        {"strength_2", rm_level93},
        {"energy_wave", rm_bonus4},
        {"power_4", rm_level3plus},
        {"strength_3", rm_level22plus},
        {"final_pistol", rm_level38plus},
        {"power_5", rm_level40plus},
        {"strength_4", rm_level63plus},
    };
    const std::pair<std::string, std::vector<RoomNumber>> numbered[] = {
        {"record",
         {rm_level9,   rm_level18,  rm_level27, rm_level35, rm_level47, rm_level52, rm_level59,
          rm_level66,  rm_level72,  rm_level81, rm_level85, rm_level91, rm_level95, rm_level102,
          rm_level104, rm_level107, rm_level49, rm_level39, rm_level96, rm_level108}},
        {"orb", {rm_level21,  rm_level33,     rm_level43,  rm_level54,     rm_level66,
                 rm_level70,  rm_level77,     rm_level80,  rm_level84,     rm_level9plus,
                 rm_level93,  rm_level18plus, rm_level102, rm_level25plus, rm_level30plus,
                 rm_level107, rm_level43plus, rm_level31,  rm_level58plus, rm_level66plus,
                 rm_level92,  rm_level83plus, rm_level105, rm_level108}},
        {"diary",
         {rm_level7, rm_level13, rm_level24, rm_level30, rm_level40, rm_level49, rm_level4plus,
          rm_level62, rm_level70, rm_level79, rm_level16plus, rm_level90, rm_level94, rm_level100,
          rm_level35plus, rm_level107, rm_level55plus, rm_level71plus}},
        {"memento",
         {rm_level7plus,   rm_level11plus, rm_level12plus, rm_level15plus, rm_level17plus,
          rm_level25plus,  rm_level27plus, rm_level28plus, rm_level34plus, rm_level39plus,
          rm_level41plus,  rm_level49plus, rm_level51plus, rm_level56plus, rm_level66plus,
          rm_level77plus,  rm_level81plus, rm_level84plus, rm_level93plus, rm_level95plus,
          rm_level100plus, rm_level107plus}},
        {"talk",
         {rm_town,        rm_level3,        rm_level5,      rm_boss1,         rm_level7,
          rm_boss2,       rm_level27,       rm_level36,     rm_level37,       rm_level38,
          rm_level57,     rm_level58,       rm_level59,     rm_level64,       rm_level83,
          rm_level85,     rm_level80,       rm_level93,     rm_level19,       rm_level94,
          rm_level23,     rm_level6,        rm_dadoza,      rm_start,         rm_level47,
          rm_level33,     rm_level28,       rm_level14,     rm_level63,       rm_level75,
          rm_townplus,    rm_level8plus,    rm_dadoza,      rm_dadoza,        rm_level110,
          rm_finalboss3,  rm_endingregular, rm_level26,     rm_level30,       rm_level98,
          rm_bonus2,      rm_berazone12,    rm_expansion1,  rm_expansion8,    rm_expansion11,
          rm_expansion15, rm_expansion21,   rm_expansion31, rm_expansionboss2}},
    };
    std::multimap<std::string, RoomNumber> found;
    for (const RoomNumber room : all_rooms()) {
        const RoomTraits& it = traits_of(room);
        found.emplace(it.find, room);
        for (const auto& [series, number] : it.hidden)
            found.emplace(series + std::to_string(number), room);
        for (const Talk& talk : it.talks) found.emplace("talk" + std::to_string(talk.scene), room);
    }
    auto expect = [&](const std::string& what, RoomNumber room) {
        EXPECT_EQ(found.count(what), room != rm_start) << what;
        const auto at = found.find(what);
        EXPECT_TRUE(at == found.end() || at->second == room) << what;
    };
    for (const auto& [what, room] : finds) expect(what, room);
    for (const auto& [what, rooms] : numbered)
        for (std::size_t i = 0; i < rooms.size(); ++i)
            expect(what + std::to_string(i + 1), rooms[i]);
}

}  // namespace
