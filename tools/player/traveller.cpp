#include "tools/player/traveller.h"

#include "game/enemies/bosses/boss.h"
#include "game/level/rooms/obj_warpanywhere.h"
#include "game/level/scenery/decorations.h"
#include "game/menus/shop/obj_dadozastoremenu.h"
#include "game/player/bear.h"
#include "game/player/obj_youhavedied1.h"
#include "game/story/ending.h"
#include "tools/player/errands.h"
#include "tools/player/landing.h"

constexpr int reads_for = 20;            // frames, between taps on a scene or a card
constexpr int longest_hesitation = 150;  // frames before a jump
constexpr double clear_of_doors = 72;    // px: nearer, a hit would throw her through
constexpr double beyond = 64;            // px behind whom she leaps over
constexpr double within_swing = 12;      // px between the boxes

void Traveller::play_on() {
    if (visit_.stay != game_.stays) arrive();
    const World& world = game_.world;
    const obj_player* hero = game_.hero();
    if (world.first<obj_dadozastoremenu>()) {
        shop(game_);
        visit_.tries[visit_.goal] = std::numeric_limits<int>::max();  // done
        return drop_way();
    }
    if (!hero || !hero->has_controls() || world.first<obj_beratransition>()) {
        if (world.first<obj_youhavedied1>() && game_.stay.defeats > 0 && visit_.prepared)
            ++defeats_[here(world)], visit_.prepared = false;
        drop_way();
        if (world.now % reads_for == 0) return game_.press(Key::enter, 0);
        return game_.wait(1);
    }
    if (!visit_.prepared && hero->grounded && state.roomstart != 1) return prepare();
    game_.play(decide(*hero));
}

void Traveller::arrive() {
    const RoomNumber room = here(game_.world);
    visit_ = {.stay = game_.stays, .boss_tactic = tactic_for(room)};
    if (room == rm_expansionboss1) visit_.archer.stands = round_the_power_house;
    if (room == rm_expansionboss2) visit_.archer.stands = round_the_machine;
}

void Traveller::prepare() {
    visit_.prepared = true;
    drop_way();
    take_up(game_, weapon_for(here(game_.world)));
    eat_what_helps(game_, is_boss_room(here(game_.world)));
}

Hands Traveller::decide(const obj_player& hero) {
    if (regular_twin(here(game_.world)) == rm_finalboss3)
        return {.side = right, .sword = hero.gap<Enemy>() < within_swing};
    if (hero.first<Boss>()) {
        ++game_.stay.boss_frames;
        return visit_.boss_tactic(hero);
    }
    if (const std::optional<Hands> hands = shoot_tanks(hero)) return *hands;
    if (visit_.skirmish.hops_higher(hero)) {
        drop_way();
        return {.jump = true};
    }
    if (is_off_her_way(hero)) drop_way();
    const Body body(hero);
    if (hero.grounded && body.pushed == 0) return on_the_ground(hero);
    if (hero.grounded && hero.touching<HeroBlocker>(lattice * body.to, 0) &&
        hero.gap<Enemy>() < within_swing) {  // he pins her to the wall
        drop_way();
        visit_.aim = {hero.x - body.to * beyond, hero.y};
        return {.jump = true, .sword = true};
    }
    if (visit_.way.empty() && !hero.grounded) find_a_landing(hero);
    return follow_way(hero);
}

// Once her way has brought her to the archer's next stand. Tanks that are left get another round.
std::optional<Hands> Traveller::shoot_tanks(const obj_player& hero) {
    Archer& archer = visit_.archer;
    if (archer.stands.empty() || !hero.first<obj_septictank>()) return std::nullopt;
    if (archer.done()) archer.next = 0;
    if (Body(hero).pushed > 0) archer.aiming = false;
    if (!archer.aiming && !(hero.grounded && hero.box().overlaps(archer.stands[archer.next].box())))
        return std::nullopt;
    drop_way();
    return archer(hero);
}

