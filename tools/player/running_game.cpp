#include "tools/player/running_game.h"

#include "game/enemies/shots/enemy_shot.h"
#include "game/hud/touch_buttons.h"
#include "game/level/scenery/solids.h"
#include "game/menus/screen.h"
#include "game/player/contact.h"
#include "game/player/deadly_ground.h"
#include "game/state/state.h"
#include "tools/checker/examination.h"

constexpr int fire_interval = 15;   // frames: she taps four times a second
constexpr double hardest_blow = 3;  // hearts
constexpr int thrown_for = 60;      // frames after a hit in which a defeat is blamed on it
constexpr int at_once = 25, pinned_after = 30;  // frames between two hits, and such hits in a row
constexpr int screen_change = 30;               // frames
constexpr int thumb = 0, finger = 1;
constexpr Point off_the_screen{-1000, -1000};

Instance* RunningGame::find(std::string_view kind, int skipped) const {
    Instance* found = nullptr;
    world.group<Instance>().each([&](Instance& it) {
        if (world.kind_name(it).ends_with(kind) && skipped-- == 0) found = &it;
    });
    return found;
}

void RunningGame::play(const Buttons& meant) {
    const Buttons buttons = person ? person->press(meant, world.now) : meant;
    const int pause = person ? person->profile().fire_interval : fire_interval;
    Input& input = world.input;
    auto hit = [&](Key key) { input.press(key), input.release(key); };
    steer(buttons.side);
    if (buttons.jump) hit(Key::space);
    if (buttons.sword) hit(Key::x);
    if (buttons.roll) hit(Key::shift);
    const bool is_automatic = state.assaultrifle == 1 || state.flamethrower == 1;
    if (buttons.shoot && (is_automatic || world.now - last_shot_ >= pause)) {
        hit(Key::z);
        last_shot_ = world.now;
    }
    run_frame();
}

// Her thumb slides between the buttons: two quick presses of a key would be a dash.
void RunningGame::steer(int side) {
    const Instance* button = nullptr;
    if (side < 0) button = world.first<obj_leftbutton>();
    if (side > 0) button = world.first<obj_rightbutton>();
    const View& view = world.view();
    world.input.touch(
        thumb, button ? Point{button->x - view.x, button->y - view.y} : off_the_screen, true);
}

void RunningGame::wait(int frames) {
    world.input.touch(thumb, off_the_screen, false);
    while (frames-- > 0) run_frame();
}

void RunningGame::press(Key key, int then_wait) {
    world.input.press(key);
    wait(1);
    world.input.release(key);
    wait(then_wait);
}

bool RunningGame::tap(std::string_view kind, int skipped) {
    constexpr int answers_within = 20;  // frames
    const Instance* it = find(kind, skipped);
    if (!it) return false;
    const Box box = it->box(-world.view().x, -world.view().y);
    for (const bool down : {true, false}) {
        world.input.touch(finger, {(box.left + box.right) / 2, (box.top + box.bottom) / 2}, down);
        wait(1);
    }
    wait(answers_within);
    return true;
}

void RunningGame::pause() { press(Key::escape, screen_change); }

void RunningGame::leave_screens() {
    constexpr int deepest = 5;
    for (int i = 0; i < deepest && world.first<Screen>(); ++i) press(Key::escape, screen_change);
}

void RunningGame::note(const std::string& what, std::optional<Point> where) {
    const std::string event = what + " in " + describe(cell_of(where.value_or(last_place_)));
    if (!std::ranges::count(stay.events, event)) stay.events.push_back(event);
}

void RunningGame::end_stay() {
    stay_ended(stay);
    ++stays;
    stay = {.room = here(world)};
    fired_unseen_.clear();
}

void RunningGame::run_frame() {
    const double health = state.health, coins = state.score, defeats = state.timesdied;
    watch_dangers();
    const auto began = std::chrono::steady_clock::now();
    world.run_frame();
    stay.last_frame = std::chrono::steady_clock::now() - began;
    ++stay.frames;
    // The title loads the saved game, and a hero who has just come in gets her hearts later.
    const bool has_arrived =
        here(world) != stay.room || (hero() && hero()->alarm_left(obj_player::level_banner));
    if (has_arrived) stay.last_frame.reset();
    if (stay.room != rm_start && !has_arrived) {
        stay.coins += static_cast<int>(std::max(0.0, state.score - coins) / state.coinmultiply);
        count_hearts(health);
    }
    if (state.timesdied > defeats) {
        ++stay.defeats;
        const bool is_thrown = world.now - last_hit_ < thrown_for;
        if (hero() && is_on_deadly_ground(*hero()))
            note((is_thrown ? "thrown to her defeat by " + hit_by_ + " onto " : "defeated by ") +
                 (hero()->gap<obj_spikes>() <= deadly_distance ? "spikes" : "liquid"));
        else
            note("defeated by " + hit_by_);
    }
    frame_ended();
    if (has_arrived) end_stay();
}

// Before the frame, as a shot is gone once it has hit her.
void RunningGame::watch_dangers() {
    if (!hero()) return;
    last_place_ = {hero()->x, hero()->y};
    double nearest = std::numeric_limits<double>::infinity();
    hero()->each<AnyOf<HurtsOnTouch, EnemyShot>>([&](const Instance& it) {
        const bool unseen =
            dynamic_cast<const EnemyShot*>(&it) &&
            fired_unseen_.try_emplace(it.id, !world.view().box().overlaps(it.box())).first->second;
        const double gap = hero()->box().gap(it.box(it.hspeed, it.vspeed));
        if (gap >= nearest) return;
        nearest = gap;
        nearest_danger_ = {world.kind_name(it), unseen};
    });
}

void RunningGame::count_hearts(double before) {
    if (state.health >= before || (hero() && is_on_deadly_ground(*hero()))) return;
    const int lost = static_cast<int>(before - state.health);
    stay.hearts += lost;
    stay.hearts_by_kind[nearest_danger_.kind] += lost;
    if (nearest_danger_.unseen) note("hit from out of view by " + nearest_danger_.kind);
    hits_in_a_row_ = world.now - last_hit_ < at_once ? hits_in_a_row_ + 1 : 1;
    last_hit_ = world.now;
    hit_by_ = nearest_danger_.kind.substr(nearest_danger_.kind.rfind(':') + 1);
    if (hits_in_a_row_ > pinned_after)
        note("PINNED by " + nearest_danger_.kind);
    else if (!person && state.health <= 1 + hardest_blow)
        state.health = state.maxhp;
}
