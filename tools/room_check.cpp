#include "tools/room_check.h"

#include "fonts.h"
#include "game/enemies/enemy.h"
#include "game/level/pickups/finds.h"
#include "game/level/rooms/obj_warpanywhere.h"
#include "game/level/rooms/obj_zonezoom.h"
#include "game/level/rooms/travel.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "game/story/talker.h"
#include "sprites/hero.h"

#include <fstream>
#include <sstream>

namespace {

constexpr int jumps_at_first = 2, jumps_later = 3;
constexpr int frames_before_a_door = 10;  // within them a door leads to the next room's start
constexpr double enemy_aside = 5 * cell_size, enemy_above = 3 * cell_size;
constexpr double talk_distance = 100;
constexpr double card_distance = 45, hud_height = 24;
constexpr int card_frames = 50;  // until its name fades
constexpr int dull = 14;         // cells of floor without anything
constexpr int deep = 4;          // cells: below that the screen shows nothing of a drop
constexpr Point smallest{512, 384};
constexpr double widest = 2400;  // that a drifting backdrop covers

struct Foe {
    char letter;
    int floor;         // cells that it needs to patrol; 0: it doesn't
    RoomNumber first;  // none before it
};
constexpr Foe foes[] = {
    {'w', 4, rm_level1},   {'k', 4, rm_level3},   {'b', 0, rm_level6},   {'s', 0, rm_level9},
    {'p', 5, rm_level12},  {'x', 0, rm_level20},  {'e', 0, rm_level26},  {'h', 5, rm_level37},
    {'r', 0, rm_level71},  {'y', 5, rm_level72},  {'t', 0, rm_level85},  {'f', 5, rm_level100},
    {'H', 0, rm_townplus}, {'B', 0, rm_townplus}, {'S', 5, rm_townplus}, {'C', 0, rm_townplus},
    {'E', 4, rm_townplus}, {'M', 5, rm_townplus}, {'D', 5, rm_townplus}, {'Y', 5, rm_townplus},
    {'R', 5, rm_townplus},
};
const Foe* find_foe(char letter) {
    const auto* it = std::ranges::find(foes, letter, &Foe::letter);
    return it == std::end(foes) ? nullptr : it;
}

constexpr std::string_view finds[] = {
    "obj_findpowerup", "obj_shotgun",       "obj_assaultrifle",   "obj_rocketlauncher",
    "obj_pickupbomb",  "obj_spikegun",      "obj_boomerang",      "obj_flamethrower",
    "obj_pickupmine",  "obj_bladegun",      "obj_laser",          "obj_sniperrifle",
    "obj_pickupbow",   "obj_collectrecord", "obj_collectfeather", "obj_collectorb",
    "obj_collectfenn", "obj_bonuslevelend"};
constexpr std::string_view characters[] = {"obj_zudav", "obj_dadozafind", "obj_checkpoint"};
constexpr std::string_view ground = "#O=XZL", deadly = "^~", treasures = "o*+$";

bool holds(std::string_view letters, char letter) { return letters.find(letter) != letters.npos; }
template <std::size_t size>
bool holds(const std::string_view (&kinds)[size], std::string_view kind) {
    return std::ranges::count(kinds, kind) > 0;
}

std::string told(const std::string& kind, Point at) {
    std::ostringstream text;
    text << kind << " at " << at.x << ',' << at.y;
    return text.str();
}

Box body_at(Point at) { return spr_player.box.moved(at.x, at.y); }

bool is_bears(RoomNumber room) {
    return std::string(room_name(room)).find("vodo") != std::string::npos;
}

bool is_on_road(RoomNumber room) {
    return within(regular_twin(room), rm_town, rm_finalboss) && !is_bears(room);
}

int jumps_in(RoomNumber number) {
    const RoomNumber room = regular_twin(number);
    const bool found = (is_on_road(room) && room > rm_level20) ||
                       within(room, rm_bonus1, rm_bonus4) ||
                       within(room, rm_newzone1, rm_newzone15);
    return found ? jumps_later : jumps_at_first;
}

bool swims_in(RoomNumber number) { return is_on_road(number) && regular_twin(number) > rm_level58; }

struct Goal {
    std::string name;
    Box box;
};

class Examiner {
public:
    Examiner(RoomNumber number, const RoomFile& file, const std::vector<Point>& landings)
        : number_(number),
          file_(file),
          room_(number),
          arena_(room_.first<Enemy>() && !has_door()),
          terrain_((room_.clear_the_way(), room_)) {
        if (file.start) arrivals_.push_back(*file.start);
        for (const Point it : landings)
            if (!file.start || it.x != file.start->x || it.y != file.start->y)
                arrivals_.push_back(it);
        room_.group<obj_warpanywhere>().each_ever(
            [this](Instance& it) { doors_.push_back(static_cast<const obj_warpanywhere*>(&it)); });
    }

