#include "game/level/scenery/smash.h"

#include "game/level/effects/effects.h"
#include "game/level/pickups/drops.h"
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

namespace {

enum Prize { nothing, coin, orb, heart, gem };

struct Breakable {
    const Sprite* picture;
    std::array<Prize, 5> prizes;  // by the attack's choice
};
constexpr Breakable breakables[] = {
    {&spr_deco1two, {coin, orb, heart, gem}},   {&spr_deco1three, {coin, orb, heart, gem}},
    {&spr_deco2one, {gem, orb, orb, orb}},      {&spr_deco2two, {gem, orb, orb, orb}},
    {&spr_deco2three, {orb, heart, gem, coin}}, {&spr_deco3three, {gem, orb, orb, gem}},
    {&spr_deco4one, {coin, orb, orb, orb}},     {&spr_deco4two, {coin, coin, heart, gem}},
    {&spr_deco5one, {orb, gem, orb, coin}},     {&spr_deco6three, {orb, gem, coin, heart, heart}},
    {&spr_deco7two, {nothing, orb, gem, coin}}, {&spr_deco8one, {orb, heart, coin, heart}},
    {&spr_deco8two, {orb, gem, coin, gem}},     {&spr_deco12one, {orb, gem, coin, gem}},
    {&spr_deco12two, {orb, gem, coin, gem}},
};

constexpr double middle = 16, off_a_wall = 10;
constexpr double hop = 4;
constexpr double piece = 15;
constexpr Point pieces[] = {{0, -10}, {2, -10}, {-2, -10}, {0, -8}, {0, -12}, {0, -12}};

Drop& create(Prize prize, const Instance& from, Point at) {
    switch (prize) {
    case coin: return from.create<obj_silvercoin>(at.x, at.y);
    case orb: return from.create<obj_XPorb>(at.x, at.y);
    case heart: return from.create<obj_health>(at.x, at.y);
    default: return from.create<obj_gem>(at.x, at.y);
    }
}

void drop(Prize prize, const Decoration& from) {
    const bool wall_left = from.touching<Solid>(-32, 0), wall_right = from.touching<Solid>(32, 0);
    if (prize == nothing || (wall_left && wall_right)) return;
    const double aside = wall_right ? -off_a_wall : wall_left ? off_a_wall : 0;
    create(prize, from, {from.x + middle + aside, from.y}).vspeed = -hop;
}

}  // namespace

void smash_decoration(const Instance& attack, int choice) {
    auto* met = attack.touching<Decoration>();
    if (!met) return;
    const auto* broken = std::ranges::find(breakables, met->sprite, &Breakable::picture);
    if (broken == std::end(breakables)) return;
    drop(broken->prizes[static_cast<std::size_t>(choice)], *met);

    const Point centre{met->sprite->size.x / 2, met->sprite->size.y / 2};
    for (const Point at : pieces) {
        auto& flying = met->create<obj_decoparts>(met->x + middle + at.x, met->y + middle + at.y);
        flying.of = met->sprite;
        flying.part = {centre.x - piece / 2, centre.y - piece / 2, centre.x + piece / 2,
                       centre.y + piece / 2};
    }
    met->remove();
}
