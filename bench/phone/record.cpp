// record MINUTES: prints what the scripted player does on a phone's screen, from the title on.
#include "bench/phone/moment.h"
#include "engine/show/fit_to_screen.h"
#include "game/state/saves.h"
#include "tools/player/journey.h"
#include "tools/temporary_folder.h"

#include <cstdio>

void frame(World& world) {
    fit_to_screen(world, {1688, 780});
    real_frame(world);
}

static void print(const World& world) {
    const Input& input = world.input;
    unsigned held = 0, pressed = 0;
    for (int key = 0; key < static_cast<int>(Key::count); ++key)
        held |= input.held(static_cast<Key>(key)) << key;
    for (const Key key : input.pressed()) pressed |= 1 << static_cast<int>(key);
    std::printf("%d %.17g %u %u", here(world), state.health, held, pressed);
    for (std::size_t i = 0; i < std::size(Moment{}.thumbs); ++i) {
        const Finger& it = input.fingers[i];
        std::printf(" %.17g %.17g %d", it.on_screen.x, it.on_screen.y, it.down);
    }
    std::puts("");
}

int main(int count, char** arguments) {
    if (count != 2) return 2;
    int frames_left = std::atoi(arguments[1]) * minute;
    std::filesystem::current_path(SOURCE_FOLDER);
    const TemporaryFolder saves;
    set_save_folder(saves.path);
    Logbook log;
    Journey journey({.mode = &modes[0]}, log);
    journey.frame_ended = [&](const Stay&) {
        print(journey.world());
        if (--frames_left == 0) throw Journey::interrupted;
    };
    return journey.play() == Journey::interrupted ? 0 : 1;
}
