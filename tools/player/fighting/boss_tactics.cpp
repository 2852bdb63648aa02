#include "game/enemies/bosses/boss.h"
#include "game/enemies/bosses/obj_boss7claw.h"
#include "game/enemies/bosses/shots/obj_finalbosslaser.h"
#include "game/enemies/bosses/shots/obj_finalbossprojectile.h"
#include "game/enemies/creatures/small_blob.h"
#include "game/enemies/creatures/spider.h"
#include "sprites/bosses.h"
#include "tools/player/fighting/fighter.h"

namespace {

// She walks to a place, faces one way and keeps firing, and strikes at anything that comes near.
Buttons hold_position(const obj_player& hero, double x, int side, bool hops, double parry_reach) {
    Buttons buttons{.shoot = true};
    if (std::abs(x - hero.x) > (hero.facing == side ? 8 : 4))  // turning round takes a step
        buttons.side = x < hero.x ? left : right;
    else if (hero.facing != side)
        buttons.side = side;
    buttons.jump = hero.grounded && !hero.world->input.held(Key::space) &&
                   (hops || hero.touching<HeroBlocker>(4 * buttons.side, 0));
    buttons.sword = hero.world->now % 2 == 0 &&
                    (hero.held || hero.gap<EnemyShot>() < parry_reach || hero.gap<Spider>() < 36);
    return buttons;
}

// She gets over the wall, then fires from afar, or from a plank when he is near: he cannot follow.
Buttons fight_old_wolf(const obj_player& hero) {
    constexpr double planks[] = {464, 576}, out_of_reach = 290, pit = 208, near = 150,
                     too_near = 100, leaps_at = 56;
    const Boss& wolf = *hero.first<Boss>();
    const int side = wolf.x < hero.x ? left : right;
    const bool stands = wolf.hspeed == 0 &&  // and will, until she comes down
                        (wolf.sprite == &spr_mallatohn || wolf.sprite == &spr_wolfhurtidle);
    const bool waits = hero.grounded && !stands && std::abs(wolf.x - hero.x) <= near;
    if (hero.y <= out_of_reach && hero.x < pit)
        return {.side = waits ? 0 : right,
                .jump = hero.grounded && hero.touching<HeroBlocker>(4, 0)};
    const bool steps_off = !hero.grounded && hero.djump && hero.vsp >= 0;
    if (steps_off) return {.shoot = true};
    if (hero.y <= out_of_reach && hero.grounded) return {.side = waits ? 0 : -side, .shoot = true};
    const double gap = hero.gap<Boss>();
    if (hero.grounded && gap > too_near)
        return {.side = hero.facing == side ? 0 : side, .shoot = true};
    const bool left_one = std::abs(planks[0] - hero.x) < std::abs(planks[1] - hero.x);
    const double way = planks[left_one ? 0 : 1] - hero.x;
    const bool over_him = way * side > 0;
    return {.side = std::abs(way) < 8 ? 0
                    : way < 0         ? left
                                      : right,
            .jump = hero.grounded ? (over_him ? gap < leaps_at : std::abs(way) < 90)
                                  : hero.vsp > -4 && hero.djump,
            .shoot = true};
}

// His first spit misses her in the larder, which she leaves as he melts. On the floor she clears
// her half, and hops beside his slab to get her gun above it. From a plank she would fire over him.
Buttons fight_blob(const obj_player& hero) {
    constexpr double slab = 480, beside_slab = 80, larder = 320, before_board = 240, plank = 352,
                     first_plank_ends = 170;
    const Boss& blob = *hero.first<Boss>();
    const bool in_larder = hero.x < larder && hero.y > slab - 32;
    if (in_larder && blob.x < slab) return hold_position(hero, before_board, right, false, 60);
    const int half = hero.x < slab ? left : right;
    if (hero.grounded && hero.y <= plank) return {.side = hero.x < first_plank_ends ? right : half};
    const Enemy* target = &blob;
    hero.each<SmallBlob>([&](const Enemy& it) {
        if ((it.x - slab) * half > 0 && it.box().bottom <= slab) target = &it;
    });
    return hold_position(hero, slab + half * beside_slab, target->x < hero.x ? left : right,
                         in_larder || target->box().bottom < hero.y + 20, 60);
}

// She fires from a plank while he crawls, from the web's end while he attacks, and at his brood
// from further away than it leaps.
Buttons fight_spider(const obj_player& hero) {
    const Boss& boss = *hero.first<Boss>();
    const Enemy* brood = hero.nearest<Spider>();
    const int side = (brood ? brood->x : boss.x) < hero.x ? left : right;
    if (brood) {
        const bool follows = std::abs(brood->x - hero.x) > 240 || hero.y > 420;
        return hold_position(hero,
                             hero.y < 400 ? 190
                             : follows    ? brood->x
                                          : hero.x,
                             side, false, 60);
    }
    constexpr double plank = 328, beside_it = 300, on_top = 320, web_end = 248, roof = 256;
    const bool attacks = boss.sprite == &spr_boss3burrow || boss.sprite == &spr_boss3idle ||
                         boss.animation_speed == 0;
    if (attacks || boss.y < roof) return hold_position(hero, web_end, side, false, 60);
    const bool up = hero.y <= on_top;
    Buttons buttons = hold_position(hero, up ? plank : beside_it, side, false, 60);
    buttons.jump = !up && hero.vsp >= 0 && hero.world->now % 2 == 0;
    return buttons;
}

// On the cairn she sends his fire back. She sits out his sweeps under the eave, and runs from his
// dive.
Buttons fight_eagle(const obj_player& hero) {
    const Boss& eagle = *hero.first<Boss>();
    const double cairn = here(*hero.world) == rm_boss4 ? 236 : 204;
    constexpr double eave = 144, aloft = 380, sweeps_above = 400;  // the last: hit points
    double post = cairn;
    if (eagle.sprite == &spr_eaglefly && eagle.y < aloft && eagle.hp > sweeps_above) post = eave;
    if (eagle.sprite == &spr_eagledive) post = eagle.x > 200 ? 140 : 340;
    return hold_position(hero, post, right, false, 30);
}

int side_of(double x, const obj_player& hero) { return x < hero.x ? left : right; }

// Sits out the stingers behind the stump, lures the dive onto the open floor, steps aside and
// fires.
struct QueenFighter {
    Fighter fighter{};

