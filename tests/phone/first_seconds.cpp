// Plays the first five seconds of every room, running to the right, and prints the outcome.
// ./test phone compares what this machine prints with what the page's build of the game does.
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"

#include <cstdio>

int main() {
    constexpr int frames = 300;
    for (const RoomNumber room : all_rooms()) {
        state = {};
        load_game();
        World world;
        world.random.seed(room);
        world.create<obj_player>(0, 0);  // as if she came from the title
        state.warpfrommap = 1;
        if (!go_to_room(world, room)) return 1;
        world.input.press(Key::right);
        for (int i = 0; i < frames; ++i) world.run_frame();

        int count = 0;
        double x = 0, y = 0;
        world.group<Instance>().each_even_asleep([&](const Instance& it) {
            ++count;
            x += it.x, y += it.y;
        });
        std::printf("%s: %d at %.3f %.3f, health %g, random number %d\n", room_name(room), count, x,
                    y, state.health, world.random.integer(0, 999'999));
    }
}
