#include "game/menus/pause/settings.h"

#include "game/menus/pause/places.h"
#include "game/menus/pause/questions.h"
#include "game/state/saves.h"
#include "sprites/menus.h"

obj_volume::obj_volume()
    : MenuButton(spr_soundson, pause_place(middle_column, 0), &snd_menuforward) {}

void obj_volume::act() {
    state.soundmute = state.soundmute == 1 ? 0 : 1;
    if (state.soundmute == 1) world->sounds.stop_effects();
    save_values({&state.soundmute});
}

void obj_volume::before_draw() {
    sprite = state.soundmute == 1 ? &spr_soundsoff : &spr_soundson;
    MenuButton::before_draw();
}

obj_volumemusic::obj_volumemusic()
    : MenuButton(spr_musicon, pause_place(middle_column, 1), &snd_menuforward) {}

// Once it is back on, the next track starts when the game resumes.
void obj_volumemusic::act() {
    state.musicmute = state.musicmute == 1 ? 0 : 1;
    if (state.musicmute == 1) world->sounds.stop_all();
    save_values({&state.musicmute});
}

void obj_volumemusic::before_draw() {
    sprite = state.musicmute == 1 ? &spr_musicoff : &spr_musicon;
    MenuButton::before_draw();
}

obj_restoredata::obj_restoredata()
    : MenuButton(spr_restoredata, pause_place(middle_column, 2), &snd_menuforward) {}

void obj_restoredata::act() { first<Screen>()->replace_with<obj_areyousure>(); }
