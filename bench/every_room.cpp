// All rooms, one after another: the time from the last frame of each to the first picture of the
// next, with cached files, and the game's peak memory once every screen has been painted.
#include "bench/peak_memory.h"
#include "engine/show/painter.h"
#include "engine/show/picture_canvas.h"
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "tools/temporary_folder.h"

#include <chrono>

static void paint_every_screen(World& world, Painter& painter) {
    world.wake_all();
    View& view = world.view();
    for (view.y = 0; view.y < world.room.size.y; view.y += view.size.y)
        for (view.x = 0; view.x < world.room.size.x; view.x += view.size.x) {
            world.draw();
            painter.paint(world);
        }
}

static double milliseconds_into(RoomNumber room, World& world, Painter& painter) {
    const auto began = std::chrono::steady_clock::now();
    state.warpfrommap = 1;
    go_to_room(world, room);
    world.run_frame();
    painter.paint(world);
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - began)
        .count();
}

static void every_room(benchmark::State& bench) {
    std::filesystem::current_path(SOURCE_FOLDER);
    const TemporaryFolder saves;
    set_save_folder(saves.path);
    load_game();
    World world;
    PictureCanvas canvas(112, 63);  // a graphics card paints in no time
    Painter painter(canvas);
    painter.start_preloading();
    std::vector<double> times(all_rooms().size(), std::numeric_limits<double>::infinity());
    for (auto _ : bench)  // each room's best round counts: the first one fills the file cache
        for (std::size_t room = 0; room < times.size(); ++room) {
            times[room] = std::min(
                times[room], milliseconds_into(static_cast<RoomNumber>(room), world, painter));
            paint_every_screen(world, painter);
        }

    const auto slowest = std::ranges::max_element(times);
    bench.SetLabel(room_name(static_cast<RoomNumber>(slowest - times.begin())));
    bench.counters["slowest_ms"] = *slowest;
    std::ranges::sort(times);
    bench.counters["median_ms"] = times[times.size() / 2];
    count_peak_memory(bench);
}
BENCHMARK(every_room)->Unit(benchmark::kSecond)->UseRealTime()->Iterations(3);
