// What the traveller wants in a room, and in which order.
#include "game/level/pickups/drops.h"
#include "game/level/pickups/finds.h"
#include "game/level/pickups/food.h"
#include "game/level/rooms/store_doors.h"
#include "game/player/bear.h"
#include "game/story/talker.h"
#include "tools/checker/roads.h"
#include "tools/checker/visit.h"
#include "tools/player/traveller.h"

constexpr int most_tries = 6;  // ways that she sets out on for one thing
constexpr int endless = std::numeric_limits<int>::max();
constexpr int loses_heart_at = 2;       // defeats in a room: then she only wants to get through
constexpr int looks_again_after = 30;   // frames
constexpr int strolls_every = 2;        // times that she finds nothing to do
constexpr double watches_within = 200;  // px: there she waits for loot to come down
constexpr double inset = 2;             // px: she must really touch it

void Traveller::choose_way(const obj_player& hero) {
    auto set_out = [&](std::vector<Goal> goals, int tries) {
        std::erase_if(goals, [&](const Goal& it) { return visit_.tries[it.id] >= tries; });
        const std::optional<Pathfinder::Way> way = paths_.way_to_nearest(goals);
        if (!way) {
            if (!hero.touching<obj_movingplat>(0, 1))
                for (const Goal& it : goals) visit_.tries[it.id] += most_tries;
            return false;
        }
        visit_.goal = way->goal;
        ++visit_.tries[way->goal];
        visit_.way.assign(way->tape.begin(), way->tape.end());
        if (visit_.way.empty()) visit_.rests_until = game_.world.now + looks_again_after / 3;
        return true;
    };

    if (const Archer& archer = visit_.archer; !archer.done() && hero.first<obj_septictank>())
        if (set_out({{0, archer.stands[archer.next].box(), Goal::stand}}, endless)) return;

    bool loot_flies = false;
    hero.each<Drop>([&](const Drop& it) {
        loot_flies = loot_flies || (it.gravity != 0 && hero.box().gap(it.box()) < watches_within &&
                                    ++visit_.tries[-it.id] < 2 * looks_again_after);
    });
    if (loot_flies || set_out(spoils(hero), most_tries)) return;
    const RoomNumber room = here(game_.world);
    if (room != bear_chapter_room && room != rm_dadoza && !is_arena(room)) searched_.insert(room);
    if (set_out(shops(), most_tries) || set_out(ways_on(), endless)) return;

    // Something has yet to happen, or somebody to be beaten after all.
    visit_.rests_until = game_.world.now + looks_again_after;
    visit_.tries.clear();
    visit_.skirmish.forgive();
    if (++visit_.at_a_loss % strolls_every == 0 && set_out({somewhere_near(hero)}, endless))
        visit_.rests_until = 0;
}

// From another place, another way may be found.
Goal Traveller::somewhere_near(const obj_player& hero) {
    constexpr double farthest = 256, size = 48;
    const double x = hero.x + whims_.real(-farthest, farthest),
                 y = hero.y + whims_.real(-farthest, farthest);
    return {0, grown({x, y, x, y}, size), Goal::stand};
}

std::vector<Goal> Traveller::spoils(const obj_player& hero) {
    const World& world = game_.world;
    const RoomNumber room = here(world);
    const bool searches =
        !searched_.contains(room) && (defeats_[room] < loses_heart_at || is_arena(room));
    std::vector<Goal> goals;
    world.group<Pickup>().each_ever([&](const Instance& it) {
        const auto* drop = dynamic_cast<const Drop*>(&it);
        if (dynamic_cast<const obj_coin*>(&it) || (drop && !drop->can_be_taken())) return;
        if (searches || dynamic_cast<const Find*>(&it))
            goals.push_back({it.id, grown(it.box(), -inset)});
    });
    world.group<Talker>().each([&](const Instance& it) {
        if (const Talk* talk = talk_of(it); talk && !scene_seen(talk->scene) && room != rm_dadoza)
            goals.push_back({it.id, it.box(), Goal::stand});
    });
    if (!searches) return goals;
    world.group<Enemy>().each_ever([&](const Instance& it) {
        const auto& enemy = static_cast<const Enemy&>(it);
        if (!visit_.skirmish.is_given_up(enemy))
            goals.push_back(visit_.skirmish.approach(hero, enemy));
    });
    world.group<Instance>().each_ever([&](const Instance& it) {
        if (!it.scenery && world.kind_name(it) == "obj_treasurechest")
            goals.push_back({it.id, grown(it.box(), -4 * inset), Goal::stand});
    });
    return goals;
}

// Each side door once, and the booth at every visit.
std::vector<Goal> Traveller::shops() {
    const World& world = game_.world;
    std::vector<Goal> goals;
    if (here(world) == rm_dadoza) {
        shopped_from_.insert(static_cast<RoomNumber>(state.levelcamefrom));
        if (const Instance* booth = game_.find("obj_dadozastore"))
            goals.push_back({booth->id, grown(booth->box(), -inset), Goal::stand});
    }
    if (!shopped_from_.contains(here(world)) && state.beramode != 1)
        world.group<obj_storedoor>().each_ever([&](const Instance& it) {
            goals.push_back({it.id, it.box()});
        });
    return goals;
}

std::vector<Goal> Traveller::ways_on() {
    const World& world = game_.world;
    const RoomNumber room = here(world);
    const bool in_his_chapter = room == bear_chapter_room && state.beramode == 1;
    const std::vector<Link> links = doors_of(room);
    auto leads_on = [&](const obj_warpanywhere& door) {
        if (const auto* exit = dynamic_cast<const obj_storeexit*>(&door)) return exit->onward;
        return is_survival(room) || std::ranges::any_of(links, [&](const Link& it) {
                   return it.to == door.warproom &&
                          it.way == (in_his_chapter ? Link::aside : Link::onward);
               });
    };
    std::vector<Goal> goals;
    world.group<Instance>().each_ever([&](const Instance& it) {
        if (it.scenery) return;
        const auto* door = dynamic_cast<const obj_warpanywhere*>(&it);
        // Where no door leads on, a scene does.
        const bool ends_the_story = links.empty() && !is_bonus(room) && room != rm_dadoza &&
                                    dynamic_cast<const Talker*>(&it);
        if ((door && leads_on(*door)) || ends_the_story ||
            dynamic_cast<const obj_stunnedwren*>(&it) || world.kind_name(it) == "obj_bonuslevelend")
            goals.push_back({it.id, it.box()});
    });
    return goals;
}
