#pragma once
#include "game/level/room_files/traits.h"
#include "game/level/room_files/words.h"

// False if the line sets no trait.
bool set_trait(RoomTraits&, const room_words::Line&);

RoomTraits copied(RoomTraits);  // those that a copied room takes over
