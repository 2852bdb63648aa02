#pragma once
#include "game/level/room_files/traits.h"
#include "game/level/room_files/words.h"

// False if the line tells no trait.
bool set_trait(RoomTraits&, const room_words::Line&);

RoomTraits copied(RoomTraits);  // what a copied room takes over of them
