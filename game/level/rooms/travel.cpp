#include "game/level/rooms/travel.h"

#include "game/level/room_files/room_file.h"

bool go_to_room(World& world, RoomNumber room) {
    std::optional<Room> next = load_room(room);
    if (!next) return false;
    world.go_to(std::move(*next));
    return true;
}