Hands Traveller::on_the_ground(const obj_player& hero) {
    visit_.aim.reset();
    if (!hero.touching<obj_movingplat>(0, 1) && hero.gap<obj_warpanywhere>() > clear_of_doors) {
        if (const Enemy* enemy = visit_.skirmish.opponent(hero)) {
            if (!visit_.way.empty()) --visit_.tries[visit_.goal];  // that was no failure
            drop_way();
            Hands hands = visit_.skirmish.fight(hero, *enemy, paths_.terrain());
            hands.jump = hands.jump || visit_.skirmish.must_hop(hero);
            const bool leaps_over = hands.jump && enemy->is(Foe::shieldbandit);
            visit_.aim = {leaps_over ? enemy->x + beyond * hands.side : hero.x, hero.y};
            return hands;
        }
    }
    if (visit_.way.empty() && game_.world.now >= visit_.rests_until) choose_way(hero);
    if (would_jump_into_somebody(hero) && ++visit_.hesitated < longest_hesitation)
        return visit_.skirmish.in_passing(hero);
    if (!visit_.way.empty() && !visit_.way.front().stands) visit_.hesitated = 0;
    return follow_way(hero);
}

void Traveller::find_a_landing(const obj_player& hero) {
    const Terrain& terrain = paths_.terrain();
    const Body body(hero);
    const std::optional<Tape> way = way_to_land(terrain, body, abilities_now().jumps,
                                                visit_.aim.value_or(Point{hero.x, hero.y}));
    if (!way) return;
    visit_.way.assign(way->begin(), way->end());
    if (Body idle = body; body.pushed > 0 && !idle.lands(terrain))
        game_.note("nearly thrown to her defeat");
}

// Who stands on a raft is carried, and her way does not say where to.
bool Traveller::is_off_her_way(const obj_player& hero) const {
    const std::optional<Move>& last = visit_.last_move;
    if (!last) return false;
    if (last->stands && hero.grounded && hero.touching<obj_movingplat>(0, 1))
        return Body(hero).pushed > 0;
    return std::abs(last->to.x - hero.x) >= lattice || std::abs(last->to.y - hero.y) >= 1;
}

// Rafts do not wait for her.
bool Traveller::would_jump_into_somebody(const obj_player& hero) const {
    if (visit_.way.empty() || visit_.way.front().stands || hero.first<obj_movingplat>())
        return false;
    constexpr double margin = 6;
    bool meets = false;
    hero.each<Enemy>([&](const Enemy& it) {
        int frames = 0;
        for (const Move& move : visit_.way) {
            const Box body = hero.box(move.to.x - hero.x, move.to.y - hero.y);
            meets = meets || body.gap(it.box(it.hspeed * ++frames, 0)) < margin;
            if (move.stands) break;
        }
    });
    return meets;
}

void Traveller::drop_way() {
    const auto landing = std::ranges::find_if(visit_.way, &Move::stands);
    if (landing != visit_.way.end()) visit_.aim = landing->to;
    visit_.way.clear();
    visit_.last_move.reset();
}

Hands Traveller::follow_way(const obj_player& hero) {
    Hands hands = visit_.skirmish.in_passing(hero);
    hands.sword = hands.sword || strikes_at_things(hero);
    visit_.last_move.reset();
    if (visit_.way.empty()) return hands;
    visit_.last_move = visit_.way.front();
    visit_.way.pop_front();
    hands.side = visit_.last_move->side;
    hands.jump = visit_.last_move->jump;
    return hands;
}

// At the chest that she has come for, and once at each pot by the road.
bool Traveller::strikes_at_things(const obj_player& hero) {
    const Instance* goal = game_.world.find(visit_.goal);
    if (goal && game_.world.kind_name(*goal) == "obj_treasurechest" &&
        hero.box().gap(goal->box()) < within_swing)
        return true;
    const Instance* pot = hero.touching<Decoration>(within_swing * hero.facing, 0);
    return pot && !hero.alarm_left(obj_player::sword_ready) && visit_.struck.insert(pot->id).second;
}
