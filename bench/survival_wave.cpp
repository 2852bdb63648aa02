// The fullest wave of survival, in its arena: eight turrets, two shield shooters and two bombers
// around a hero who stands in the middle. Everything but painting, on one core.
#include "game/enemies/enemy.h"
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "game/survival/obj_survivalcontrol.h"

#include <benchmark/benchmark.h>

#include <filesystem>

static void survival_wave(benchmark::State& benchmark) {
    constexpr int fullest = 32;
    constexpr Point middle{464, 320};
    std::filesystem::current_path(SOURCE_FOLDER);
    set_save_folder({});
    load_game();
    state.maxhp = 23;
    World world;
    const auto& hero = world.create<obj_player>(middle.x, middle.y);
    go_to_room(world, rm_survival2);
    world.run_frame();

    auto& control = *world.first<obj_survivalcontrol>();
    control.wave = fullest - 1;
    control.set_alarm(obj_survivalcontrol::first_wave, 0);
    control.set_alarm(obj_survivalcontrol::next_wave, 1);
    for (auto _ : benchmark) {
        state.health = state.maxhp;
        world.run_frame();
    }
    benchmark.counters["enemies"] = hero.count<Enemy>();
}
BENCHMARK(survival_wave)->Unit(benchmark::kMicrosecond)->Repetitions(9)->DisplayAggregatesOnly();