    Buttons operator()(const obj_player& hero) {
        constexpr double cover = 464, lure = 380, aside = 290;
        const Boss& queen = *hero.first<Boss>();
        Buttons buttons = fighter(hero);
        if (queen.sprite == &spr_queenbeehurt) return buttons;
        const bool climbs = queen.sprite == &spr_queenbeefly && queen.hspeed < 0 && queen.x < 660;
        const double goal = queen.sprite == &spr_queenbeesting ? aside
                            : climbs || queen.x < 520          ? std::min(lure, queen.x - 70)
                                                               : cover;
        return {.side = std::abs(goal - hero.x) > 4 ? side_of(goal, hero) : hero.facing == left,
                .sword = buttons.sword};
    }
};

// Fires and sends the missiles back. Before it has her in a corner she rolls through its legs.
struct ColossusFighter {
    Fighter fighter{};

    Buttons operator()(const obj_player& hero) {
        const Boss& colossus = *hero.first<Boss>();
        const int side = side_of(colossus.x, hero);
        const double gap = hero.gap<Boss>();
        const bool cornered = side == right ? colossus.x < 330 : colossus.x > 660;
        Buttons buttons = fighter(hero);
        buttons.jump = false;
        const bool calm = hero.gap<EnemyShot>() > 70;
        buttons.side = gap < 90 && calm ? -side : hero.facing == side ? 0 : side;
        if (cornered && (calm || gap < 10) && colossus.sprite == &spr_boss4missile) {
            buttons.side = side;
            buttons.roll = gap < 10;
        }
        return buttons;
    }
};

// Breaks the claw; faces the ship in the middle of the dock, strikes at its bow as it comes, and
// then from its deck.
Buttons fight_hovership(const obj_player& hero) {
    const bool even = hero.world->now % 2 == 0;
    if (const auto* claw = hero.first<obj_boss7claw>()) {
        const int side = side_of(claw->x, hero);
        return {.side = side == hero.facing ? 0 : side,
                .shoot = hero.world->now % 9 == 0,
                .sword = even && hero.gap<obj_boss7claw>() < 30};
    }
    const Boss& ship = *hero.first<Boss>();
    const bool near = std::abs(ship.x + 12 * ship.hspeed - hero.x) < 90;
    const bool below = hero.box().bottom > ship.y;
    const Box met_by_blade = ship.box().moved(3 * ship.hspeed, 0);  // a swing takes a moment
    Buttons buttons =
        hold_position(hero, ship.stunned ? ship.x : 680, side_of(ship.x, hero), false, 0);
    buttons.jump = buttons.jump || (near && below && hero.vsp >= 0 && even);
    buttons.sword = even && hero.box().gap(met_by_blade) < 24;
    return buttons;
}

// From the right lectern she fires level with him, strikes at what flies at her, and hops over the
// bolt that comes level. She keeps him in sight, and gets down when he comes in person.
Buttons fight_final_boss(const obj_player& hero) {
    constexpr double lectern = 585, its_edge = 540, beside_pulpit[] = {508, 695};
    constexpr double on_pulpit = 320, gallery = 384, flies_left = 370, comes_near = 450, far = 400;
    const Boss& boss = *hero.first<Boss>();
    const double bolt = hero.gap<obj_finalbosslaser>();
    double seeker = far;
    hero.each<obj_finalbossprojectile>([&](const EnemyShot& it) {
        if (!it.is_parried) seeker = std::min(seeker, hero.box().gap(it.box()));
    });
    const bool up = hero.y <= on_pulpit, flees = boss.hspeed > 0 || boss.x > comes_near;
    const double post = !up || flees          ? beside_pulpit[flees || hero.x > lectern]
                        : boss.x < flies_left ? its_edge
                                              : lectern;
    const bool there = std::abs(post - hero.x) <= 8;

    Buttons buttons{.shoot = true};
    if (hero.facing != side_of(boss.x, hero)) buttons.side = -hero.facing;
    if (!there) buttons.side = side_of(post, hero);
    const bool at_an_edge = hero.grounded && !hero.touching<Solid>(24 * buttons.side, 1),
               at_a_wall = hero.touching<Solid>(4 * buttons.side, 0),
               climbs = up ? at_a_wall : there || hero.y > gallery || at_an_edge,
               hops = up && hero.grounded && bolt > 20 && bolt < 150;
    buttons.jump = ((climbs && !flees) || hops) && hero.vsp >= 0 && hero.world->now % 3 == 0;
    buttons.sword =
        (seeker < 36 || bolt < 34 || hero.gap<Enemy>() < 24) && !hero.world->input.held(Key::x);
    return buttons;
}

}  // namespace

Tactic tactic_for(RoomNumber arena, bool is_person) {
    switch (regular_twin(arena)) {
    case rm_boss1: return is_person ? Tactic{fight_old_wolf} : Fighter{};
    case rm_boss2: return fight_blob;
    case rm_boss3: return fight_spider;
    case rm_boss4: return fight_eagle;
    case rm_boss5: return QueenFighter{};
    case rm_boss6: return ColossusFighter{};
    case rm_boss7: return fight_hovership;
    case rm_finalboss: return fight_final_boss;
    default: return Fighter{};
    }
}
