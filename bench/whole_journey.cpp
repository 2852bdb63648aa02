// Every frame of `tools/journey all`, without painting and without the player's own thinking.
// Frames that change the room are left to every_room.
#include "game/state/saves.h"
#include "tools/player/journey.h"
#include "tools/temporary_folder.h"

#include <benchmark/benchmark.h>

static void whole_journey(benchmark::State& bench) {
    std::filesystem::current_path(SOURCE_FOLDER);
    const TemporaryFolder saves;
    set_save_folder(saves.path);
    std::vector<std::pair<double, RoomNumber>> frames;  // ms
    Logbook log;
    Journey::Outcome outcome = Journey::interrupted;
    for (auto _ : bench)
        while (outcome == Journey::interrupted) {
            Journey journey({}, log);
            journey.frame_ended = [&](const Stay& it) {
                using Milliseconds = std::chrono::duration<double, std::milli>;
                if (it.last_frame)
                    frames.emplace_back(Milliseconds(*it.last_frame).count(), it.room);
            };
            outcome = journey.play();
        }
    if (outcome != Journey::ended) return bench.SkipWithError("she got stuck");

    std::ranges::sort(frames);
    bench.counters["frames"] = static_cast<double>(frames.size());
    bench.counters["median_ms"] = frames[frames.size() / 2].first;
    bench.counters["p99.9_ms"] = frames[frames.size() * 999 / 1000].first;
    bench.counters["slowest_ms"] = frames.back().first;
    bench.SetLabel(room_name(frames.back().second));
}
BENCHMARK(whole_journey)->Unit(benchmark::kSecond)->UseRealTime()->Iterations(1);
