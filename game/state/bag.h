#pragma once

// The numbers that stand for food in the bag, state.inventory, and in saved games.
enum FoodCode { chicken_leg = 330, roast_beef, orange_slices, ham_sandwich, glass_of_milk };

constexpr double ham_buff = 2;  // on top of her damage multiplier, while a sandwich lasts
constexpr int ham_buff_frames = 3600;