    RoomReport examine() {
        if (doors_.empty()) fault("there is no way out");
        if (arrivals_.empty()) fault("no start, and no door leads here");
        check_plan();
        for (const Point it : arrivals_) check_arrival(it);
        each_cell([this](int column, int row, char letter) {
            if (const Foe* foe = find_foe(letter)) check_foe(*foe, column, row);
            if (letter == '$') check_chest(column, row);
        });
        check_talks();
        if (report_.faults.empty()) {  // else it would all be told twice
            check_every_input();
            check_ways();
            check_drops();
            note_dull_floors();
        }
        return std::move(report_);
    }

private:
    void fault(const std::string& what) { report_.faults.push_back(what); }
    void note(const std::string& what) { report_.notes.push_back(what); }
    bool has_door() const {
        return std::ranges::count(file_.things, "door", &RoomFile::Thing::kind);
    }

    template <class Do> void each_cell(Do act) const {
        for (int row = 0; row < static_cast<int>(file_.map.size()); ++row)
            for (int column = 0; column < static_cast<int>(file_.map[0].size()); ++column)
                act(column, row, file_.cell(column, row));
    }
    std::string told_cell(int column, int row) const {
        return kind_on_map(file_.cell(column, row)) + (" in cell " + std::to_string(column)) + ',' +
               std::to_string(row);
    }
    bool is_ground(int column, int row) const { return holds(ground, file_.cell(column, row)); }

    // The columns that somebody on this cell's floor may walk through.
    std::pair<int, int> patrol(int column, int row) const {
        auto goes_on = [&](int at) { return !is_ground(at, row) && is_ground(at, row + 1); };
        int first = column, last = column;
        while (goes_on(first - 1)) --first;
        while (goes_on(last + 1)) ++last;
        return {first, last};
    }

    void check_plan() {
        const Point size = file_.size();
        if (size.x < smallest.x || size.y < smallest.y) fault("the room is smaller than a screen");
        if (size.x > widest && !has_still_backdrop(number_))
            fault("the room is wider than its backdrop");

        std::ifstream plan("tools/room_plan.txt");
        for (std::string line; std::getline(plan, line);) {
            std::istringstream words(line);
            std::string name, start, kind;
            words >> name >> start;
            if (name != room_name(number_)) continue;
            Point at;
            char comma = 0;
            std::istringstream(start) >> at.x >> comma >> at.y;
            if (comma && (!file_.start || file_.start->x != at.x || file_.start->y != at.y))
                fault("the start must be " + start);
            while (words >> kind)
                if (std::ranges::count(file_.things, kind, &RoomFile::Thing::kind) != 1)
                    fault("there must be one " + kind);
        }
        if (arena_ || !is_on_road(number_)) return;
        for (const int step : {-1, 1}) {  // the road takes its rooms in the order of their numbers
            auto next = number_;
            do next = static_cast<RoomNumber>(next + step);
            while (is_bears(next));
            if (is_on_road(next) && !std::ranges::count(doors_, next, &obj_warpanywhere::warproom))
                fault(std::string("there is no door to ") + room_name(next));
        }
    }

    void check_arrival(Point at) {
        const std::string where = told("the arrival", at);
        if (std::fmod(at.x, lattice) != 0)
            return fault(where + " is off the lattice: x must be a multiple of 4");
        const Terrain::Level& level = terrain_.at(static_cast<int>(at.y));
        const auto x = static_cast<std::size_t>(at.x / lattice);
        if (level.walls[x])
            fault(where + " lies in a wall");
        else if (!level.floor[x])
            fault(where + " has no floor");
        if (level.deadly[x]) fault(where + " is deadly");
        for (const obj_warpanywhere* door : doors_)
            if (door->box().gap(body_at(at)) < frames_before_a_door * walking_speed)
                fault(where + " is too close to a door");
        each_cell([&](int column, int row, char letter) {
            const Foe* foe = find_foe(letter);
            if (!foe) return;
            const double dx = std::abs((column + 0.5) * cell_size - at.x),
                         dy = std::abs(row * cell_size - at.y);
            const auto [first, last] = patrol(column, row);
            if (dx < enemy_aside && dy < enemy_above)
                fault(where + " is too close to " + told_cell(column, row));
            else if (foe->floor && dy < cell_size && first <= at.x / cell_size &&
                     at.x / cell_size < last + 1)
                fault(where + " lies on the way of " + told_cell(column, row));
        });
    }

