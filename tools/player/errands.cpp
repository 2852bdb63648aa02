#include "tools/player/errands.h"

#include "game/menus/inventory/meals.h"
#include "game/menus/screen.h"
#include "game/menus/shop/goods.h"
#include "tools/checker/roads.h"

constexpr int screen_change = 30;  // frames
constexpr Good wishes[] = {Good::lamp, Good::sword, Good::regeneration, Good::glassofmilk};
constexpr Weapon favourites[] = {pistol, shotgun, assaultrifle, rocket, bladegun, bow};

static void leave_screens(Session& game) {
    constexpr int deepest = 5;
    for (int i = 0; i < deepest && game.world.first<Screen>(); ++i)
        game.press(Key::escape, screen_change);
}

void shop(Session& game) {
    for (const Good good : wishes) {
        const Offer offer = offer_of(good);
        if (offer.refusal()) continue;
        const double coins = state.score;
        game.tap("GoodOnBlock", static_cast<int>(good));
        game.press(Key::enter, screen_change);
        if (state.score < coins) game.stay.events.push_back("buys " + offer.item.name);
    }
    leave_screens(game);
}

static bool is_wanted(const Meal& meal, bool before_a_boss) {
    const double missing = state.maxhp - state.health;
    if (meal.code == orange_slices) return missing >= 3;
    if (meal.code == glass_of_milk) return missing >= 5;
    return before_a_boss && meal.would_help();
}

void eat_what_helps(Session& game, bool before_a_boss) {
    for (int place = 0; place < std::ssize(state.inventory); ++place) {
        const Meal* meal = meal_of(state.inventory[place]);
        if (!meal || !is_wanted(*meal, before_a_boss)) continue;
        game.press(Key::escape, screen_change);
        if (game.tap("obj_inventorybutton") && game.tap("obj_inventoryfoodmenubutton") &&
            game.tap("obj_inventoryslot", place))
            game.press(Key::enter, screen_change);
        if (state.inventory[place] == 0) game.stay.events.push_back("eats " + meal->item.name);
        leave_screens(game);
    }
}

void take_up(Session& game, Weapon weapon) {
    if (state.beramode == 1 || weapons[weapon].owned != 1) return;
    for (int taps = 0; taps < weapon_count && weapon_in_hand() != weapon; ++taps)
        game.press(Key::c);
}

// Her favourites take turns, room by room.
Weapon weapon_for(RoomNumber room) {
    if (room == rm_expansionboss1 || room == rm_expansionboss2) return bow;
    if (is_arena(room)) return weapons[assaultrifle].owned == 1 ? assaultrifle : pistol;
    std::vector<Weapon> owned;
    for (const Weapon it : favourites)
        if (weapons[it].owned == 1) owned.push_back(it);
    return owned[static_cast<std::size_t>(room) % owned.size()];
}
