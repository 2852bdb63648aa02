#pragma once
#include "engine/display.h"

// What covers what, from back to front. At equal depths, the older one is behind.
namespace depths {
constexpr double backdrop = 10000;
constexpr double landmark = 1100;
constexpr double rain = 1000;  // behind whatever has a roof: caves stay dry
constexpr double back_wall = 900;
constexpr double house = 800;
constexpr double waterfall = 700;
constexpr double decoration = 600;
constexpr double door = 500;
constexpr double loot = 300;  // chests, pickups, whatever waits to be taken
constexpr double ground = 100;
constexpr double character = 50;
constexpr double enemy = 0;
constexpr double smoke = -5;  // in front of enemies who vanish in it, behind the hero
constexpr double hero = -10;
constexpr double shot = -20;
constexpr double liquid = -30;  // in front of anyone standing in it
constexpr double effect = -50;
constexpr double weather = -80;
constexpr double message = -100;  // damage numbers and names in the room
constexpr double hud = screen_depth;
constexpr double button = -1100;
constexpr double story = -1500;
constexpr double screen = -2000;  // whatever freezes the world
constexpr double screen_button = -2100;
constexpr double dialog = -3000;
constexpr double dialog_button = -3100;
}  // namespace depths
