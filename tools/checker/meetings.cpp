// Checks that anyone who follows the road meets the room's character in the way his talk needs, and
// can read the name on the room's card.
#include "fonts.h"
#include "game/enemies/enemy.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"
#include "game/side.h"
#include "game/story/talks.h"
#include "tools/checker/found_paths.h"

namespace {

constexpr Point in_sight{7 * cell_size, 4 * cell_size};  // of anyone passing
constexpr int longest_detour = 180;                      // frames
constexpr double run_up = 6 * cell_size;
constexpr double card_distance = 45, hud_height = 24;
constexpr int card_frames = 50;  // until its name fades

Box sight_round(Point at) {
    return {at.x - in_sight.x, at.y - in_sight.y, at.x + in_sight.x, at.y + in_sight.y};
}

// Whether the quickest way on passes within sight of a place, or a detour to it is hardly longer.
bool is_on_road(const Examination& exam, const FoundPaths& paths, Point at,
                const Moves& path_there) {
    const auto on = std::ranges::find(exam.exits, Link::onward, &Examination::Exit::way);
    const std::optional<Moves> road =
        on == exam.exits.end() ? std::nullopt : paths.path_to(on->box);
    if (!road || path_there.empty() ||
        std::ranges::any_of(*road, [&](const Move& it) { return sight_round(at).contains(it.to); }))
        return true;
    const auto floor = exam.terrain.floor_below(path_there.back().to, static_cast<int>(in_sight.y));
    if (!floor) return false;
    const Abilities by_then = abilities_found_in(exam.number).value_or(exam.abilities);
    const std::optional<Moves> rest = FoundPaths(exam, by_then, *floor).path_to(on->box);
    return rest && path_there.size() + rest->size() <= road->size() + longest_detour;
}

// The path with the fewest landings gets there in mid-jump. A player walks up, over the floor
// below.
Moves on_foot(const Examination& exam, const FoundPaths& paths, Point goal, const Moves& flying) {
    const Point above{std::round(goal.x / hero_grid) * hero_grid, goal.y - cell_size};
    const std::optional<Point> floor =
        exam.terrain.floor_below(above, static_cast<int>(in_sight.y));
    if (!floor || !paths.stood_at(*floor)) return flying;
    Point before = exam.arrivals[0];
    for (const Move& it : flying)
        if (std::abs(it.to.x - goal.x) > run_up / 2) before = it.to;
    const int side = before.x < goal.x ? right : left;

    Point from = *floor;
    while (std::abs(from.x - floor->x) < run_up && from.x != exam.arrivals[0].x &&
           paths.stood_at({from.x - side * hero_grid, from.y}))
        from.x -= side * hero_grid;
    Moves path = *paths.path_to_stand_at(from);
    for (; from.x != floor->x; from.x += side * hero_grid)
        path.push_back({side, false, {from.x + side * hero_grid, from.y}, true});
    return path;
}

// Has a character's place and shape, and says nothing.
struct StandIn : Instance {
    Sprite shape{"stand-in", "", 1, {}, {}, {}};
};

bool opens_talk(const FoundPaths& paths, const Moves& moves, const Talk& talk,
                const VisitedRoom::Snapshot& opener) {
    const std::unique_ptr<VisitedRoom> room = paths.room_at_start();
    auto& who = room->create<StandIn>(opener.at.x, opener.at.y);
    who.shape.box = opener.box.moved(-who.x, -who.y);
    who.mask = &who.shape;
    return opens(talk, who) || std::ranges::any_of(moves, [&](const Move& it) {
               room->play(it);
               return opens(talk, who);
           });
}

void check_talk(Examination& exam, const FoundPaths& paths, const Talk& talk) {
    const VisitedRoom::Snapshot* opener = exam.room.snapshot_of(talk.opener);
    if (!opener || talk.reach == 0) return;  // he comes later, or speaks wherever she is
    const std::string who = describe(opener->kind, opener->in_file);
    if (opens_talk(paths, exam.report.road, talk, *opener)) return;

    std::optional<Moves> path = paths.path_to(opener->box);
    if (!path) path = paths.path_to(grown(opener->box, talk.reach / std::sqrt(2)));
    if (!path) return exam.fault("she can't get close enough to talk to " + who);
    if (!opens_talk(paths, paths.timed(on_foot(exam, paths, opener->at, *path)), talk, *opener))
        exam.fault("she gets to " + who + ", but no talk starts: she must come within " +
                   std::to_string(std::lround(talk.reach)) + " px" +
                   (talk.hero_faces == left    ? ", facing left"
                    : talk.hero_faces == right ? ", facing right"
                                               : "") +
                   ", and game/story/talks.cpp may set other conditions");
    else if (!is_on_road(exam, paths, opener->at, *path))
        exam.fault(who + " is too far off the road");
    else
        exam.note("the quickest way passes " + who + " without starting the talk");
}

Box name_of(const NameCard& it) {
    return {it.at.x, it.at.y, it.at.x + font4.width(it.enemy->name), it.at.y + font4.height};
}

bool is_hidden(const World& room, const Box& name) {
    bool hidden = false;
    room.group<Solid>().each_even_asleep(
        [&](const Instance& it) { hidden = hidden || (it.scenery && it.box().overlaps(name)); });
    return hidden;
}

// She goes to the card and runs on, jumping over whatever is in her way. Returns what is wrong.
std::string read_card(const FoundPaths& paths, const Moves& moves, const NameCard& card, int view) {
    const std::unique_ptr<VisitedRoom> room = paths.room_at_start();
    room->shown_view = view;
    const Box name = name_of(card);
    int read = 0;
    for (std::size_t frame = 0; read < card_frames; ++frame) {
        const auto* hero = room->first<obj_player>();
        if (!hero || frame > moves.size() + card_frames)
            return "she passes obj_enemyintro, but the name never appears";
        const bool blocked = hero->grounded && hero->touching<HeroBlocker>(8 * hero->facing, 0);
        room->play(frame < moves.size() ? moves[frame] : Move{hero->facing, blocked});
        if (state.*card.enemy->met != 1) continue;
        const Box seen = room->view().box();
        if (name.left < seen.left || name.right > seen.right || name.bottom > seen.bottom ||
            name.top < seen.top + hud_height)
            return "the card's name, from " + describe(card.at) + " to " +
                   describe(Point{name.right, name.bottom}) + ", is out of view " +
                   std::to_string(read) + " frames after it appears: with her in " +
                   describe(cell_of(room->hero())) + " the screen shows " +
                   describe(Point{seen.left, seen.top + hud_height}) + " to " +
                   describe(Point{seen.right, seen.bottom});
        ++read;
    }
    return {};
}

void check_card(Examination& exam, const FoundPaths& paths, const NameCard& name) {
    const VisitedRoom::Snapshot* card = exam.room.snapshot_of("obj_enemyintro");
    if (!card) return;
    if (is_hidden(exam.room, name_of(name)))
        exam.fault(describe("ground hides the card's name", name.at));
    const Point at = card->at;
    const std::optional<Moves> path = paths.path_to(grown({at.x, at.y, at.x, at.y}, card_distance));
    if (!path || !is_on_road(exam, paths, at, *path))
        return exam.fault(describe(card->kind, card->in_file) + " is too far off the road");
    const Moves moves = paths.timed(on_foot(exam, paths, at, *path));
    for (const auto& [layout, view] : {std::pair{'A', 0}, {'B', 1}, {'C', 3}, {'D', 6}}) {
        const std::string wrong = read_card(paths, moves, name, view);
        if (wrong.empty()) continue;
        if (layout == 'A') return exam.fault(wrong);
        exam.note(std::string("on layout ") + layout + ' ' + wrong);  // long names hardly fit
    }
}

}  // namespace

void check_meetings(Examination& exam, const FoundPaths& from_start) {
    const RoomTraits& room = traits_of(exam.number);
    for (const Talk& it : room.talks) check_talk(exam, from_start, it);
    if (room.card) check_card(exam, from_start, *room.card);
}
