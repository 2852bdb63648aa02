#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/rooms/travel.h"
#include "tests/room_folder.h"
#include "tests/scene.h"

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

TEST_F(RoomFiles, TellLineAndColumnOfAMistake) {
    const struct {
        const char *text, *complaint;
    } cases[] = {
        {"map\n###\n#?#\n###\n", "3:2: no kind has the map character \"?\"\n"},
        {"map\n###\n##\n", "3:3: this map line has 2 cells, the first has 3\n"},
        {"map\n##\n\ndoor 5;6 to=rm_level2 land=start\n", "4:6: expected x,y, found \"5;6\"\n"},
        {"map\n##\n\ndoor 5,6 to=rm_level2\n", "4:1: a door needs land=\n"},
        {"map\n##\n\nobj_wolff 5,6\n", "4:1: there is no kind \"obj_wolff\"\n"},
        {"map\n##\n\nobj_wall 5,6 hight=3\n", "4:1: obj_wall has no field \"hight\"\n"},
        {"map\n##\n\ndoor 5,6 to=rm_levle2 land=start\n", "4:1: there is no room \"rm_levle2\"\n"},
        {"map\n##\n\nback 0,0 size=90000x90000\n",
         "4:10: this back wall is larger than its room\n"},
        {"map\n##\n\nlandmark 1,0 of=nothing\n",
         "4:1: a landmark needs of=, and a picture of that name\n"},
        {"name x\n", "1:1: the room has no map\n"},
        {"copy rm_level1\n", "1:1: a copied room can't be a copy itself\n"},
        {"copy rm_level2\n", "4:1: there is no room \"rm_levle3\"\n"},
    };
    write("rm_level2", "map\n##\n\ndoor 5,6 to=rm_levle3 land=start\n");
    for (const auto& it : cases) EXPECT_EQ(complaint(it.text), it.complaint);
}

TEST_F(RoomFiles, CopiesKeepTheGroundAndLeadToCopies) {
    write("rm_level1",
          "start 128 64\nmap\n#w#\n#.#\n\ndoor 64,32 to=rm_level2 land=start\nobj_zudav 9,9\n");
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
}

TEST_F(RoomFiles, ADoorToAMissingOrDamagedRoomSaysSoOnceAndLeadsNowhere) {
    write("rm_level2",
          "start 96 32\nmap\n########\n#......#\n########\n\ndoor 96,32 to=rm_level3 land=start\n");
    for (const char* complaint : {" is missing\n", ":2:2: no kind has the map character \"?\"\n"}) {
        Scene scene;
        state.health = state.maxhp;
        state.warpfrommap = 1;
        scene.create<obj_player>(0, 0);
        testing::internal::CaptureStderr();
        go_to_room(scene, rm_level2);
        scene.run(60);
        EXPECT_EQ(testing::internal::GetCapturedStderr(), folder + "/rm_level3.txt" + complaint);
        EXPECT_EQ(here(scene), rm_level2);
        const auto* hero = scene.first<obj_player>();
        EXPECT_TRUE(hero->touching<obj_warpanywhere>() && hero->has_controls());
        write("rm_level3", "map\n#?#\n");
    }
}

TEST(Rooms, HaveTheirZonesSetsAndBackdrops) {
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
        EXPECT_EQ(zone_of(it.room), it.zone);
        EXPECT_EQ(art_set_of(it.room), it.art_set);
        EXPECT_EQ(backdrop_of(it.room), it.backdrop);
    }
}

}  // namespace