    void check_foe(const Foe& foe, int column, int row) {
        const std::string who = told_cell(column, row);
        if (is_on_road(number_) && number_ < foe.first) fault(who + " is not known yet");
        if (is_ground(column, row - 1)) fault(who + " has no room for what it leaves");
        if (!foe.floor) return;
        if (!is_ground(column, row + 1)) fault(who + " stands on nothing");
        const auto [first, last] = patrol(column, row);
        if (last - first + 1 < foe.floor)
            fault(who + " needs " + std::to_string(foe.floor) + " cells of floor");
    }

    void check_chest(int column, int row) {
        for (const int side : {-1, 1})
            if (!is_ground(column + side, row) &&
                !(is_ground(column + side, row + 1) && is_ground(column + 2 * side, row + 1)))
                return fault(told_cell(column, row) +
                             " needs two cells of floor on both sides, or its prizes fall");
    }

    void check_talks() {
        for (const RoomFile::Thing& it : file_.things) {
            if (!holds(characters, it.kind)) continue;
            const Terrain::Level& level = terrain_.at(static_cast<int>(it.y));
            const std::string who = told(it.kind, {it.x, it.y});
            const Places here = place_at(it.x);
            if ((level.walls & here).any()) fault(who + " stands in a wall");
            if ((level.floor & here).none()) fault(who + " has no floor");
            if (it.kind != "obj_zudav") continue;
            const Box near = body_at({it.x, it.y});
            for (const obj_warpanywhere* door : doors_)
                if (door->box().gap(near) < talk_distance) fault(who + " talks at a door");
            each_cell([&](int column, int row, char letter) {
                const Box danger{column * cell_size, row * cell_size, (column + 1) * cell_size,
                                 (row + 1) * cell_size};
                if (holds(deadly, letter) && danger.gap(near) < talk_distance)
                    fault(who + " talks beside " + told_cell(column, row));
            });
        }
    }

    bool leaves(const Reach& reach) const {
        return std::ranges::any_of(
            doors_, [&](const obj_warpanywhere* it) { return reach.touches(it->box()); });
    }

    // Whatever is pressed in whichever frame.
    void check_every_input() {
        std::vector<Reach::Standing> from;
        for (const Point it : arrivals_) from.push_back({static_cast<int>(it.y), place_at(it.x)});
        Reach anything(terrain_, {jumps_, false}, from);
        anything.explore();
        report_.anything = anything.standing();
        auto tell = [&](const Places& places, const std::string& what) {
            if (places.any())
                fault(what + " at x " + std::to_string(places._Find_first() * lattice));
        };
        tell(anything.fell_out, "she falls out of the room");
        tell(anything.rose_out, "she gets above the room");
        tell(anything.left_sideways, "no wall ends the room");
        tell(anything.caught_in_water, "she is caught in water");
        if (arena_) check_closed_arena(from);

        std::map<int, Places> good;
        for (const Reach::Standing& floor : anything.floors()) {
            Reach on(terrain_, {jumps_}, {floor});
            auto gets_on = [&] {
                return leaves(on) || std::ranges::any_of(on.standing(), [&](const auto& it) {
                           return (good[it.first] & it.second).any();
                       });
            };
            do on.explore(1);
            while (!gets_on() && !on.done());
            if (gets_on())
                good[floor.y] |= floor.places;
            else
                fault("there is no way on from the floor at y " +
                      std::to_string(floor.y + static_cast<int>(feet_below)) + ", x " +
                      std::to_string(floor.places._Find_first() * lattice));
        }
    }

    void check_closed_arena(const std::vector<Reach::Standing>& from) {
        const VisitedRoom fight(number_);
        const Terrain terrain(fight);
        Reach before(terrain, {jumps_, false}, from);
        before.explore();
        if (std::ranges::all_of(
                doors_, [&](const obj_warpanywhere* it) { return before.touches(it->box()); }))
            fault("the arena is open before its boss is beaten");
    }

    std::vector<Goal> goals() const {
        std::vector<Goal> goals;
        for (const obj_warpanywhere* it : doors_)
            goals.push_back(
                {std::string("the door to ") + room_name(static_cast<RoomNumber>(it->warproom)),
                 it->box()});
        for (const RoomFile::Thing& it : file_.things)
            if (holds(finds, it.kind) || holds(characters, it.kind))
                goals.push_back({told(it.kind, {it.x, it.y}), body_at({it.x, it.y})});
        each_cell([&](int column, int row, char letter) {
            if (holds(treasures, letter))
                goals.push_back({told_cell(column, row),
                                 Box{8, 8, 24, 24}.moved(column * cell_size, row * cell_size)});
        });
        return goals;
    }

