#pragma once
#include "game/level/rooms/rooms.h"

// What obj_weathereffects shows in a room.
enum class Weather { none, rain, specks, sparks };
Weather weather_of(RoomNumber);
void stop_weather(World&);  // for the rest of this visit
