// Reads the files of all rooms.
#include "game/level/room_files/room_file.h"

#include <benchmark/benchmark.h>

#include <filesystem>

static void load_rooms(benchmark::State& state) {
    std::filesystem::current_path(SOURCE_FOLDER);
    for (auto _ : state)
        for (const RoomNumber room : all_rooms())
            if (!load_room(room)) state.SkipWithError("a room is missing");
}
BENCHMARK(load_rooms)->Unit(benchmark::kMillisecond)->UseRealTime();