    // By a player with some slack.
    void check_ways() {
        const Point home = arrivals_[0];
        const Reach::Skill skill{jumps_};
        Reach reach(terrain_, skill, {{static_cast<int>(home.y), place_at(home.x)}});
        reach.explore();
        report_.careful = reach.standing();
        for (const Goal& goal : goals()) {
            const std::optional<Tape> way = reach.way_to(goal.box);
            if (!way)
                fault(goal.name + " cannot be reached");
            else if (const Point end = play(*way); !body_at(end).overlaps(goal.box))
                fault("the way to " + goal.name + " ends at " + told("her", end));
            else
                report_.ways.push_back({goal.name, *way});
        }
        std::ranges::stable_sort(report_.ways, std::greater{}, [](const RoomReport::Way& it) {
            return it.goal.starts_with("the door") ? it.hands.size() : 0;
        });

        check_name_card(reach);

        for (const Point from : arrivals_) {
            if (from.x == home.x && from.y == home.y) continue;
            Reach other(terrain_, skill, {{static_cast<int>(from.y), place_at(from.x)}});
            other.explore();
            const auto at = other.standing().find(static_cast<int>(home.y));
            if (at != other.standing().end() && (at->second & place_at(home.x)).any()) continue;
            for (const Goal& goal : goals())
                if (!other.touches(goal.box))
                    fault(goal.name + " cannot be reached from " + told("the arrival", from));
        }
    }

    Point play(const Tape& way) const {
        VisitedRoom room(number_);
        room.clear_the_way();
        room.first<obj_player>()->remove_all<obj_warpanywhere>();
        for (const Move& it : way) room.play(it);
        const auto* hero = room.first<obj_player>();
        return {hero->x, hero->y};
    }

    // Whose name a card tells must be told on the screen, with nothing before it.
    void check_name_card(const Reach& reach) {
        const auto card = std::ranges::find(file_.things, "obj_enemyintro", &RoomFile::Thing::kind);
        if (card == file_.things.end()) return;
        const Box near{card->x - card_distance, card->y - card_distance, card->x + card_distance,
                       card->y + card_distance};
        const std::optional<Tape> way = reach.way_to(near);
        if (!way) return fault("she does not pass the name card");
        for (const auto& [layout, view] : {std::pair{'A', 0}, {'B', 1}, {'C', 3}, {'D', 6}}) {
            const std::string wrong = read_name_card(*way, view);
            if (wrong.empty()) continue;
            if (layout == 'A') return fault(wrong);
            note(wrong + " on layout " + layout);  // the longest names hardly fit the narrowest
        }
    }

    // She comes that way and runs on, over whatever stands before her. Tells what is wrong.
    std::string read_name_card(const Tape& way, int shown_view) const {
        VisitedRoom room(number_);
        room.shown_view = shown_view;
        room.clear_the_way();
        int read = 0;
        for (std::size_t frame = 0; read < card_frames; ++frame) {
            const auto* hero = room.first<obj_player>();
            if (!hero || frame > way.size() + card_frames) return "the name card tells nothing";
            const bool blocked = hero->grounded && hero->touching<HeroBlocker>(8 * hero->facing, 0);
            room.play(frame < way.size() ? way[frame] : Move{hero->facing, blocked});
            const std::optional<Box> name = name_on_card(room);
            if (!name) continue;
            const Box view = room.view().box();
            if (name->left < view.left || name->right > view.right || name->bottom > view.bottom ||
                name->top < view.top + hud_height)
                return "the card's name is off the screen or under the HUD in its frame " +
                       std::to_string(read);
            bool hidden = false;
            room.group<Solid>().each(
                [&](const Instance& it) { hidden = hidden || it.box().overlaps(*name); });
            if (hidden) return "ground hides the card's name";
            ++read;
        }
        return {};
    }

    static std::optional<Box> name_on_card(const World& room) {
        for (int i = 0; i < room.display.size(); ++i)
            if (const Drawing& it = room.display[i]; it.what == Drawing::text && it.font == &font4)
                return Box{it.x, it.y,
                           it.x + font4.width(std::string(room.display.text(it)).c_str()),
                           it.y + font4.height};
        return std::nullopt;
    }

