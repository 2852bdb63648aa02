// The busiest frame that the game is built for, and one far beyond it: everything but painting, on
// one core.
#include "game/enemies/enemy.h"
#include "game/level/rooms/rooms.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "game/weapons/shots/obj_bullet.h"
#include "sprites/enemies.h"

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
constexpr const char* walkers[] = {"obj_wolf", "obj_enemy2", "obj_knifebandit"};
constexpr int stand_ins = 32;  // with the real ones, 35 kinds

template <int number> struct StandIn : Enemy {
    static inline const EnemyTraits walker{.foe = static_cast<Foe>(number), .sprite = spr_wolf};

    StandIn() : Enemy(walker) {}
    void step() override {
        die_without_hp();
        stay_in_room();
        fall_or_stand();
        turn_at_walls(10);
        turn_at_walls(1);
        turn_at_ledges(50);
        turn_at_ledges(10);
        walk(4);
        apply_frost_and_poison();
        turn_to_hero_behind(100, 20);
        stop_if_swordstunned();
        stop_in_web();
    }
};

template <int... Number>
Enemy& create_stand_in(World& world, int which, std::integer_sequence<int, Number...>) {
    Enemy* made = nullptr;
    ((which == Number && (made = &world.create<StandIn<Number>>(0, 0))), ...);
    return *made;
}

std::unique_ptr<Instance> make_wall() { return std::make_unique<obj_wall>(); }

void measure_frames(benchmark::State& benchmark, int enemies, int kinds, int bullets) {
    state = {};
    state.pistol = 1;
    state.level = 20;
    state.maxhp = 23;
    World world;
    Room room{.number = rm_level50, .name = "busy", .size = {columns * 32.0, storeys * 96.0}};
    for (int i = 0; i < storeys * columns; ++i)
        room.things.push_back({make_wall, i % columns * 32.0, i / columns * 96.0 + 64});
    world.go_to(room);
    world.run_frame();

    auto& hero = world.create<obj_player>(4000, 32);
    for (View& it : world.views) it.follows = hero.id;
    for (int i = 0; i < enemies; ++i) {
        const int kind = i % kinds;
        Enemy& enemy = kind < 3 ? static_cast<Enemy&>(world.create(walkers[kind], 0, 0))
                                : create_stand_in(world, kind - 3,
                                                  std::make_integer_sequence<int, stand_ins>());
        enemy.x = world.random.integer(100, columns * 32 - 100);
        enemy.y = i % storeys * 96 + 64;
        enemy.y -= enemy.box().bottom - enemy.y;
        enemy.hp = 1e12;
    }

    auto frame = [&] {
        state.health = state.maxhp;  // she stands among them
        int flying = 0;
        world.group<obj_bullet>().each([&](Instance&) { ++flying; });
        for (; flying < bullets; ++flying) {
            const double x = world.random.integer(0, columns * 32);
            auto& bullet =
                world.create<obj_bullet>(x, world.random.integer(0, storeys - 1) * 96 + 40);
            bullet.launch(flying % 2 ? 0 : 180, 16);
        }
        world.run_frame();
    };
    for (int i = 0; i < 600; ++i) frame();  // until every list has reached its full size

    const long before = allocations;
    for (auto _ : benchmark) frame();
    benchmark.counters["allocations"] = benchmark::Counter(
        static_cast<double>(allocations - before), benchmark::Counter::kAvgIterations);
    benchmark.counters["enemies"] = hero.count<Enemy>();
    benchmark.counters["instances"] = hero.count<Instance>();
}

void busy_frame(benchmark::State& benchmark) { measure_frames(benchmark, 100, stand_ins + 3, 200); }
BENCHMARK(busy_frame)->Unit(benchmark::kMicrosecond)->Repetitions(9)->DisplayAggregatesOnly();

void wolf_pack(benchmark::State& benchmark) { measure_frames(benchmark, 1300, 1, 800); }
BENCHMARK(wolf_pack)->Unit(benchmark::kMicrosecond)->Repetitions(9)->DisplayAggregatesOnly();

}  // namespace
