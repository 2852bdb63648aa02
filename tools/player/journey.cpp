#include "tools/player/journey.h"

#include "engine/show/fit_to_screen.h"
#include "game/enemies/bosses/boss.h"
#include "game/level/rooms/travel.h"
#include "game/state/saves.h"
#include "game/story/obj_storyscene.h"
#include "game/survival/obj_survivalcontrol.h"
#include "tools/checker/examination.h"
#include "tools/player/equipment.h"
#include "tools/player/menus/shortcuts.h"

#include <iostream>

// In `all` she restarts the program once in each of these, and carries on from her saves.
constexpr RoomNumber restart_rooms[] = {rm_level29, rm_level81, rm_level46plus, rm_level100plus,
                                        rm_expansion18};
constexpr int at_a_loss_after = 10 * minute;    // without progress
constexpr int max_stays = 40, max_errands = 6;  // in one room
constexpr int max_returns = 500;                // for a person, who gets beaten
constexpr int max_fresh_starts = 3;             // in one room

Journey::Journey(const Plan& plan, Logbook& log) : plan_(plan), log_(log), traveller_(game_, log) {
    fit_to_screen(game_.world, plan.screen);
    game_.world.random.seed(plan.seed + (static_cast<std::uint64_t>(log.restarts) << 32));
    if (plan.profile) traveller_.person = &person_.emplace(*plan.profile, plan.seed);
    game_.stay_ended = [this](const Stay& it) { keep_logbook(it); };
    game_.frame_ended = [this] {
        if (const auto* it = game_.world.first<obj_storyscene>())
            log_.scenes.set(static_cast<std::size_t>(it->scene().number));
        frame_ended(game_.stay);
    };
}

Journey::Outcome Journey::play() {
    state = {};
    go_to_room(game_.world, rm_start);
    try {
        if (!plan_.mode)
            play_everything();
        else if (plan_.from || plan_.to)
            try_stretch(*plan_.mode);
        else
            play_through(*plan_.mode);
    } catch (const Outcome outcome) {
        game_.end_stay();
        return outcome;
    }
    return ended;
}

void Journey::play_everything() {
    for (const Mode& mode : modes) {
        if (!log_.modes_won[mode.first]) play_through(mode);
        if (mode.first == rm_townplus && !log_.rooms[rm_newzone15].entered)
            cross_the_new_zone(mode);
        run_errands(mode);
        go_to_title();
    }
}

// Carries on from the furthest room that she has reached.
void Journey::play_through(const Mode& mode) {
    RoomNumber furthest = mode.first;
    for (const RoomNumber room : road())
        if (mode.has(room) && log_.rooms[room].entered) furthest = room;
    start(mode);
    if (furthest != mode.first) go_near(furthest);
    travel_until([] { return false; });
    log_.modes_won.set(mode.first);
}

void Journey::try_stretch(const Mode& mode) {
    start(mode);
    if (plan_.from && room() != plan_.from) {
        state.warpfrommap = 1;
        go_to_room(game_.world, *plan_.from);
        game_.wait(1);
    }
    travel_until([&] {
        return plan_.to && log_.rooms[*plan_.to].entered &&
               std::ranges::any_of(doors_of(*plan_.to), [&](const Link& it) {
                   return it.way == Link::onward && it.to == room();
               });
    });
}

// Goes back for the collectibles, finds and talks that she has left behind.
void Journey::run_errands(const Mode& mode) {
    for (const RoomNumber goal : road()) {
        if (!mode.has(goal) || goal == mode.last) continue;
        Logbook::Entry& entry = log_.rooms[goal];
        while (entry.unfinished && entry.errands < max_errands && has_map(goal)) {
            ++entry.errands;
            if (room() == rm_start) start(mode);
            go_near(goal);
            travel_until([&] {
                return !entry.unfinished || (mode.has(room()) && comes_before(goal, room()));
            });
        }
    }
}

void Journey::cross_the_new_zone(const Mode& plus) {
    start(plus);
    traveller_.bound_for_new_zone = true;
    travel_until([&] { return log_.rooms[rm_newzone15].entered && room() == plus.first; });
    traveller_.bound_for_new_zone = false;
}

void Journey::start(const Mode& mode) {
    constexpr int title_ready = 130;  // frames
    game_.wait(title_ready);
    if (plan_.equipped) equip_for(mode, *plan_.from);
    game_.tap(mode.button);
    if (room() == rm_start) give_up("the mode does not start");
    mode_ = &mode;
}

// Her last step may still take her to a bonus room.
void Journey::come_to_rest() {
    game_.wait(2);
    travel_until([&] { return traveller_.can_pause() && mode_->has(room()); });
}

