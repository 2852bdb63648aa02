// The game's peak memory from the title to the story's end, with all its pictures, as on a machine
// without a graphics card.
#include "bench/peak_memory.h"
#include "engine/show/painter.h"
#include "engine/show/picture_canvas.h"
#include "game/state/saves.h"
#include "tools/player/journey.h"
#include "tools/temporary_folder.h"

static void painted_story(benchmark::State& bench) {
    constexpr int paints_every = 6;  // frames: often enough to catch every animation
    std::filesystem::current_path(SOURCE_FOLDER);
    const TemporaryFolder saves;
    set_save_folder(saves.path);
    PictureCanvas canvas(56, 32);
    Painter painter(canvas);
    painter.start_preloading();
    Logbook log;
    Journey journey({.mode = &modes[0]}, log);
    journey.frame_ended = [&](const Stay& it) {
        if (it.frames % paints_every == 1) painter.paint(journey.world());
    };
    for (auto _ : bench)
        if (journey.play() != Journey::ended) bench.SkipWithError("she got stuck");
    count_peak_memory(bench);
}
BENCHMARK(painted_story)->Unit(benchmark::kSecond)->UseRealTime()->Iterations(1);
