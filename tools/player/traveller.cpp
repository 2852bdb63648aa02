#include "tools/player/traveller.h"

#include "game/enemies/bosses/boss.h"
#include "game/level/rooms/obj_warpanywhere.h"
#include "game/level/scenery/decorations.h"
#include "game/menus/shop/obj_dadozastoremenu.h"
#include "game/player/bear.h"
#include "game/story/talks.h"
#include "tools/checker/roads.h"
#include "tools/player/errands.h"
#include "tools/player/evasion.h"
#include "tools/player/gates.h"

constexpr int reads_for = 20;          // frames, between taps on a scene or a card
constexpr double clear_of_doors = 72;  // px: nearer, a hit would throw her through
constexpr double within_swing = 12;    // px between the boxes
constexpr int warning = 12;            // frames before a hit in which she does something about it
constexpr int longest_hindrance = 5 * second, boldness_lasts = 2 * second;
constexpr int loses_patience_after = 4 * minute, moods_last = 15 * second;

void Traveller::play_on() {
    if (visit_.stay != game_.stays) arrive();
    const World& world = game_.world;
    const obj_player* hero = game_.hero();
    if (world.first<obj_dadozastoremenu>()) {
        shop(game_);
        if (state.levelcamefrom >= 0)
            log_.rooms[static_cast<RoomNumber>(state.levelcamefrom)].shopped = true;
        visit_.has_shopped = true;
        return visit_.route.drop();
    }
    if (!hero || !hero->has_controls() || world.first<obj_beratransition>()) {
        visit_.route.drop();
        visit_.arrives = false;
        if (world.now % reads_for == 0) return game_.press(Key::enter, 0);
        return game_.wait(1);
    }
    if (!visit_.prepared && is_at_ease()) return prepare();
    if (!sees_to_her_goal(*hero)) game_.play(decide(*hero));
}

bool Traveller::is_at_ease() const {
    const obj_player* hero = game_.hero();
    return hero && hero->has_controls() && hero->grounded && state.roomstart != 1 &&
           !hero->first<obj_beratransition>();
}

void Traveller::arrive() {
    visit_ = {.stay = game_.stays, .boss_tactic = tactic_for(room())};
    if (room() == rm_expansionboss1) visit_.archer.stands = round_the_power_house;
    if (room() == rm_expansionboss2) visit_.archer.stands = round_the_machine;
}

void Traveller::prepare() {
    visit_.prepared = true;
    visit_.route.drop();
    take_up(game_, weapon_for(room()));
    eat_what_helps(game_, is_boss_room(room()));
}

// At the end of her way to a gate she fires at it, and to somebody with news she turns as he likes.
bool Traveller::sees_to_her_goal(const obj_player& hero) {
    if (!visit_.route.has_ended() || !std::exchange(visit_.arrives, false)) return false;
    const Instance* goal = game_.world.find(visit_.goal);
    if (dynamic_cast<const Gate*>(goal)) {
        fire_at_gate(game_, *goal, visit_.tries[goal->id]);
        visit_.prepared = false;
        if (!game_.world.find(visit_.goal)) visit_.tries.clear();
        return true;
    }
    const Talk* talk = goal ? talk_of(*goal) : nullptr;
    if (!talk || talk->hero_faces != -hero.facing) return false;
    game_.play({.side = talk->hero_faces});
    return true;
}

Hands Traveller::decide(const obj_player& hero) {
    if (regular_twin(room()) == rm_finalboss3)
        return {.side = right, .sword = hero.gap<Enemy>() < within_swing};
    Route& route = visit_.route;
    visit_.dangers.watch(hero);
    if (route.is_left_by(hero)) turn_aside({}, Route::safety);
    if (hero.first<Boss>()) {
        ++game_.stay.boss_frames;
        // The blob and his minions are best fought as anybody else.
        if (regular_twin(room()) != rm_boss2 || is_bold()) return fight_boss(hero);
    }
    if (const std::optional<Hands> hands = shoot_tanks(hero)) return *hands;

    make_plans(hero);
    const bool waits = holds_back(hero);
    Hands hands = visit_.skirmish.attacks(hero, visit_.dangers,
                                          route.ahead().first(waits ? 0 : route.ahead().size()));
    hands.sword = hands.sword || strikes_at_things(hero);
    return waits ? hands : route.follow(hands);
}

// The tricks of the later bosses keep her out of harm by themselves.
Hands Traveller::fight_boss(const obj_player& hero) {
    Hands hands = visit_.boss_tactic(hero);
    if (!within(regular_twin(room()), rm_boss3, rm_boss4) || hero.held || is_bold()) {
        visit_.route.drop();
        return hands;
    }
    Route& route = visit_.route;
    const Dangers& dangers = visit_.dangers;
    if (!route.is_for(Route::safety)) {
        const Body body(hero);
        const Manoeuvre meant{hands.side, warning / 2, body.jumps_used + hands.jump};
        route.take(body.make(paths_.terrain(), meant).value_or(Tape{}), Route::fight);
    }
    const auto [hit_in, by] = dangers.meeting(hero, route.ahead());
    if (hit_in < warning && !(by->yields_to_sword && (by->what->x - hero.x) * hero.facing > 0))
        if (auto way = evasion(hero, paths_.terrain(), dangers, hit_in, {hero.x, hero.y}))
            route.take(std::move(*way), Route::safety);
    hands.sword = visit_.skirmish.attacks(hero, dangers, route.ahead()).sword;
    return route.is_for(Route::safety) ? route.follow(hands) : hands;
}

