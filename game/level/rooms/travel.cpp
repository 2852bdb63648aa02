#include "game/level/rooms/travel.h"

#include "engine/log.h"
#include "game/level/rooms/obj_closedway.h"
#include "game/level/rooms/room_file.h"

bool go_to_room(World& world, RoomNumber room) {
    std::optional<Room> next = load_room(room);
    if (!next) {
        log(std::string("The way to ") + room_name(room) + " is still closed.");
        if (!world.first<obj_closedway>()) world.create<obj_closedway>(0, 0);
        return false;
    }
    world.go_to(std::move(*next));
    return true;
}