// By the map, or failing that by the title, unless she is on the last stretch before it.
void Journey::go_near(RoomNumber goal) {
    come_to_rest();
    const int checkpoint = checkpoint_before(goal);
    const RoomNumber sets_out_from = checkpoint ? room_of(checkpoint) : mode_->first;
    if (!comes_before(room(), sets_out_from) && !comes_before(goal, room())) return;
    if (checkpoint) return go_by_map(game_, checkpoint);
    go_to_title();
    start(*mode_);
}

void Journey::go_to_title() {
    while (room() != rm_start) {
        come_to_rest();
        quit_to_title(game_);
    }
}

// Stops at the title, too.
void Journey::travel_until(const std::function<bool()>& arrived) {
    while (room() != rm_start && !arrived()) {
        restart_if_due();
        check_progress();
        fetch_supplies_if_due();
        traveller_.play_on();
    }
}

void Journey::restart_if_due() {
    if (plan_.mode || log_.restarts == std::ssize(restart_rooms) ||
        room() != restart_rooms[log_.restarts])
        return;
    ++log_.restarts;
    game_.stay.events.emplace_back("quits the program");
    save_and_end_run();  // as closing the window does
    throw interrupted;
}

// A player who is at a loss goes back to a checkpoint, or to the title, and tries again.
void Journey::check_progress() {
    const auto* round = game_.world.first<obj_survivalcontrol>();
    const auto* boss = game_.world.first<Boss>();
    std::pair progress{game_.stays, progress_.second};
    if (round || boss) progress.second = round ? round->wave : static_cast<int>(boss->hp);
    if (std::exchange(progress_, progress) != progress) progress_at_ = game_.world.now;

    Logbook::Entry& entry = log_.rooms[room()];
    const int waited = game_.world.now - progress_at_;
    if (entry.stays > (person_ ? max_returns : max_stays)) give_up("she keeps coming back here");
    if (waited < at_a_loss_after || (waited < at_a_loss_after + minute && !traveller_.can_pause()))
        return;
    if (plan_.from || ++entry.fresh_starts > max_fresh_starts) give_up("she is getting nowhere");
    note_mishap("AT A LOSS");
    if (const int checkpoint = checkpoint_before(room())) return go_by_map(game_, checkpoint);
    quit_to_title(game_);
    if (room() == rm_start) start(*mode_);
}

static std::optional<RoomNumber> last_store_before(RoomNumber goal) {
    for (int place = place_of(goal); place > place_of(rm_town); --place)
        if (const RoomNumber room = road()[static_cast<std::size_t>(place)];
            std::ranges::count(doors_of(room), rm_dadoza, &Link::to))
            return room;
    return {};
}

// Beaten again and again, and with money to spend, a person thinks of the store.
void Journey::fetch_supplies_if_due() {
    constexpr int min_defeats = 4;
    constexpr double min_coins = 500;
    const RoomNumber goal = room();
    Logbook::Entry& entry = log_.rooms[goal];
    if (!person_ || entry.defeats < min_defeats * (entry.shopping_trips + 1) || plan_.from ||
        !is_story(goal) || state.beramode == 1 || state.score < min_coins ||
        !traveller_.can_pause())
        return;
    const std::optional<RoomNumber> store = last_store_before(goal);
    if (!store) return;
    ++entry.shopping_trips;
    go_near(*store);
    bool& has_shopped = log_.rooms[*store].shopped = false;
    travel_until([&] { return has_shopped && room() != rm_dadoza && traveller_.can_pause(); });
    go_near(goal);
    for (Logbook::Entry& it : log_.rooms) it.beaten_at = 0;  // she chose the long way herself
}

void Journey::keep_logbook(const Stay& stay) {
    Logbook::Entry& entry = log_.rooms[stay.room];
    entry.entered = true;
    if (entry.beaten_at)
        log_.longest_way_back = std::max(log_.longest_way_back, log_.frames - entry.beaten_at);
    entry.defeats += stay.defeats;
    log_.defeats += stay.defeats;
    log_.frames += stay.frames;
    if (stay.room == rm_dadoza)  // time in the store isn't part of a way back
        for (Logbook::Entry& each : log_.rooms)
            if (each.beaten_at) each.beaten_at += stay.frames;
    entry.beaten_at = stay.defeats ? log_.frames : 0;
    log_.earned += stay.coins;
    if (stay.room == rm_start) return;
    entry.stays += stay.room != rm_dadoza;
    stay_ended(stay);
}

void Journey::give_up(const std::string& why) {
    std::cerr << room_name(room()) << ": " << why << '\n';
    note_mishap("STUCK: " + why);
    throw stuck;
}

void Journey::note_mishap(const std::string& what) {
    game_.note(what);
    game_.world.group<Enemy>().each([this](const Instance& it) {
        game_.stay.events.push_back(describe(game_.world.kind_name(it), {it.x, it.y}));
    });
}
