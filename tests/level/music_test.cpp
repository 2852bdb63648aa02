#include "game/level/rooms/obj_music.h"
#include "game/level/rooms/travel.h"
#include "sounds.h"
#include "tests/scene.h"

namespace {

TEST(Music, ContinuesIfItsInstanceWasAsleep) {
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

TEST(Music, ChangesToARoomsOwnTrackAndBack) {
    const Sound* const playlist = nullptr;
    const std::pair<RoomNumber, const Sound*> road[] = {
        {rm_level21, playlist},
        {rm_vodo1, &mus_vodo},
        {rm_level22, playlist},
        {rm_dadoza, &mus_storemusic},
        {rm_level25, playlist},
        {rm_bonus2, &mus_latenight},
        {rm_level109plus, playlist},
        {rm_level110plus, &mus_herbprologue},
        {rm_finalbossplus, &mus_herbmain},
        {rm_finalboss3plus, &mus_herbclimax},
        {rm_ending, &mus_endcredits},
        {rm_expansionboss1, &mus_direwolf},
        {rm_expansion16, playlist},
    };
    Scene scene;
    scene.create<obj_player>(0, 0);
    for (const auto& [room, own] : road) {
        scene.enter(room);
        if (!scene.first<obj_music>()) scene.create<obj_music>(0, 0);
        scene.run(2);
        ASSERT_EQ(scene.sounds.voices().size(), 1) << room_name(room);
        const Sounds::Voice& heard = scene.sounds.voices().front();
        EXPECT_EQ(heard.loops ? heard.sound : playlist, own) << room_name(room);
    }
}

}  // namespace
