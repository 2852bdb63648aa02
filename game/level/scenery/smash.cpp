#include "game/level/scenery/smash.h"

#include "game/level/effects/effects.h"
#include "game/level/pickups/drops.h"
#include "game/level/rooms/rooms.h"
#include "game/level/scenery/decorations.h"
#include "game/level/scenery/solids.h"
#include "sprites/set1.h"
#include "sprites/set12.h"
#include "sprites/set2.h"
#include "sprites/set3.h"
#include "sprites/set4.h"
#include "sprites/set5.h"
#include "sprites/set6.h"
#include "sprites/set7.h"
#include "sprites/set8.h"

#include <span>

namespace {

enum Prize { nothing, coin, orb, heart, gem };
constexpr int choices = 5;

struct Breakable {
    const Sprite* picture;
    std::array<Prize, choices> prizes;  // by the attack's choice

    Prize prize(int choice) const { return prizes[static_cast<std::size_t>(choice)]; }
};
constexpr Breakable by_sword[] = {
    {&spr_deco1two, {coin, orb, heart, gem}},   {&spr_deco1three, {coin, orb, heart, gem}},
    {&spr_deco2one, {gem, orb, orb, orb}},      {&spr_deco2two, {gem, orb, orb, orb}},
    {&spr_deco2three, {orb, heart, gem, coin}}, {&spr_deco3three, {gem, orb, orb, gem}},
    {&spr_deco4one, {coin, orb, orb, orb}},     {&spr_deco4two, {coin, coin, heart, gem}},
    {&spr_deco5one, {orb, gem, orb, coin}},     {&spr_deco6three, {orb, gem, coin, heart, heart}},
    {&spr_deco7two, {nothing, orb, gem, coin}}, {&spr_deco8one, {orb, heart, coin, heart}},
    {&spr_deco8two, {orb, gem, coin, gem}},     {&spr_deco12one, {orb, gem, coin, gem}},
    {&spr_deco12two, {orb, gem, coin, gem}},
};
constexpr Breakable by_claws[] = {
    {&spr_deco1two, {coin, orb, heart, gem}},     {&spr_deco1three, {coin, orb, heart, gem}},
    {&spr_deco2one, {gem, heart, orb, orb}},      {&spr_deco2two, {gem, heart, orb, orb}},
    {&spr_deco2three, {heart, orb, gem, coin}},   {&spr_deco3three, {gem, heart, orb, gem}},
    {&spr_deco4one, {coin, orb, orb, heart}},     {&spr_deco4two, {coin, coin, heart, gem}},
    {&spr_deco5one, {heart, gem, orb, coin}},     {&spr_deco6three, {gem, gem, gem, gem, gem}},
    {&spr_deco7two, {nothing, heart, gem, coin}}, {&spr_deco8one, {orb, gem, coin, heart}},
    {&spr_deco8two, {orb, gem, coin, gem}},
};
constexpr Breakable by_claws_in_berazone11[] = {
    {&spr_deco8four, {orb, gem, coin, gem}},
    {&spr_deco8three, {orb, gem, coin, gem}},
};

// Where a prize appears, from the decoration's x, and how fast it hops up.
struct Toss {
    double in_the_open, wall_right, wall_left;
    double hop;
};
constexpr Toss clawed{0, -10, 10, 5}, slashed{16, 6, 26, 4}, slashed_gem{16, -6, 36, 4};
constexpr double first_set_nearer = 16;  // px, of the first set's prizes to a wall on the left

constexpr double middle = 16;
constexpr double piece = 15;
constexpr Point pieces[] = {{0, -10}, {2, -10}, {-2, -10}, {0, -8}, {0, -12}, {0, -12}};
constexpr Point tank_bursts_at{10, 20}, tank_piece{15, 30};

Drop& create(Prize prize, const Instance& from, Point at) {
    switch (prize) {
    case coin: return from.create<obj_silvercoin>(at.x, at.y);
    case orb: return from.create<obj_XPorb>(at.x, at.y);
    case heart: return from.create<obj_health>(at.x, at.y);
    default: return from.create<obj_gem>(at.x, at.y);
    }
}

const Breakable* row_of(const Decoration& it, std::span<const Breakable> table) {
    const auto row = std::ranges::find(table, it.sprite, &Breakable::picture);
    return row == table.end() ? nullptr : &*row;
}

void drop(Prize prize, const Decoration& from, const Toss& toss) {
    const bool wall_left = from.touching<Solid>(-cell_size, 0),
               wall_right = from.touching<Solid>(cell_size, 0);
    if (prize == nothing || (wall_left && wall_right)) return;
    const double dx = wall_right ? toss.wall_right : wall_left ? toss.wall_left : toss.in_the_open;
    create(prize, from, {from.x + dx, from.y}).vspeed = -toss.hop;
}

// Breaks a thing into pieces that show this part of its picture.
void shatter(Instance& thing, Point around, Point corner) {
    for (const Point at : pieces) {
        auto& flying =
            thing.create<obj_decoparts>(thing.x + around.x + at.x, thing.y + around.y + at.y);
        flying.source = thing.sprite;
        flying.part = {corner.x, corner.y, corner.x + piece, corner.y + piece};
    }
    thing.remove();
}

// A corner has an outline and looks like a shard; from the middle it would be a square tile.
void shatter(Decoration& it) { shatter(it, {middle - piece / 2, middle}, {1, 1}); }

}  // namespace

int choose_prize(Random& random) { return random.integer(0, choices - 1); }

void smash_decoration(const Instance& attack, int choice) {
    auto* met = attack.touching<Decoration>();
    const Breakable* row = met ? row_of(*met, by_sword) : nullptr;
    if (!row) return;
    const Prize prize = row->prize(choice);
    Toss toss = prize == gem ? slashed_gem : slashed;
    if (met->sprite == &spr_deco1two || met->sprite == &spr_deco1three)
        toss.wall_left -= first_set_nearer;
    drop(prize, *met, toss);
    shatter(*met);
}

void claw_decorations(const Instance& swipe, int choice) {
    std::vector<Decoration*> met;
    swipe.each_touching<Decoration>([&](Decoration& it) { met.push_back(&it); });
    for (Decoration* it : met) {
        const Breakable* row = row_of(*it, by_claws);
        if (!row && here(*swipe.world) == rm_berazone11) row = row_of(*it, by_claws_in_berazone11);
        if (!row) continue;
        if (it->sprite == &spr_deco6three)  // its gem just lies there, walls or not
            create(gem, *it, {it->x + middle, it->y});
        else
            drop(row->prize(choice), *it, clawed);
        shatter(*it);
    }
}

bool break_tanks(const Instance& arrow) {
    bool any = false;
    for (Instance* tank : std::initializer_list<Instance*>{
             arrow.touching<obj_deco4>(), arrow.touching<obj_mallatohnzonedeco>()}) {
        if (!tank || tank->sprite != &spr_deco7four) continue;
        shatter(*tank, tank_bursts_at, tank_piece);
        arrow.create<obj_bigpuff>(arrow.x, arrow.y);
        any = true;
    }
    return any;
}