// Once her way has brought her to the archer's next stand. Tanks that are left get another round.
std::optional<Hands> Traveller::shoot_tanks(const obj_player& hero) {
    Archer& archer = visit_.archer;
    if (archer.stands.empty() || !hero.first<obj_septictank>()) return std::nullopt;
    if (archer.done()) archer.next = 0;
    if (Body(hero).pushed > 0) archer.aiming = false;
    if (!archer.aiming && !(hero.grounded && hero.box().overlaps(archer.stands[archer.next].box())))
        return std::nullopt;
    visit_.route.drop();
    return archer(hero);
}

void Traveller::make_plans(const obj_player& hero) {
    Route& route = visit_.route;
    if (!hero.grounded || Body(hero).pushed > 0) {
        if (route.has_ended() && !hero.grounded) find_a_landing(hero);
        return;
    }
    route.aim.reset();
    if (route.is_for(Route::safety)) return;
    const bool may_fight = !is_bold() && !hero.touching<obj_movingplat>(0, 1) &&
                           hero.gap<obj_warpanywhere>() > clear_of_doors;
    if (const Enemy* enemy = may_fight ? visit_.skirmish.opponent(hero) : nullptr)
        turn_aside(visit_.skirmish.footwork(hero, *enemy, paths_.terrain()), Route::fight);
    else if (route.has_ended() && game_.world.now >= visit_.rests_until)
        choose_way(hero);
}

void Traveller::find_a_landing(const obj_player& hero) {
    const Terrain& terrain = paths_.terrain();
    const Body body(hero);
    std::optional<Tape> way = way_to_land(terrain, body, abilities_now().jumps,
                                          visit_.route.aim.value_or(Point{hero.x, hero.y}));
    if (!way) return;
    visit_.route.take(std::move(*way), Route::safety);
    if (Body idle = body; body.pushed > 0 && !idle.lands(terrain))
        game_.note("nearly thrown to her defeat");
}

// What her sword can stop she stands and faces, and out of the way of all else she runs or jumps.
// True if she only puts off her next move; rafts do not wait for that.
bool Traveller::holds_back(const obj_player& hero) {
    Route& route = visit_.route;
    const Dangers& dangers = visit_.dangers;
    const std::span<const Move> way = route.ahead();
    const bool stands = hero.grounded && Body(hero).pushed == 0,
               takes_off = stands && !way.empty() && !way[0].stands;
    const auto [hit_in, by] = dangers.meeting(hero, way);
    if (hit_in >= (takes_off ? Dangers::horizon : warning) || is_bold() ||
        hero.touching<obj_movingplat>(0, 1)) {
        if (takes_off && route.is_for(Route::goal)) visit_.hindered /= 2;
        return false;
    }
    if (route.is_for(Route::goal) && ++visit_.hindered > longest_hindrance) {
        visit_.hindered = 0;
        visit_.bold_until = game_.world.now + boldness_lasts;
    }
    if (stands && !route.is_for(Route::safety)) {
        const auto [hit_here_in, here_by] = dangers.meeting(hero, {});
        const int side = here_by && here_by->what->x < hero.x ? left : right;
        const bool is_calm = hit_here_in >= warning, parries = !is_calm && here_by->yields_to_sword;
        if (parries && hero.facing != side) {
            turn_aside(Body(hero).make(paths_.terrain(), {side, 1}).value_or(Tape{}), Route::fight);
            return false;
        }
        const bool will_pass =
            by->path.front() != by->path[1] || !dynamic_cast<const Enemy*>(by->what);
        if (parries || (is_calm && (will_pass || !route.is_for(Route::goal)))) {
            if (hero.first<obj_movingplat>()) turn_aside({}, Route::fight);
            return true;
        }
    }
    const Point aim = way.empty() ? Point{hero.x, hero.y}
                                  : way[std::min(way.size(), std::size_t{Dangers::horizon}) - 1].to;
    if (std::optional<Tape> out = evasion(hero, paths_.terrain(), dangers, hit_in, aim))
        turn_aside(std::move(*out), Route::safety);
    return false;
}

// That is no failure of her way.
void Traveller::turn_aside(Tape moves, Route::Purpose purpose) {
    if (visit_.route.is_for(Route::goal) && purpose == Route::fight) --visit_.tries[visit_.goal];
    visit_.arrives = false;
    visit_.route.drop();
    visit_.route.take(std::move(moves), purpose);
}

// She who does not get on by being careful just runs for a while.
bool Traveller::is_bold() const {
    const int frames = game_.stay.frames;
    return game_.world.now < visit_.bold_until ||
           (frames > loses_patience_after && !is_survival(room()) && frames / moods_last % 2 == 0);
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
