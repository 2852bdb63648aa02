#pragma once
#include "engine/world.h"
#include "game/state/state.h"
#include "sounds.h"

// The game's sound effects, which the player may switch off.

inline void play(World& world, const Sound& sound) {
    if (state.soundmute != 1) world.sounds.play(sound);
}

// For sounds that many may ask for at once.
inline void play_unless_playing(World& world, const Sound& sound) {
    if (!world.sounds.playing(sound)) play(world, sound);
}

// For sounds that need not warn the player, such as hops: off screen they are faint.
inline void play_quietly_off_screen(const Instance& it, const Sound& sound) {
    World& world = *it.world;
    const double gain = world.screen_box().overlaps(it.box()) ? 1 : 0.3;
    if (state.soundmute != 1 && !world.sounds.playing(sound)) world.sounds.play(sound, false, gain);
}

// Restarts the sound: a quick series of them would pile up.
inline void restart_sound(World& world, const Sound& sound) {
    world.sounds.stop(sound);
    play(world, sound);
}

// Music has a switch of its own.
inline void play_music(World& world, const Sound& track, bool loop = false) {
    if (state.musicmute != 1) world.sounds.play(track, loop);
}

// Replaces whatever music is playing.
inline void change_music(World& world, const Sound& track) {
    world.sounds.stop_music();
    play_music(world, track);
}