    // Edges from which she falls without seeing into what.
    void check_drops() {
        std::map<std::string, std::string> columns;
        each_cell([&](int column, int row, char letter) {
            const auto floor = report_.careful.find((row - 1) * static_cast<int>(cell_size));
            if (floor == report_.careful.end() || holds(ground, file_.cell(column, row - 1)) ||
                !holds(ground, letter) ||
                (floor->second & place_at((column + 0.5) * cell_size)).none())
                return;
            for (const int side : {-1, 1}) {
                const int beside = column + side;
                if (is_ground(beside, row) || is_ground(beside, row - 1)) continue;
                int below = row;
                while (!is_ground(beside, below) && !holds(deadly, file_.cell(beside, below)))
                    ++below;
                if (below - row <= deep) continue;
                if (holds(deadly, file_.cell(beside, below)))
                    fault("she falls blindly onto " + told_cell(beside, below));
                each_cell([&](int at, int floor_row, char other) {
                    const Foe* foe = floor_row == below - 1 ? find_foe(other) : nullptr;
                    if (!foe || !foe->floor) return;
                    const auto [first, last] = patrol(at, floor_row);
                    if (first <= beside && beside <= last)
                        columns[told_cell(at, floor_row)] += ' ' + std::to_string(column);
                });
            }
        });
        for (const auto& [foe, from] : columns)
            note("she falls blindly to " + foe + " from columns" + from);
    }

    void note_dull_floors() {
        for (const auto& [y, places] : report_.careful) {
            const int row = y / static_cast<int>(cell_size);
            int length = 0, longest = 0;
            for (int column = 0; column < static_cast<int>(file_.map[0].size()); ++column) {
                bool empty = (places & place_at((column + 0.5) * cell_size)).any();
                for (int above = row - 3; above <= row; ++above)
                    empty = empty && (above < 0 || file_.cell(column, above) == '.');
                for (const RoomFile::Thing& it : file_.things)
                    empty = empty && !(static_cast<int>(it.x / cell_size) == column &&
                                       std::abs(it.y - y) < 3 * cell_size);
                length = empty ? length + 1 : 0;
                longest = std::max(longest, length);
            }
            if (longest > dull)
                note(std::to_string(longest) + " cells of empty floor in row " +
                     std::to_string(row + 1));
        }
    }

    RoomNumber number_;
    const RoomFile& file_;
    int jumps_ = file_.jumps ? file_.jumps : jumps_in(number_);
    VisitedRoom room_;
    bool arena_;
    Terrain terrain_;
    std::vector<Point> arrivals_;
    std::vector<const obj_warpanywhere*> doors_;
    RoomReport report_;
};

}  // namespace

bool is_played(RoomNumber room) {
    return room != rm_start && room != rm_expansionending &&
           !within(room, rm_ending, rm_endingregular);
}

VisitedRoom::VisitedRoom(RoomNumber room) {
    set_save_folder({});  // nothing is loaded, nothing kept
    load_game();
    state.tjumpactive = jumps_in(room) == jumps_later;
    state.waterwingsunlocked = swims_in(room);
    state.warpfrommap = 1;
    create<obj_player>(0, 0);
    go_to_room(*this, room);
    run_frame();
    first<obj_player>()->remove_all<obj_zonezoom>();
    run_frame();  // and she stands
}

void VisitedRoom::clear_the_way() { first<obj_player>()->remove_all<AnyOf<Enemy, Find, Talker>>(); }

void VisitedRoom::play(const Move& move) {
    input.let_go();
    if (move.side) input.press(move.side < 0 ? Key::left : Key::right);
    if (move.jump) input.press(Key::space);
    run_frame();
}

std::map<RoomNumber, std::vector<Point>> find_landings() {
    std::map<RoomNumber, std::vector<Point>> landings;
    auto add = [&](int room, Point at) { landings[static_cast<RoomNumber>(room)].push_back(at); };
    for (int i = 0; i < room_count; ++i) {
        const auto room = static_cast<RoomNumber>(i);
        const std::optional<RoomFile> file = is_played(room) ? read_room_file(room) : std::nullopt;
        if (!file) continue;
        bool has_door = false;
        for (const RoomFile::Thing& it : file->things)
            if (it.kind == "door") {
                has_door = true;
                if (const auto landing = landing_of(*file, it)) add(landing->room, landing->at);
            }
        if (has_door) continue;
        VisitedRoom arena(room);
        arena.clear_the_way();
        arena.group<obj_warpanywhere>().each([&](const Instance& it) {
            const auto& door = static_cast<const obj_warpanywhere&>(it);
            add(door.warproom, {door.warpx, door.warpy});
        });
    }
    return landings;
}

RoomReport check_room(RoomNumber room, const std::vector<Point>& landings) {
    const std::optional<RoomFile> file = read_room_file(room);
    if (!file || !load_room(room)) return {.faults = {"the file cannot be read"}};
    return Examiner(room, *file, landings).examine();
}
