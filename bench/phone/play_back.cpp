// Part of a page of its own, which replays what record.cpp saw. `measured` comes from measure.py.
#include "bench/phone/moment.h"
#include "game/level/rooms/travel.h"
#include "game/state/state.h"

#include <emscripten.h>

class Painter;
void paint(Painter&, const World&) asm("__wrap__ZN7Painter5paintERK5World");
void real_paint(Painter&, const World&) asm("__real__ZN7Painter5paintERK5World");

// clang-format off
EM_JS(bool, next_moment, (Moment* to), {
    const moment = measured.moments[measured.next++];
    if (moment) HEAPF64.set(moment, to >> 3);
    return !!moment;
});
EM_JS(void, add_work, (double milliseconds, int frames), {
    measured.work += milliseconds;
    measured.frames += frames;
});
EM_JS(void, count_detour, (), { ++measured.detours; });
// clang-format on

void frame(World& world) {
    if (world.now == 0) world.random.seed(0);  // as in the recorded game
    Moment seen;
    if (!next_moment(&seen)) return;
    const unsigned held = static_cast<unsigned>(seen.held),
                   pressed = static_cast<unsigned>(seen.pressed);
    for (int key = 0; key < static_cast<int>(Key::count); ++key) {
        if (pressed >> key & 1) world.input.press(static_cast<Key>(key));
        if (~held >> key & 1) world.input.release(static_cast<Key>(key));
    }
    for (int i = 0; const auto& [x, y, down] : seen.thumbs)
        world.input.touch(i++, {x, y}, down != 0);

    const double began = emscripten_get_now();
    real_frame(world);
    add_work(emscripten_get_now() - began, 1);
    state.health = seen.health;  // she is given back what enemies take
    const auto room = static_cast<RoomNumber>(seen.room);
    if (room == here(world)) return;
    count_detour();
    state.warpfrommap = 1;
    go_to_room(world, room);
}

void paint(Painter& painter, const World& world) {
    const double began = emscripten_get_now();
    real_paint(painter, world);
    add_work(emscripten_get_now() - began, 0);
}
