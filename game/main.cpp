#include "engine/log.h"
#include "engine/show/window.h"
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "game/workbench.h"

#include <filesystem>
#include <random>

static int fail(const std::string& why) {
    log(why);
    return 2;
}

int main(int count, char** arguments) {
    std::string room, values;
    std::filesystem::path saves;
    for (int i = 1; i < count; i += 2) {
        const std::string_view option = arguments[i];
        const char* value = i + 1 < count ? arguments[i + 1] : "";
        if (option == "--saves" && *value)
            saves = std::filesystem::absolute(value);
        else if (option == "--room" && *value)
            room = value;
        else if (option == "--set" && *value)
            values = value;
        else
            return fail("invalid argument: " + std::string(option) + " (see ./play --help)");
    }
    if (room.empty() && !values.empty()) return fail("--set needs --room");
    if (!room.empty() && room_number(room) <= rm_start)
        return fail("there is no room called " + room);
    // Trying out a room with --room leaves the player's own saves alone.
    if (room.empty() && saves.empty()) saves = save_folder("wren");
    std::filesystem::current_path(SOURCE_FOLDER);  // for assets, and for saves if there is no home
    if (!saves.empty() && !set_save_folder(saves)) return 1;

    World world;
    world.random.seed(std::random_device()());
    load_game();  // first of all: closing the game saves it
    if (room.empty()) {
        if (!go_to_room(world, rm_start)) return 1;
    } else {
        developer = true;
        world.create<obj_player>(0, 0);
        if (!begin_in(world, static_cast<RoomNumber>(room_number(room)))) return 1;
        if (const std::string fault = set_values(values); !fault.empty()) return fail(fault);
    }
    if (developer) world.create<Workbench>(0, 0);
    return run(world, "Wren", "assets/sprites/hud/spr_wrenface.png", save_all);
}
