#include "engine/log.h"
#include "engine/show/window.h"
#include "game/level/rooms/rooms.h"
#include "game/level/rooms/travel.h"
#include "game/state/saves.h"

#include <filesystem>
#include <random>

// wren [--saves DIR]
int main(int count, char** arguments) {
    std::filesystem::path saves = save_folder("wren");
    if (count == 3 && std::string_view(arguments[1]) == "--saves") {
        saves = std::filesystem::absolute(arguments[2]);
    } else if (count != 1) {
        log("wren [--saves DIR]");
        return 2;
    }
    if (!set_save_folder(saves)) return 1;
    std::filesystem::current_path(SOURCE_FOLDER);

    World world;
    world.random.seed(std::random_device()());
    if (!go_to_room(world, rm_start)) return 1;
    return play(world, "Wren", "assets/sprites/hud/spr_wrenface.png", [&] {
        if (here(world) != rm_start) save_all();
    });
}
