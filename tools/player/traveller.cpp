#include "tools/player/traveller.h"

#include "game/enemies/bosses/boss.h"
#include "game/enemies/creatures/spider.h"
#include "game/level/doors/store_doors.h"
#include "game/level/scenery/decorations.h"
#include "game/level/scenery/solids.h"
#include "game/menus/shop/obj_dadozastoremenu.h"
#include "game/player/bear.h"
#include "game/story/talks.h"

#include "tools/player/fighting/targets.h"
#include "tools/player/menus/provisions.h"

constexpr int reads_for = 20;          // frames, between taps on a scene or a card
constexpr int fires_for = 90;          // frames, at a target from one place
constexpr double clear_of_doors = 72;  // px: any nearer, and a hit would throw her through
constexpr double within_swing = 12;    // px between the boxes

void Traveller::play_on() {
    if (mind_.stay != game_.stays) come_in();
    const World& world = game_.world;
    const obj_player* hero = game_.hero();
    if (world.first<obj_dadozastoremenu>()) {
        shop(game_);
        if (state.levelcamefrom >= 0)
            log_.rooms[static_cast<RoomNumber>(state.levelcamefrom)].shopped = true;
        mind_.has_shopped = true;
        return drop_route();
    }
    if (!hero || !hero->has_controls() || world.first<obj_beratransition>()) {
        drop_route();
        mind_.prepared = false;  // a weapon that she finds is equipped at once
        if (world.now % reads_for == 0) return game_.press(Key::enter, 0);
        return game_.wait(1);
    }
    if (!mind_.prepared && can_pause()) return prepare();
    if (game_.person && is_nearly_beaten() && can_pause() && game_.person->chance(1.0 / second) &&
        eat_to_survive(game_))
        return drop_route();
    if (!act_at_goal(*hero)) game_.play(decide(*hero));
}

// Where a person has been beaten too often, the tireless player takes over.
void Traveller::come_in() {
    mind_ = {.stay = game_.stays, .boss_tactic = tactic_for(room(), person)};
    if (!person) return;
    constexpr int fastest_shot = 8, dodges_in = 8;  // px a frame, and frames
    const Logbook::Entry& entry = log_.rooms[room()];
    const bool gives_up = entry.defeats >= Person::gives_up_after;
    game_.person = mind_.route.person = gives_up ? nullptr : person;
    paths_.is_person = game_.person;
    person->come_in(entry.defeats, entry.entered);
    if (!gives_up) mind_.skirmish.keeps_off = fastest_shot * (person->reaction(true) + dodges_in);
    if (gives_up) game_.stay.events.emplace_back("GIVES UP");
}

bool Traveller::can_pause() const {
    const obj_player* hero = game_.hero();
    return hero && hero->has_controls() && hero->grounded && state.roomstart != 1 &&
           !hero->first<obj_beratransition>();
}

void Traveller::prepare() {
    mind_.prepared = true;
    drop_route();
    const bool was_beaten = game_.person && log_.rooms[room()].defeats;
    switch_to(game_, was_beaten ? best_weapon() : weapon_for(room()));
    eat_what_helps(game_, is_boss_room(room()));
}

// At the end of her route to a target she fires at it, and for a talk she turns the way it needs.
bool Traveller::act_at_goal(const obj_player& hero) {
    if (!mind_.route.has_ended() || !std::exchange(mind_.arrives, false)) return false;
    mind_.hindered = mind_.bold_until = 0;
    const Instance* goal = game_.world.find(mind_.goal);
    if (goal && is_target(*goal)) {
        switch_to(game_, weapon_against(*goal, mind_.tries[goal->id]));
        mind_.fires_until = game_.world.now + fires_for;
        return true;
    }
    const std::optional<Talk> talk = goal ? talk_of(*goal) : std::nullopt;
    if (!talk || talk->hero_faces != -hero.facing) return false;
    game_.play({.side = talk->hero_faces});
    return true;
}

Buttons Traveller::decide(const obj_player& hero) {
    if (regular_twin(room()) == rm_finalboss3)
        return {.side = side_of(*hero.first<Enemy>(), hero),
                .sword = hero.gap<Enemy>() < within_swing};
    // She ran on as she came in, and stands in a door that is shut until she heads for it again.
    if (hero.touching<obj_warpanywhere>())
        return {.side = hero.x < hero.world->room.size.x / 2 ? right : left};
    Route& route = mind_.route;
    mind_.dangers.watch(hero, game_.person);
    if (has_gone_astray(hero)) drop_route();
    if (hero.first<Boss>()) {
        ++game_.stay.boss_frames;
        if (const std::optional<Buttons> buttons = fight_boss(hero)) return *buttons;
    }
    make_plans(hero);
    route.is_ride = !paths_.terrain().rafts.empty();
    const bool waits = holds_back(hero);
    Buttons buttons = mind_.skirmish.attacks(hero, mind_.dangers,
                                             waits ? std::span<const Move>{} : route.ahead());
    buttons.sword = buttons.sword || strikes_at_things(hero);
    buttons.shoot = buttons.shoot || mind_.fires_until;
    return waits ? buttons : route.follow(buttons);
}

