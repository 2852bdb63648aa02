#include "game/level/rooms/checkpoints.h"
#include "game/level/rooms/obj_music.h"
#include "game/level/rooms/travel.h"
#include "game/menus/map/obj_confirmlevel.h"
#include "game/menus/map/obj_newmapscreen.h"
#include "game/menus/map/obj_warpzone.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/menus/pause/places.h"
#include "game/player/progress.h"
#include "tests/room_folder.h"
#include "tests/scene.h"

namespace {

// The middle of each zone on the usual screen.
constexpr Point zones[] = {{115, 180}, {183, 194}, {255, 182}, {333, 160},
                           {327, 96},  {257, 60},  {183, 78},  {115, 64}};

struct MapScene : Scene {
    MapScene(RoomNumber room, bool plus) {
        state.regular = !plus;
        state.newgameplus = plus;
        state.playlist = state.warpfrommap = 1;
        create<obj_player>(0, 0);
        go_to_room(*this, room);
        run(12);
    }
    void open_map() {
        hold(Key::escape, 2);
        tap("obj_mapmenu");
    }
    void choose(int checkpoint) {
        if (first<obj_newmapscreen>()) tap(zones[&map_with(checkpoint) - zone_maps.data()]);
        const Point corner = patch_over(checkpoint, layout_a).corner;
        tap({corner.x + 8, corner.y + 8});
    }
};

struct Map : RoomFolder {
    void write_flat_room(RoomNumber room) const {
        write(room_name(room), trait_lines(room) + "start " + std::to_string(32 + room) +
                                   " 0\nmap\n............\n############\n\n");
    }
};

TEST_F(Map, OpensZonesInOrder) {
    const struct {
        std::vector<RoomNumber> entered;
        bool plus;
        int open;
    } cases[] = {
        {{rm_town}, false, 1},
        {{rm_level1}, false, 0},
        {{rm_level1, rm_level6, rm_level37}, false, 2},
        {{rm_town, rm_level1, rm_level6, rm_townplus}, true, 1},
        {{rm_level1plus, rm_level6plus, rm_level20plus}, true, 3},
        {{rm_level1, rm_level6, rm_level20, rm_level37, rm_level58, rm_level71, rm_level85,
          rm_level99},
         false,
         8},
    };
    write_flat_room(rm_level2);
    for (const auto& it : cases) {
        MapScene game(rm_level2, it.plus);
        state.roomtownvisited = 0;
        for (const RoomNumber room : it.entered) *visited_flag(room) = 1;
        game.open_map();
        EXPECT_EQ(game.first<obj_newmapscreen>()->zone, it.open);
        if (it.open < 8) game.tap(zones[it.open]);
        EXPECT_FALSE(game.first<obj_warpzone>());
    }
}

TEST_F(Map, WarpsToEveryCheckpointThatSheHasReached) {
    for (const bool plus : {false, true})
        for (const ZoneMap& map : zone_maps)
            for (int checkpoint = map.first_checkpoint; checkpoint <= map.last_checkpoint;
                 ++checkpoint) {
                const bool expansion = checkpoint > expansion_checkpoints;
                if (expansion && !plus) continue;
                const RoomNumber from = expansion ? rm_expansionboss2 : rm_vodo1,
                                 to = plus ? plus_copy(checkpoint_room(checkpoint))
                                           : checkpoint_room(checkpoint);
                SCOPED_TRACE(room_name(to));
                write_flat_room(from);
                write_flat_room(to);
                MapScene game(from, plus);
                const Sound& track = expansion ? mus_herbmain : mus_vodo;
                ASSERT_TRUE(game.sounds.playing(track));
                for (const ZoneMap& zone : zone_maps) {
                    const RoomNumber first = checkpoint_room(zone.first_checkpoint);
                    if (double* flag = visited_flag(plus ? plus_copy(first) : first)) *flag = 1;
                }
                state.level = 5;
                game.run_frame();
                state.health = 2;
                state.allowtransition = 1;

                game.open_map();
                if (!expansion) checkpoint_visited(checkpoint, !plus) = 1;  // in the other game
                game.choose(checkpoint);
                ASSERT_FALSE(game.first<obj_confirmlevel>());
                checkpoint_visited(checkpoint, plus) = 1;
                game.choose(checkpoint);
                game.tap("obj_confirmwarp");

                ASSERT_EQ(game.room.number, to);
                game.wake_all();
                ASSERT_EQ(game.count<obj_player>(), 1);
                EXPECT_EQ(game.first<obj_player>()->x, game.room.start->x);
                EXPECT_EQ(state.health, 8);
                EXPECT_EQ(state.beramode, 0);
                EXPECT_EQ(state.allowtransition, 0);
                EXPECT_EQ(game.count<obj_music>(), 1);
                EXPECT_FALSE(game.sounds.playing(track));
                EXPECT_TRUE(std::ranges::any_of(
                    game.sounds.voices(), [](const auto& voice) { return voice.sound->music; }));
            }
}

TEST_F(Map, EscapeClosesOneScreenAtATime) {
    write_flat_room(rm_level5);
    MapScene game(rm_level5, false);
    state.allowtransition = 1;
    game.open_map();
    game.choose(2);
    ASSERT_TRUE(game.first<obj_confirmlevel>());
    game.hold(Key::escape, 10);
    EXPECT_FALSE(game.first<obj_confirmlevel>());
    EXPECT_TRUE(game.first<obj_warpzone>());
    game.hold(Key::escape, 10);
    EXPECT_TRUE(game.first<obj_newmapscreen>());
    game.hold(Key::escape, 30);
    EXPECT_TRUE(game.first<obj_firstpause>());
    game.hold(Key::escape, 10);

    EXPECT_TRUE(game.first<obj_player>());
    game.wake_all();
    EXPECT_EQ(game.count<Screen>() + game.count<ScreenPart>(), 0);
    EXPECT_EQ(state.warpfrommap, 0);
    EXPECT_EQ(state.allowtransition, 1);
}

TEST_F(Map, IsClosedInSurvivalAndTheBearZone) {
    for (const RoomNumber room : {rm_survival2, rm_berazone12}) {
        write_flat_room(room);
        MapScene game(room, true);
        game.hold(Key::escape, 2);
        game.tap(pause_place(left_column, 2)[layout_a]);
        game.run(10);
        EXPECT_TRUE(game.first<obj_firstpause>()) << room_name(room);
    }
}

}  // namespace
