// What the traveller wants in a room, and in what order.
#include "game/enemies/bosses/boss.h"
#include "game/enemies/tanks/obj_septictank.h"
#include "game/level/doors/store_doors.h"
#include "game/level/pickups/collectibles.h"
#include "game/level/pickups/drops.h"
#include "game/level/pickups/finds.h"
#include "game/menus/shop/offers.h"
#include "game/player/bear.h"
#include "game/story/talker.h"
#include "tools/checker/roads.h"
#include "tools/checker/visit.h"
#include "tools/player/fighting/targets.h"
#include "tools/player/traveller.h"

// How often she sets out for one thing. Finding no path counts as several tries.
constexpr int loot_tries = 8, need_tries = 24, target_tries = 16, no_path = 8;
constexpr int endless = std::numeric_limits<int>::max();
constexpr int searches_for = 3 * minute;
constexpr int looks_again_after = 30;   // frames
constexpr int thinks_for = 15;          // frames, if she is a person
constexpr int strolls_every = 2;        // times that she finds nothing to do
constexpr double strolls_within = 256;  // px
constexpr double watches_within = 200;  // px: this near, she waits for loot to come down
constexpr double inset = 2;             // px: she must really touch it

template <class Target> std::vector<Goal> Traveller::targets() {
    std::vector<Goal> goals;
    game_.world.group<Target>().each_even_asleep([&](const Instance& it) {
        if (can_break(it))
            std::ranges::copy(approaches_to(it, mind_.tries[it.id]), std::back_inserter(goals));
    });
    return goals;
}

void Traveller::choose_goal(const obj_player& hero) {
    Logbook::Entry& entry = log_.rooms[room()];
    if (game_.person) mind_.rests_until = game_.world.now + thinks_for;
    const std::vector<Goal> needed = needs(), stores = shops();
    entry.unfinished = !needed.empty() || (!stores.empty() && !entry.shopped);
    if (set_out(hero, doors_back(), loot_tries)) return;
    auto sees = [&](const Goal& it) { return game_.world.view().box().overlaps(it.box); };
    if ((entry.shopped || std::ranges::any_of(stores, sees)) && set_out(hero, stores, loot_tries))
        return;  // a lamp, before she fights
    std::vector<Goal> wanted = loot(hero);
    wanted.insert(wanted.end(), needed.begin(), needed.end());
    if (waits_for_loot(hero) || set_out(hero, wanted, loot_tries) ||
        set_out(hero, needed, need_tries))
        return;
    if (!needed.empty() && set_out(hero, targets<Gate>(), target_tries)) return;
    if (is_tank_fight(game_.world) && set_out(hero, targets<obj_septictank>(), target_tries))
        return;
    if (!is_in_bear_chapter()) {
        entry.searched = true;
        for (const Goal& it : needed)
            game_.note("leaves " + game_.world.kind_name(*game_.world.find(it.id)),
                       Point{it.box.left, it.box.top});
    }
    if (set_out(hero, stores, need_tries) || set_out(hero, exits_onward(), endless)) return;

    // Something has yet to happen, or an enemy has to be beaten after all. From somewhere else she
    // may find a path.
    mind_.rests_until = game_.world.now + looks_again_after;
    mind_.tries.clear();
    mind_.skirmish.forget_failures();
    if (++mind_.at_a_loss % strolls_every == 0 &&
        set_out(hero, {{0, grown(hero.box(), strolls_within), Goal::anywhere}}, endless))
        mind_.rests_until = 0;
}

bool Traveller::is_in_bear_chapter() const {
    return room() == bear_chapter_room && state.beramode == 1;
}

bool Traveller::set_out(const obj_player& hero, std::vector<Goal> goals, int tries) {
    std::erase_if(goals, [&](const Goal& it) { return mind_.tries[it.id] >= tries; });
    std::optional<Pathfinder::Path> path = paths_.path_to_nearest(goals);
    if (!path) {
        if (!hero.touching<obj_movingplat>(0, 1))
            for (const Goal& it : goals) mind_.tries[it.id] += no_path;
        return false;
    }
    mind_.goal = path->goal;
    mind_.arrives = true;
    ++mind_.tries[path->goal];
    if (path->moves.empty()) mind_.rests_until = game_.world.now + looks_again_after / 3;
    mind_.route.take(std::move(path->moves), Route::goal);
    return true;
}

bool Traveller::waits_for_loot(const obj_player& hero) {
    bool flies = false;
    hero.each<Drop>([&](const Drop& it) {
        flies = flies || (it.gravity != 0 && hero.box().gap(it.box()) < watches_within &&
                          ++mind_.tries[-it.id] < 2 * looks_again_after);
    });
    return flies;
}

// What she would come back for: finds, collectibles and talks.
std::vector<Goal> Traveller::needs() {
    const World& world = game_.world;
    if (world.first<Boss>()) return {};
    const std::vector<const char*> hidden = collectibles_in(room());
    std::vector<Goal> goals;
    world.group<Pickup>().each_even_asleep([&](const Instance& it) {
        if (dynamic_cast<const Find*>(&it) || std::ranges::count(hidden, world.kind_name(it)))
            goals.push_back({it.id, grown(it.box(), -inset)});
    });
    world.group<Talker>().each_even_asleep([&](const Instance& it) {
        const std::optional<Talk> talk = talk_of(it);
        if (!talk || scene_seen(talk->scene) || room() == rm_dadoza) return;
        const bool was_silent = mind_.tries[it.id] > 0;  // when she stood at the nearest place
        goals.push_back({it.id, grown(it.box(), talk->reach / 2 * (1 + was_silent)),
                         was_silent ? Goal::anywhere : Goal::stand});
    });
    return goals;
}

