// The busiest frame that the game is built for, on one core, everything but painting.
#include "game/level/solids.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <new>
#include <utility>

static long allocations = 0;
[[gnu::noinline]] void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace {

constexpr int storeys = 10, columns = 250;  // 2,500 blocks
constexpr int walkers = 100, shots = 200, kinds = 35;

constexpr Sprite body{"body", "", 6, {53, 35}, {26, 11}, {-26, -11, 27, 24}, .2};
constexpr Sprite pellet{"pellet", "", 1, {10, 6}, {5, 3}, {-5, -3, 5, 3}};

// Walks to and fro on its storey: a wall ahead or no floor turns it back.
struct Walker : Instance {
    int facing = 1, hits = 0;
    Walker() { sprite = &body; }
    void step() override {
        if (touching<obj_wall>(10 * facing, -1) || touching<obj_wall>(facing, -1) ||
            !at<obj_wall>({x + 50 * facing, y + 30}) || !at<obj_wall>({x + 10 * facing, y + 30}))
            facing = -facing;
        if (!touching<obj_wall>(0, 1)) y += 1;
        x += 2 * facing;
        xscale = facing;
    }
};
template <int> struct WalkerKind : Walker {};

struct Shot : Instance {
    int left = 60;
    Shot() { sprite = &pellet; }
    void step() override {
        each_kind_touching<Walker>([](Walker& it) { ++it.hits; });
        if (touching<obj_wall>() || --left == 0) remove();
    }
};

template <int... Number>
Walker& create_walker(World& world, int which, std::integer_sequence<int, Number...>) {
    Walker* made = nullptr;
    ((which == Number && (made = &world.create<WalkerKind<Number>>(0, 0))), ...);
    return *made;
}

void busy_frame(benchmark::State& state) {
    World world;
    Room room{.name = "busy", .size = {columns * 32.0, storeys * 96.0}};
    for (int i = 0; i < storeys * columns; ++i)
        room.things.push_back(
            {[]() -> std::unique_ptr<Instance> { return std::make_unique<obj_wall>(); },
             i % columns * 32.0, i / columns * 96.0 + 64});
    world.go_to(room);
    world.run_frame();
    world.view().x = 4000;
    for (int i = 0; i < walkers; ++i) {
        Walker& it = create_walker(world, i % kinds, std::make_integer_sequence<int, kinds>());
        it.x = world.random.whole(100, columns * 32 - 100);
        it.y = i % storeys * 96 + 64 - body.box.bottom;
    }
    auto frame = [&] {
        int flying = 0;
        world.group<Shot>().each([&](Instance&) { ++flying; });
        for (; flying < shots; ++flying) {
            const double x = world.random.whole(0, columns * 32);
            auto& shot = world.create<Shot>(x, world.random.whole(0, storeys - 1) * 96 + 44);
            shot.hspeed = flying % 2 ? 12 : -12;
        }
        world.run_frame();
    };
    for (int i = 0; i < 600; ++i) frame();  // until every list has found its size

    const long before = allocations;
    for (auto _ : state) frame();
    state.counters["allocations"] = benchmark::Counter(static_cast<double>(allocations - before),
                                                       benchmark::Counter::kAvgIterations);
    state.counters["drawings"] = world.display.size();
    state.counters["walkers"] = static_cast<double>(world.first<Walker>()->count<Walker>());
}
BENCHMARK(busy_frame)->Unit(benchmark::kMicrosecond)->Repetitions(9)->DisplayAggregatesOnly();

}  // namespace
