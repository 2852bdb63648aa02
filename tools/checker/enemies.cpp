// Checks that she has already met each kind of enemy, that each has the ground that it needs, and
// that they leave her a moment's peace when she comes in.
#include "game/enemies/enemy.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/scenery/solids.h"
#include "game/state/state.h"
#include "tools/checker/examination.h"

namespace {

constexpr double safe_distance_x = 5 * cell_size, safe_distance_y = 3 * cell_size;
constexpr int looks_about_for = 300;                // frames
constexpr int settles_in = 300, watched_for = 300;  // frames
constexpr double min_patrol = 32;                   // px

// The room with this enemy's name card; none if no room has it.
std::optional<RoomNumber> first_with(const EnemyTraits& enemy) {
    const auto& rooms = road();
    const auto it = std::ranges::find_if(rooms, [&](RoomNumber room) {
        const auto& card = traits_of(room).card;
        return card && card->enemy == &enemy;
    });
    return it == rooms.end() ? std::nullopt : std::optional(*it);
}

struct Placed {
    std::string_view kind;
    const EnemyTraits& traits;
    int column, row;

    std::string name() const { return std::string(kind) + " in " + describe(Cell{column, row}); }
    bool is_prototype() const { return prototypes.has(traits.foe); }
    bool patrols() const { return traits.floor_cells > 1; }
};

// All enemies in the room, on its map and listed below it.
std::vector<Placed> enemies_in(const Examination& exam) {
    std::vector<Placed> all;
    auto add = [&](std::string_view kind, Cell at) {
        const std::string_view enemy = kind == "obj_triggerslime" ? "obj_minicarl" : kind;
        const auto it = std::ranges::find(enemy_kinds(), enemy, &EnemyKind::name);
        if (it != enemy_kinds().end() && it->traits.met)
            all.push_back({kind, it->traits, at.column, at.row});
    };
    exam.each_cell([&](int column, int row, char letter) {
        if (const char* kind = kind_on_map(letter)) add(kind, {column, row});
    });
    for (const RoomFile::Thing& it : exam.file.things) add(it.kind, cell_of({it.x, it.y}));
    return all;
}

// A merman placed on a pool walks on it, from bank to bank.
bool wades(const Examination& exam, const Placed& it) {
    return it.traits.foe == Foe::merman && exam.is_one_of("~", it.column, it.row + 1);
}

bool is_carried_in(const Examination& exam, const Placed& it, int column) {
    return wades(exam, it) ? exam.is_one_of("~", column, it.row + 1)
                           : exam.is_ground(column, it.row + 1);
}

Patrol patrol_of(const Examination& exam, const Placed& enemy) {
    Patrol it{enemy.name(), enemy.row, enemy.column, enemy.column};
    auto goes_on = [&](int at) {
        return !exam.is_ground(at, it.row) && is_carried_in(exam, enemy, at);
    };
    while (goes_on(it.first - 1)) --it.first;
    while (goes_on(it.last + 1)) ++it.last;
    return it;
}

bool has_hit_points(const Examination& exam, const EnemyTraits& enemy) {
    if (is_survival(exam.number) || is_expansion(exam.number))
        return true;  // there, each kind has one number for all rooms
    if (Foes{Foe::hop_bot, Foe::spider}.has(enemy.foe)) return true;  // these set their own
    return !enemy.hp || find_hp(*enemy.hp, room_name(exam.number));
}

void check_kind(Examination& exam, const Placed& it) {
    const RoomNumber room = exam.number;
    if (regular_twin(room) == rm_town || room == rm_dadoza || is_bonus(room))
        exam.fault(it.name() + " must go: this room is meant to be safe");
    else if (const auto first = first_with(it.traits); !first)
        exam.fault(it.name() + " is never introduced: no room has its name card");
    else if ((is_story(room) || it.is_prototype()) && comes_before(room, *first))
        exam.fault(it.name() + " appears too early: it is introduced in " + room_name(*first));
    else if (!has_hit_points(exam, it.traits))
        exam.fault(it.name() +
                   " has no hit points for this room: choose another kind, or add the room to its "
                   "table in game/enemies");
}

// A walker mistakes a moving block that comes up to its floor for more floor, and falls when the
// block leaves.
bool leads_onto_a_block(const Examination& exam, const Patrol& way) {
    return std::ranges::any_of(exam.terrain.rafts, [&](const Raft& it) {
        const Box lane = it.lane();
        return lane.top == (way.row + 1) * cell_size &&
               (lane.left == (way.last + 1) * cell_size || lane.right == way.first * cell_size);
    });
}

void check_ground(Examination& exam, const Placed& it) {
    const int column = it.column, row = it.row, floor = it.traits.floor_cells;
    if (exam.is_wall(column, row)) return exam.fault(it.name() + " is inside a wall");
    if (floor == on_ceiling) {
        if (!exam.is_ground(column, row - 1)) exam.fault(it.name() + " has nothing to hang from");
        return;
    }
    if (exam.is_ground(column, row - 1))
        exam.fault(it.name() + " needs a free cell above it for what it drops");
    if (floor == 0) return;
    if (!is_carried_in(exam, it, column)) return exam.fault(it.name() + " stands on nothing");
    const Patrol way = patrol_of(exam, it);
    if (way.last - way.first + 1 < floor)
        exam.fault(it.name() + " needs " + std::to_string(floor) + " cells of floor");
    if (it.patrols() && leads_onto_a_block(exam, way))
        exam.fault(it.name() + " walks off onto a moving block: end its floor with a boulder");
}

void check_arrival_distance(Examination& exam, const Placed& it, Point arrival) {
    const double dx = std::abs((it.column + 0.5) * cell_size - arrival.x),
                 dy = std::abs(it.row * cell_size - arrival.y);
    const Patrol way = patrol_of(exam, it);
    const int column = cell_of(arrival).column;
    if (dx < safe_distance_x && dy < safe_distance_y)
        exam.fault(describe("the arrival point", arrival) + " is too close to " + it.name());
    else if (it.traits.floor_cells > 0 && dy < cell_size && way.first <= column &&
             column <= way.last)
        exam.fault(describe("the arrival point", arrival) + " is in the path of " + it.name());
}

// Nothing comes for her or hits her from afar before she has had time to look round.
void check_safe_arrival(Examination& exam, Point arrival) {
    VisitedRoom room(exam.number, exam.abilities, arrival);
    room.remove_what_stops_her();
    for (int frame = 0; frame < looks_about_for; ++frame) {
        const std::string danger = room.nearest_danger();
        const double hearts = state.health;
        room.run_frame();
        if (state.health < hearts)
            return exam.fault(danger + " hurts her while she just stands at " +
                              describe("the arrival point", arrival));
    }
}

// Left to themselves, patrolling enemies keep moving, and none strays into the ground.
void check_patrols(Examination& exam) {
    struct Watched {
        std::string name;
        bool patrols;
        double leftmost, rightmost;
    };
    std::map<int, Watched> all;
    VisitedRoom room(exam.number);
    room.first<obj_player>()->remove();
    room.create<KeepsRoomAwake>(0, 0);
    room.wake_all();
    for (int frame = -settles_in; frame < watched_for; ++frame) {
        room.run_frame();
        room.group<Enemy>().each([&](Instance& it) {
            const EnemyTraits& traits = static_cast<Enemy&>(it).traits;
            if (!traits.met) return;
            const Cell at = cell_of({it.x, it.box().bottom - cell_size});
            const Placed placed{room.kind_name(it), traits, at.column, at.row};
            Watched& seen =
                all.try_emplace(it.id, Watched{placed.name(), placed.patrols()}).first->second;
            if (it.at<Solid>({it.x, it.y})) exam.fault(seen.name + " strays into the ground");
            if (frame <= 0) seen.leftmost = seen.rightmost = it.x;
            seen.leftmost = std::min(seen.leftmost, it.x);
            seen.rightmost = std::max(seen.rightmost, it.x);
        });
    }
    for (const auto& [id, it] : all)
        if (it.patrols && it.rightmost - it.leftmost < min_patrol)
            exam.fault(it.name + " only twitches on the spot: it needs more floor or headroom");
}

}  // namespace

std::vector<Patrol> patrols_in(const Examination& exam) {
    std::vector<Patrol> patrols;
    for (const Placed& it : enemies_in(exam))
        if (it.traits.floor_cells > 0) patrols.push_back(patrol_of(exam, it));
    return patrols;
}

void check_enemies(Examination& exam) {
    const std::vector<Placed> enemies = enemies_in(exam);
    for (const Placed& it : enemies) {
        check_kind(exam, it);
        check_ground(exam, it);
        for (const Point arrival : exam.arrivals) check_arrival_distance(exam, it, arrival);
    }
    if (std::ranges::count_if(enemies, &Placed::is_prototype) > 1)
        exam.fault("a room can have only one prototype");
    if (is_arena(exam.number)) return;
    for (const Point arrival : exam.arrivals) check_safe_arrival(exam, arrival);
    check_patrols(exam);
}
