#include "tools/player/menus/provisions.h"

#include "game/level/pickups/finds.h"
#include "game/menus/inventory/meals.h"
#include "game/menus/inventory/mods.h"
#include "game/menus/shop/offers.h"
#include "tools/checker/roads.h"

constexpr int answer_takes = 30;  // frames
constexpr int mod_pages = 3;
constexpr double last_plain_level = 19;
constexpr double rich = 15000;  // coins
constexpr double plenty = 10;   // times what a thing costs
constexpr ShopItem wishes[] = {ShopItem::lamp,           ShopItem::sword,
                               ShopItem::glassofmilk,    ShopItem::regeneration,
                               ShopItem::coinmultiplier, ShopItem::quick_charge};
constexpr Weapon favourites[] = {pistol, shotgun, assaultrifle, rocket, bladegun, bow};

static void buy(RunningGame& game, const Offer& offer, std::string_view button, int which) {
    if (offer.refusal() || offer.for_later) return;
    const double coins = state.score;
    if (game.tap(button, which)) game.press(Key::enter, answer_takes);
    if (state.score < coins) game.stay.events.push_back("buys " + offer.item.name);
}

static bool has_a_mod(Weapon weapon) {
    return std::ranges::any_of(weapons[weapon].mods, [](auto& it) { return it.unlocked == 1; });
}

// One for each of her favourites, and more once she is rich.
static void buy_mods(RunningGame& game) {
    if (!game.tap("obj_dadozamodmenubutton")) return;
    for (int page = 1; page <= mod_pages; ++page) {
        int on_page = 0;
        for (const WeaponMod& it : weapon_mods) {
            if (it.page != page) continue;
            if (state.score > rich ||
                (std::ranges::count(favourites, it.weapon) && !has_a_mod(it.weapon)))
                buy(game, offer_of(it), "ModSwitch", on_page);
            ++on_page;
        }
        game.tap("obj_weaponmodpageswitch");
    }
}

static bool is_in_her_bag(const Item& food) {
    return std::ranges::any_of(state.inventory, [&](double code) {
        const Meal* meal = meal_of(code);
        return meal && meal->item.name == food.name;
    });
}

// The next store is never far, so a person carries one of each food, or more if she has plenty.
void shop(RunningGame& game) {
    auto buy_item = [&](ShopItem it) {
        const Offer offer = offer_of(it);
        if (!game.person || !is_in_her_bag(offer.item) || state.score > plenty * offer.price)
            buy(game, offer, "ShopSlot", static_cast<int>(it));
    };
    const auto from = static_cast<RoomNumber>(std::max(0.0, state.levelcamefrom));
    if (from != regular_twin(from))  // for the next two bosses of new game plus
        for (int i = 0; i < 2; ++i) buy_item(ShopItem::hamsandwich);
    if (game.person)  // who needs these more than a better sword
        for (const ShopItem it : {ShopItem::lamp, ShopItem::glassofmilk, ShopItem::glassofmilk,
                                  ShopItem::orangeslices, ShopItem::chickenleg})
            if (state.score > 2 * offer_of(it).price) buy_item(it);
    std::ranges::for_each(wishes, buy_item);
    buy_mods(game);
    game.leave_screens();
}

static bool is_wanted(const Meal& meal, bool before_a_boss) {
    const double missing = state.maxhp - state.health;
    if (meal.code == orange_slices) return missing >= 3;
    if (meal.code == glass_of_milk) return missing >= 5;
    return before_a_boss && meal.would_help();
}

static void eat(RunningGame& game, int place) {
    const Meal& meal = *meal_of(state.inventory[place]);
    game.pause();
    if (game.tap("obj_inventorybutton") && game.tap("obj_inventoryfoodmenubutton") &&
        game.tap("obj_inventoryslot", place))
        game.press(Key::enter, answer_takes);
    if (state.inventory[place] == 0) game.stay.events.push_back("eats " + meal.item.name);
    game.leave_screens();
}

void eat_what_helps(RunningGame& game, bool before_a_boss) {
    for (int place = 0; place < std::ssize(state.inventory); ++place) {
        const Meal* meal = meal_of(state.inventory[place]);
        if (meal && is_wanted(*meal, before_a_boss)) eat(game, place);
    }
}

bool eat_to_survive(RunningGame& game) {
    const auto heals = [](double code) {
        const Meal* meal = meal_of(code);
        return meal && meal->code != ham_sandwich && meal->would_help();
    };
    const auto place = std::ranges::find_if(state.inventory, heals);
    if (place == std::end(state.inventory)) return false;
    eat(game, static_cast<int>(place - std::begin(state.inventory)));
    return true;
}

void switch_to(RunningGame& game, Weapon weapon) {
    if (state.beramode == 1 || weapons[weapon].owned != 1) return;
    for (int taps = 0; taps < weapon_count && equipped_weapon() != weapon; ++taps)
        game.press(Key::c);
}

Weapon best_weapon() { return weapons[assaultrifle].owned == 1 ? assaultrifle : pistol; }

// A gun is tried where it was found. Otherwise her favourites take turns, and every third room goes
// to the one nearest to its next level.
Weapon weapon_for(RoomNumber room) {
    if (is_tank_arena(room)) return bow;
    if (is_arena(room)) return best_weapon();
    if (const auto found = weapon_in(room);
        found && weapons[found->weapon].owned == 1 && std::ranges::count(favourites, found->weapon))
        return found->weapon;
    std::vector<Weapon> owned;
    for (const Weapon it : favourites)
        if (weapons[it].owned == 1) owned.push_back(it);
    auto hits_to_go = [](Weapon it) {
        return weapons[it].level < last_plain_level ? weapons[it].xptolevelup - weapons[it].xp
                                                    : 1e9;
    };
    const auto turn = static_cast<std::size_t>(place_of(room));
    return turn % 3 == 0 ? std::ranges::min(owned, {}, hits_to_go)
                         : owned[(turn - turn / 3) % owned.size()];
}
