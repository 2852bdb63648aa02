#pragma once
#include "game/menus/inventory/item.h"
#include "game/state/weapons.h"

#include <functional>

// Dadoza's current offer for an item.
struct Offer {
    Item item;
    int price;
    std::function<void()> deliver;
    const char* obstacle = nullptr;  // why he won't sell it at any price
    int step = 0, steps = 0;         // if bought in steps: how many she has, out of how many
    bool for_later = false;          // she has yet to find what it improves

    const char* refusal() const;  // null if she can buy it
};

inline constexpr char sold_out[] = "Sold out";

// In shelf order.
enum class ShopItem {
    roastbeef,
    orangeslices,
    hamsandwich,
    chickenleg,
    glassofmilk,
    quick_charge,
    lamp,
    regeneration,
    sword,
    coinmultiplier,
    count
};
Offer offer_of(ShopItem);

struct WeaponMod;
Offer offer_of(const WeaponMod&);
int price_of_mods(Weapon);  // of each of the two
