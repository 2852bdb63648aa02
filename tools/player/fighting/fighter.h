#pragma once
#include "game/enemies/enemy.h"
#include "game/enemies/shots/enemy_shot.h"
#include "game/level/rooms/rooms.h"
#include "game/level/scenery/solids.h"
#include "tools/player/buttons.h"

#include <functional>

// What she presses, given what she sees.
using Tactic = std::function<Buttons(const obj_player&)>;

// For a player who knows the trick to this arena's boss.
Tactic tactic_for(RoomNumber arena, bool is_person = false);

// Plays by simple rules: gets level with the nearest enemy and fires, jumps over it if it comes too
// near, and strikes at shots.
struct Fighter {
    double range = 170;     // px: from further away she walks closer
    double too_close = 56;  // she jumps over an enemy that is nearer
    int fire_interval = 9;  // frames from one shot to the next
    bool with_sword = false;
    bool cuts_it_fine = true;          // she only jumps over an enemy that is running at her
    int jump_side = 0, drop_side = 0;  // over an enemy, or off a ledge

    Buttons operator()(const obj_player& hero) {
        constexpr double barrel = 20, blade = 24;  // below her origin, and in front of her box
        constexpr double highest_wall = 80;        // that she jumps over
        const Enemy* enemy = hero.nearest<Enemy>();
        if (!enemy) return {};
        const Box body = enemy->box();
        const int side = enemy->x < hero.x ? left : right;
        const double gap = hero.box().gap(body), line = hero.y + barrel;
        const bool level = body.top < line && line < body.bottom, above = body.bottom <= line;
        const bool is_automatic = state.assaultrifle == 1 || state.flamethrower == 1;
        const bool fires = is_automatic || hero.world->now % fire_interval == 0;

        Buttons buttons;
        const bool comes = !cuts_it_fine || enemy->hspeed * side < 0;
        if (hero.grounded) jump_side = level && gap < too_close && comes ? side : 0;
        if (jump_side) {
            buttons.side = (enemy->x - hero.x) * jump_side > 0 && level ? 0 : jump_side;
            buttons.jump = hero.grounded || (!hero.touching<Solid>(0, 16) &&  // not onto its back
                                             hero.box(4 * jump_side, 16).overlaps(body));
        } else if (!level && !above && (hero.grounded || (drop_side && hero.vsp < 0))) {
            // Off this ledge and over a wall at its end, but not onto the enemy.
            const bool below = body.left - hero.x < too_close && hero.x - body.right < too_close;
            if (below && !drop_side) return buttons;
            if (!drop_side) drop_side = side;
            const bool blocked = hero.grounded && hero.touching<HeroBlocker>(4 * drop_side, 0);
            buttons.jump = blocked && !hero.touching<HeroBlocker>(4 * drop_side, -highest_wall);
            if (blocked && !buttons.jump) drop_side = -drop_side;
            buttons.side = drop_side;
        } else {
            drop_side = 0;
            const bool far = std::max(body.left - hero.x, hero.x - body.right) > range;
            if (far || hero.facing != side) buttons.side = side;
            buttons.jump = (above && !far) || (far && hero.touching<HeroBlocker>(4 * side, 0));
        }
        buttons.jump = buttons.jump && hero.vsp >= 0 && !hero.world->input.held(Key::space);
        buttons.shoot = !with_sword && level && hero.facing == side && fires;
        buttons.sword = hero.world->now % 2 == 0 &&
                        (hero.held || hero.gap<EnemyShot>() < blade || (with_sword && gap < blade));
        return buttons;
    }
};
