#include "game/level/rooms/obj_music.h"
#include "game/level/rooms/travel.h"
#include "sounds.h"
#include "tests/scene.h"

namespace {

TEST(Music, GoesOnWhenItsDirectorWasLeftBehind) {
    Scene scene;
    scene.create<obj_player>(0, 0);
    for (const RoomNumber room : {rm_level3, rm_boss1, rm_level4}) {
        go_to_room(scene, room);
        scene.run(2);
        EXPECT_EQ(scene.count<obj_music>(), 1);
        EXPECT_EQ(scene.sounds.playing(mus_direwolf), room == rm_boss1);
        EXPECT_EQ(scene.sounds.voices().size(), 1);
        if (room == rm_level3) scene.first<obj_music>()->sleep();
    }
}

}  // namespace
