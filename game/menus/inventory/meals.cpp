#include "game/menus/inventory/meals.h"

#include "game/state/state.h"
#include "sprites/hud.h"

static bool is_hurt() { return state.health < state.maxhp; }
static void heal(int hearts) { state.health = std::min(state.maxhp, state.health + hearts); }

const Meal* meal_of(double code) {
    static const Meal meals[] = {
        {chicken_leg,
         {&spr_chickenleg,
          "Chicken Leg",
          {"Once eaten, it refills your hearts", "when a foe takes the last one."}},
         [] { return state.chickenlegactive != 1; },
         [] { state.chickenlegactive = 1; }},
        {roast_beef,
         {&spr_beef, "Roast Beef", {"Gives back 12 hearts,", "one every 5 seconds."}},
         [] { return state.beefregen != 1; },
         [] { state.beefregen = 1; }},
        {orange_slices,
         {&spr_orangeslice, "Orange Slices", {"Give back 3 hearts at once.", ""}},
         is_hurt,
         [] { heal(3); }},
        {ham_sandwich,
         {&spr_hamsandwich, "Ham Sandwich", {"You hit much harder", "for one minute."}},
         [] { return state.hamdamage != 1; },
         [] {
             state.hamdamage = 1;
             state.damagemultiplier += ham_buff;
         }},
        {glass_of_milk,
         {&spr_glassofmilk, "Glass of Milk", {"Gives back 8 hearts at once.", ""}},
         is_hurt,
         [] { heal(8); }},
    };
    for (const Meal& it : meals)
        if (code == +it.code) return &it;
    return nullptr;
}

void update_ham_buff() {
    if (state.hamdamage == 1) --state.hamcount;
    if (state.hamcount > 0) return;
    state.hamdamage = 0;
    state.damagemultiplier -= ham_buff;
    state.hamcount = ham_buff_frames;
}
