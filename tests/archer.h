#pragma once
// Plays the expansion's two arenas with the keys, from waypoint to waypoint.
#include "game/enemies/tanks/obj_septictank.h"
#include "tools/player/fighting/fighter.h"

struct Waypoint {
    double column, row;  // the row of its floor
    int shoots = 0;      // to this side, until the nearest tank there is broken

    Box box() const { return {column * 32 - 1, row * 32 - 2, column * 32 + 1, row * 32}; }
};

// clang-format off
inline const std::vector<Waypoint> round_the_power_house{
    {9, 27, right}, {6, 24}, {8.5, 21, right}, {4, 21}, {5, 18}, {8, 14}, {10, 14, right}, {13, 10},
    {15.5, 7}, {22.5, 9}, {24.5, 7}, {30, 10}, {33, 14}, {30, 14, left}, {35, 17}, {33.5, 21}, {31, 21, left}, {35, 24},
    {31, 27, left}};
inline const std::vector<Waypoint> round_the_machine{
    {6, 26, right}, {8, 26}, {13, 24}, {17, 21}, {14, 18, left}, {19, 16}, {23.5, 14, right},
    {23.5, 14, right}, {36, 16}, {42, 14, right}, {38.5, 21}, {41, 28}, {39, 27, right}};
// clang-format on

// She never parries. Each waypoint must be a walk, a drop or a double jump away from the last.
struct Archer {
    std::vector<Waypoint> waypoints;
    std::size_t next = 0;
    Ref<obj_septictank> target{};
    bool aiming = false;

    bool done() const { return next == waypoints.size(); }

    Buttons operator()(const obj_player& hero) {
        if (done()) return {};
        const Waypoint& waypoint = waypoints[next];
        const double ahead = waypoint.column * 32 - hero.x,
                     up = hero.box().bottom - waypoint.row * 32;
        if (!aiming && (std::abs(ahead) > 4 || up != 0 || !hero.grounded))
            return go(hero, ahead, up);
        if (!aiming) target = tank_beside(hero, waypoint.shoots);
        aiming = target || !hero.grounded;
        if (!aiming) ++next;
        return target ? shoot(hero, waypoint.shoots) : Buttons{};
    }

private:
    static bool may_jump(const obj_player& hero) {
        return hero.vsp >= 0 && (hero.grounded || hero.coyote_timer == 0) &&
               !hero.world->input.held(Key::space);
    }

    static Buttons go(const obj_player& hero, double ahead, double up) {
        const int side = std::abs(ahead) <= 2 ? 0 : ahead < 0 ? left : right;
        const bool blocked = hero.touching<Enemy>(24 * side, 0) ||
                             (hero.grounded && hero.touching<HeroBlocker>(4 * side, 0));
        const bool climbs = up > 0 && (!hero.grounded || std::abs(ahead) < 130);
        return {.side = side, .jump = (blocked || climbs) && may_jump(hero)};
    }

    Buttons shoot(const obj_player& hero, int side) const {
        const double below = hero.y + 20 - target->box().bottom;
        return {.side = hero.facing == side ? 0 : side,
                .jump = below > 0 && may_jump(hero),
                .shoot = below <= 0 && hero.facing == side && hero.world->now % 9 == 0};
    }

    static Ref<obj_septictank> tank_beside(const obj_player& hero, int side) {
        Ref<obj_septictank> found;
        hero.each<obj_septictank>([&](obj_septictank& it) {
            const double ahead = (it.x - hero.x) * side;
            if (ahead > 0 && ahead < 320 && std::abs(it.y - hero.y) < 128 &&
                (!found || ahead < (found->x - hero.x) * side))
                found = it;
        });
        return found;
    }
};
