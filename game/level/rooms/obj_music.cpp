#include "game/level/rooms/obj_music.h"

#include "game/level/room_files/traits.h"
#include "game/sound.h"
#include "game/state/state.h"
#include "sounds.h"

namespace {

constexpr int playlist_length = 18;

// All tracks. The playlist's next track begins when none of them is playing.
const Sound* const background[] = {
    // arranged so that each of the orders below starts with a bright tune
    &mus_moretimetoreflect, &mus_newblink,    &mus_mellowest,  &mus_technodrums, &mus_reggaejam,
    &mus_skylands,          &mus_bringitback, &mus_thoughts,   &mus_sassy,       &mus_doodoo,
    &mus_fennfenn,          &mus_epic,        &mus_fezzy,      &mus_fennsong,    &mus_wildstyle,
    &mus_velvetbop,         &mus_weird,       &mus_qadventure,
};
const Sound* const fights[] = {&mus_direwolf, &mus_direwolfdead, &mus_zave,     &mus_carldead,
                               &mus_buzz,     &mus_buzzdead,     &mus_eagle,    &mus_eagledead,
                               &mus_shelly,   &mus_shellydead,   &mus_latenight};
const Sound* const final_fight[] = {&mus_herbprologue, &mus_herbmain, &mus_herbclimax};
const Sound* const other[] = {&mus_vodo,    &mus_storemusic,     &mus_lloydjam,
                              &mus_gandalf, &mus_vezivivstinger, &mus_endcredits};

// Six orders of the background tracks, by their places in the list above.
constexpr int orders[6][playlist_length] = {
    {1, 6, 7, 4, 10, 0, 9, 11, 13, 17, 5, 12, 2, 3, 8, 15, 16, 14},
    {0, 6, 16, 13, 10, 9, 15, 8, 7, 11, 14, 5, 4, 3, 2, 1, 12, 17},
    {3, 5, 8, 10, 15, 6, 4, 16, 14, 0, 13, 9, 7, 1, 12, 2, 3, 11},
    {3, 8, 9, 6, 10, 2, 3, 7, 1, 16, 12, 4, 0, 14, 15, 13, 5, 11},
    {15, 4, 16, 13, 9, 0, 14, 10, 8, 3, 6, 1, 2, 12, 7, 5, 3, 11},
    {11, 13, 8, 3, 9, 16, 4, 7, 15, 1, 2, 12, 6, 14, 10, 5, 3, 0},
};

template <class Do> void each_track(Do act) {
    for (const Sound* it : background) act(*it);
    for (const Sound* it : fights) act(*it);
    for (const Sound* it : final_fight) act(*it);
    for (const Sound* it : other) act(*it);
}

}  // namespace

const Sound* track_named(std::string_view name) {
    const Sound* found = nullptr;
    each_track([&](const Sound& it) {
        if (it.name == name) found = &it;
    });
    return found;
}

obj_music::obj_music() { persistent = true; }

void obj_music::created() {
    const int order = std::clamp(static_cast<int>(state.playlist), 1, 6) - 1;
    for (int i = 0; i < playlist_length; ++i) playlist_[i] = background[orders[order][i]];
}

void obj_music::room_started() {
    const RoomTraits& room = traits_here(*world);
    if (!room.music_goes_on) world->sounds.stop(mus_vodo);
    if (!room.music) return;
    each_track([&](const Sound& it) {
        if (&it != room.music || !room.music_goes_on) world->sounds.stop(it);
    });
    if (!world->sounds.playing(*room.music)) play_music(*world, *room.music, true);
}

void obj_music::step() {
    bool silent = state.musicmute != 1;
    each_track([&](const Sound& it) { silent = silent && !world->sounds.playing(it); });
    if (!silent) return;
    ++state.soundplay;
    world->sounds.play(*playlist_[static_cast<int>(state.soundplay)]);
    if (state.soundplay >= playlist_length - 1) state.soundplay = 0;
}

void obj_music::room_ended() {
    for (const Sound* it : fights) world->sounds.stop(*it);
    for (const Sound* it : final_fight) world->sounds.stop(*it);
}