// With so few hearts a person no longer goes after enemies.
bool Traveller::is_nearly_beaten() const {
    return game_.person && state.health - 1 <= std::max(1.0, (state.maxhp - 1) / 4);
}

// No person beats every enemy and opens every chest.
bool Traveller::passes_by(const Instance& it) const {
    constexpr int in_ten_enemies = 2, in_ten_chests = 3;
    const int left_alone = dynamic_cast<const Enemy*>(&it) ? in_ten_enemies : in_ten_chests;
    return game_.person && !is_arena(room()) && !is_survival(room()) && it.id * 7 % 10 < left_alone;
}

// After some defeats in a room she only wants to get through, every other time.
std::vector<Goal> Traveller::loot(const obj_player& hero) {
    const World& world = game_.world;
    const Logbook::Entry& entry = log_.rooms[room()];
    const bool must_fight = is_survival(room()) || world.first<Boss>(),
               is_discouraged = entry.defeats >= 2 && entry.defeats % 2 == 0,
               has_searched =
                   !is_arena(room()) && (entry.searched || game_.stay.frames > searches_for);
    if (!must_fight && (is_discouraged || has_searched)) return {};
    std::vector<Goal> goals;
    world.group<Pickup>().each_even_asleep([&](const Instance& it) {
        const auto* drop = dynamic_cast<const Drop*>(&it);
        const bool is_useless =
            game_.person && dynamic_cast<const obj_health*>(&it) && state.health >= state.maxhp;
        if (!dynamic_cast<const obj_coin*>(&it) && !is_useless && (!drop || drop->can_be_taken()))
            goals.push_back({it.id, grown(it.box(), -inset)});
    });
    world.group<Enemy>().each_even_asleep([&](const Instance& it) {
        const auto& enemy = static_cast<const Enemy&>(it);
        if (!mind_.skirmish.is_given_up(enemy) && !passes_by(it) &&
            (!is_nearly_beaten() || must_fight))
            goals.push_back(
                mind_.skirmish.approach(hero, enemy, mind_.tries[it.id] > loot_tries / 2));
    });
    world.group<Instance>().each_even_asleep([&](const Instance& it) {
        if (!it.scenery && world.kind_name(it) == "obj_treasurechest" && !passes_by(it))
            goals.push_back({it.id, grown(it.box(), -4 * inset), Goal::stand});
    });
    return goals;
}

// Each side door once, and the booth on every visit. A person looks in again for a lamp.
std::vector<Goal> Traveller::shops() {
    std::vector<Goal> goals;
    const Instance* booth = room() == rm_dadoza ? game_.find("obj_dadozastore") : nullptr;
    if (booth && !mind_.has_shopped)
        goals.push_back({booth->id, grown(booth->box(), -inset), Goal::stand});
    if (!log_.rooms[room()].shopped || (game_.person && !offer_of(ShopItem::lamp).refusal()))
        game_.world.group<obj_storedoor>().each_even_asleep([&](const Instance& it) {
            goals.push_back({it.id, it.box()});
        });
    return goals;
}

// Back into a room that a hit has thrown her out of too soon.
std::vector<Goal> Traveller::doors_back() {
    constexpr int max_stays = 4;
    std::vector<Goal> goals;
    game_.world.group<obj_warpanywhere>().each_even_asleep([&](const Instance& it) {
        const auto to = static_cast<RoomNumber>(static_cast<const obj_warpanywhere&>(it).warproom);
        if (place_of(to) != place_of(room()) - 1 || is_arena(to)) return;
        const Logbook::Entry& there = log_.rooms[to];
        if (there.unfinished && !there.searched && there.stays < max_stays)
            goals.push_back({it.id, it.box()});
    });
    return goals;
}

std::vector<Goal> Traveller::exits_onward() {
    const World& world = game_.world;
    const bool turns_aside = is_in_bear_chapter() || (room() == rm_townplus && bound_for_new_zone);
    const std::vector<Link> links = doors_of(room());
    auto leads_on = [&](const obj_warpanywhere& door) {
        if (const auto* exit = dynamic_cast<const obj_storeexit*>(&door)) return exit->onward;
        return is_survival(room()) || std::ranges::any_of(links, [&](const Link& it) {
                   return it.to == door.warproom &&
                          it.way == (turns_aside ? Link::aside : Link::onward);
               });
    };
    std::vector<Goal> goals;
    world.group<Instance>().each_even_asleep([&](const Instance& it) {
        if (it.scenery) return;
        const auto* door = dynamic_cast<const obj_warpanywhere*>(&it);
        // Where no door leads on, a scene does.
        const bool ends_the_story = links.empty() && !is_bonus(room()) && room() != rm_dadoza &&
                                    dynamic_cast<const Talker*>(&it);
        if ((door && leads_on(*door)) || ends_the_story ||
            dynamic_cast<const obj_stunnedwren*>(&it) || world.kind_name(it) == "obj_bonuslevelend")
            goals.push_back({it.id, it.box()});
    });
    return goals;
}
