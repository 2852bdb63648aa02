// From the last frame of one room to the first picture of the next, with warm files. Rooms of three
// looks take turns, so that each has to read its own pictures again.
#include "engine/sdl/painter.h"
#include "engine/sdl/picture_canvas.h"
#include "game/level/rooms/rooms.h"
#include "game/level/rooms/travel.h"
#include "game/state/saves.h"

#include <benchmark/benchmark.h>

#include <filesystem>

static void room_change(benchmark::State& state) {
    std::filesystem::current_path(SOURCE_FOLDER);
    set_save_folder(std::filesystem::temp_directory_path() / "wren-bench");
    load_game();
    World world;
    PictureCanvas canvas(448, 252);  // a graphics card paints in no time
    Painter painter(canvas);
    constexpr RoomNumber rooms[] = {rm_level3, rm_town, rm_boss1};
    int next = 0;
    for (auto _ : state) {
        go_to_room(world, rooms[next++ % 3]);
        world.run_frame();
        painter.paint(world);
    }
}
BENCHMARK(room_change)->Unit(benchmark::kMillisecond)->UseRealTime();