// The spider's brood is best fought like anybody else. The tactics for the old wolf and the last
// four bosses keep her out of harm's way by themselves.
std::optional<Buttons> Traveller::fight_boss(const obj_player& hero) {
    const RoomNumber arena = regular_twin(room());
    if (arena == rm_boss3 && hero.first<Spider>() && !is_bold()) return std::nullopt;
    if (game_.person && !sees_through_boss()) return with_caution(hero, mind_.blind_tactic(hero));
    if (game_.person && hero.grounded && is_startled(*hero.first<Boss>())) {
        drop_route();
        return Buttons{.shoot = true};
    }
    const Buttons buttons = mind_.boss_tactic(hero);
    if ((arena == rm_boss2 || arena == rm_boss3 || arena == rm_boss4) && !hero.held && !is_bold())
        return with_caution(hero, buttons);
    drop_route();
    return buttons;
}

bool Traveller::sees_through_boss() {
    constexpr int tells_by_then = 2 * minute;
    const auto [fights, is_new] = blind_fights_.try_emplace(regular_twin(room()), 0);
    if (is_new) fights->second = game_.person->blind_fights();
    return log_.rooms[room()].defeats >= fights->second || game_.stay.boss_frames > tells_by_then;
}

bool Traveller::is_startled(const Boss& boss) {
    if (std::exchange(mind_.boss_pose, boss.sprite) != boss.sprite)
        mind_.startled_until = game_.world.now + game_.person->reaction(true);
    return game_.world.now < mind_.startled_until;
}

// A person takes a moment to notice that she is off her route, though less than for other things.
bool Traveller::has_gone_astray(const obj_player& hero) {
    if (!mind_.route.is_left_by(hero)) {
        mind_.astray_since = 0;
        return false;
    }
    if (!game_.person || mind_.route.is_ride) return true;
    if (!mind_.astray_since) mind_.astray_since = game_.world.now;
    if (game_.world.now - mind_.astray_since < game_.person->reaction(true) / 2) return false;
    mind_.astray_since = 0;
    return true;
}

void Traveller::make_plans(const obj_player& hero) {
    Route& route = mind_.route;
    if (!hero.grounded || Body(hero).knockback_frames > 0) {
        if (route.has_ended() && !hero.grounded) find_a_landing(hero);
        return;
    }
    route.aim.reset();
    if (route.is_for(Route::safety) || route.is_for(Route::fight)) return;
    if (mind_.fires_until) return keep_firing(hero);
    const bool may_fight = !is_bold() && !hero.touching<obj_movingplat>(0, 1) &&
                           hero.gap<obj_warpanywhere>() > clear_of_doors;
    if (const Enemy* enemy =
            may_fight ? mind_.skirmish.opponent(hero, route.has_ended() ? mind_.goal : 0) : nullptr)
        turn_aside(mind_.skirmish.footwork(hero, *enemy, paths_.terrain()), Route::fight);
    else if (route.has_ended() && game_.world.now >= mind_.rests_until)
        choose_goal(hero);
}

void Traveller::keep_firing(const obj_player& hero) {
    const Instance* target = game_.world.find(mind_.goal);
    if (target && game_.world.now < mind_.fires_until)
        return turn_aside(footwork_for(*target, hero, paths_.terrain()), Route::fight);
    if (!target) mind_.tries.clear();  // new paths are open
    mind_.fires_until = 0;
    mind_.prepared = false;
}

void Traveller::find_a_landing(const obj_player& hero) {
    const Terrain& terrain = paths_.terrain();
    const Body body(hero);
    std::optional<Moves> path = path_to_land(terrain, body, abilities_now().jumps,
                                             mind_.route.aim.value_or(Point{hero.x, hero.y}));
    if (!path) return;
    mind_.route.take(std::move(*path), Route::safety);
    if (Body idle = body; body.knockback_frames > 0 && !idle.lands(terrain))
        game_.note("nearly thrown to her defeat");
}

void Traveller::drop_route() {
    mind_.arrives = false;
    mind_.route.drop();
}

// She strikes at the chest that she has come for, and once at each pot by the road.
bool Traveller::strikes_at_things(const obj_player& hero) {
    const Instance* goal = game_.world.find(mind_.goal);
    if (goal && game_.world.kind_name(*goal) == "obj_treasurechest" &&
        hero.box().gap(goal->box()) < within_swing)
        return true;
    const Instance* pot = hero.touching<Decoration>(within_swing * hero.facing, 0);
    return pot && !hero.alarm_left(obj_player::sword_ready) && mind_.struck.insert(pot->id).second;
}
