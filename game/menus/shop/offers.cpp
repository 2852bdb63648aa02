#include "game/menus/shop/offers.h"

#include "game/menus/inventory/meals.h"
#include "game/menus/inventory/mods.h"
#include "sprites/hud.h"
#include "sprites/menus.h"
#include "sprites/weapons.h"

#include <span>

namespace {

constexpr double leaning = -45;
constexpr int price_per_heart = 500;  // coins

struct Step {
    int price;
    Item item;
};

Offer next_of(std::span<const Step> steps, double bought, std::function<void(int step)> deliver) {
    const int count = static_cast<int>(steps.size()),
              owned = static_cast<int>(std::clamp<double>(bought, 0, count));
    const Step& next = steps[std::min(owned, count - 1)];
    return {.item = next.item,
            .price = next.price,
            .deliver = [deliver = std::move(deliver), owned] { deliver(owned); },
            .obstacle = owned == count ? sold_out : nullptr,
            .step = owned,
            .steps = count};
}

// An upgrade counts only if she has all those before it.
double owned_in_a_row(std::span<double* const> flags) {
    return static_cast<double>(
        std::ranges::find_if(flags, [](const double* it) { return *it != 1; }) - flags.begin());
}

Offer food(FoodCode code, int price) {
    return {.item = meal_of(code)->item,
            .price = price,
            .deliver = [code] { *free_bag_slot() = code; },
            .obstacle = free_bag_slot() ? nullptr : "Your bag is full"};
}

Offer lamp() {
    return {.item = {&spr_lamp,
                     "Lamp",
                     {"Knocked out in a level, you wake", "up in that same room. Works once."}},
            .price = 50,
            .deliver = [] { state.torchactive = 1; },
            .obstacle = state.torchactive == 1 ? "You have one" : nullptr};
}

// clang-format off
Offer sword() {
    const Step steps[] = {
        {  500, {&spr_sword2, "Steel Sword",  {"Hits for 3 in place of 2.", "Sharpens Vodo's claws, too."}, leaning}},
        { 2500, {&spr_sword3, "Jade Sword",   {"Hits for 4 in place of 3.", "Sharpens Vodo's claws, too."}, leaning}},
        { 8000, {&spr_sword4, "Golden Sword", {"Hits for 5 in place of 4.", "Sharpens Vodo's claws, too."}, leaning}},
        {20000, {&spr_sword5, "Winged Sword", {"Hits for 6 in place of 5.", "There is no better one."},    leaning}},
    };
    return next_of(steps, state.sword, [](int step) { state.sword = step + 1; });
}

Offer regeneration() {
    constexpr const char* grows = "A lost heart grows back";
    const Step steps[] = {
        { 1000, {&spr_regeneration, "Regeneration 1", {grows, "every 15 seconds."}}},
        {10000, {&spr_regeneration, "Regeneration 2", {grows, "every 12.5 seconds."}}},
        {25000, {&spr_regeneration, "Regeneration 3", {grows, "every 10 seconds."}}},
        {35000, {&spr_regeneration, "Regeneration 4", {grows, "every 7.5 seconds."}}},
        {45000, {&spr_regeneration, "Regeneration 5", {grows, "every 5 seconds."}}},
    };
    const std::array flags{&state.healthregenbought, &state.healthregenbought2, &state.healthregenbought3,
                           &state.healthregenbought4, &state.healthregenbought5};
    return next_of(steps, owned_in_a_row(flags), [flags](int step) { *flags[step] = 1; });
}

Offer quick_charge() {
    const Step steps[] = {
        {1500, {&spr_quickcharge, "Quick Charge 1", {"Charge Shot: 58 seconds, not 67.", "Emergency Button: 113, not 120."}}},
        {4000, {&spr_quickcharge, "Quick Charge 2", {"Charge Shot: 50 seconds, not 58.", "Emergency Button: 103, not 113."}}},
        {8000, {&spr_quickcharge, "Quick Charge 3", {"Charge Shot: 42 seconds, not 50.", "Emergency Button: 87, not 103."}}},
    };
    const std::array shot{&state.chargelevel1, &state.chargelevel2, &state.chargelevel3},
                     button{&state.emergencylevel1, &state.emergencylevel2, &state.emergencylevel3};
    Offer offer = next_of(steps, owned_in_a_row(shot), [shot, button](int step) { *shot[step] = *button[step] = 1; });
    offer.for_later = state.chargeshotbought != 1 && state.emergencybuttonbought != 1;
    return offer;
}
// clang-format on

Offer coin_multiplier() {
    return {.item = {&spr_coinmultiplier,
                     "Coin Multiplier",
                     {"Every coin and gem that you find", "counts twice, for good."}},
            .price = 5000,
            .deliver = [] { state.coinmultiply = 2; },
            .obstacle = state.coinmultiply >= 2 ? sold_out : nullptr};
}

}  // namespace

const char* Offer::refusal() const {
    if (obstacle) return obstacle;
    return state.score < price ? "Too few coins" : nullptr;
}

Offer offer_of(ShopItem item) {
    switch (item) {
    case ShopItem::roastbeef: return food(roast_beef, 600);
    case ShopItem::orangeslices: return food(orange_slices, 100);
    case ShopItem::hamsandwich: return food(ham_sandwich, 800);
    case ShopItem::chickenleg:
        return food(chicken_leg, price_per_heart * static_cast<int>(state.maxhp - 1));
    case ShopItem::glassofmilk: return food(glass_of_milk, 700);
    case ShopItem::quick_charge: return quick_charge();
    case ShopItem::lamp: return lamp();
    case ShopItem::regeneration: return regeneration();
    case ShopItem::sword: return sword();
    case ShopItem::coinmultiplier:
    case ShopItem::count:
        break;  // without a default, the compiler reports an item that has no offer
    }
    return coin_multiplier();
}

int price_of_mods(Weapon weapon) {
    constexpr std::pair<Weapon, int> prices[] = {
        {pistol, 600}, {shotgun, 900},   {assaultrifle, 1500}, {rocket, 2000},
        {bomb, 3000},  {spikegun, 4000}, {boomerang, 5500},    {flamethrower, 6500},
        {mine, 8000},  {bladegun, 7000}, {laser, 11000},       {sniperrifle, 13000},
    };
    return std::ranges::find(prices, weapon, &std::pair<Weapon, int>::first)->second;
}

Offer offer_of(const WeaponMod& mod) {
    return {.item = mod.item(),
            .price = price_of_mods(mod.weapon),
            .deliver =
                [&mod] {
                    mod.flags().unlocked = 1;
                    mod.switch_on();
                },
            .obstacle = mod.flags().unlocked == 1 ? sold_out : nullptr,
            .for_later = weapons[mod.weapon].owned != 1};
}
