// Reads as many room files as the game has rooms. While some are missing, the others stand in.
#include "game/level/rooms/room_file.h"

#include <benchmark/benchmark.h>

#include <filesystem>

static void load_rooms(benchmark::State& state) {
    std::filesystem::current_path(SOURCE_FOLDER);
    std::vector<RoomNumber> rooms;
    for (int i = 0; i < room_count; ++i)
        if (has_room_file(static_cast<RoomNumber>(i))) rooms.push_back(static_cast<RoomNumber>(i));
    for (auto _ : state)
        for (std::size_t i = 0; i < room_count; ++i)
            if (!load_room(rooms[i % rooms.size()])) state.SkipWithError("a room is missing");
}
BENCHMARK(load_rooms)->Unit(benchmark::kMillisecond)->UseRealTime();
