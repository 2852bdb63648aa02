// Checks that one plain jump clears a narrow gap over anything deadly: no roof or tooth of rock
// stops her in mid-air.
#include "game/player/obj_player.h"
#include "tools/checker/body.h"
#include "tools/checker/examination.h"

namespace {

constexpr int max_gap = 80;                  // px from the edge to where she can stand again
constexpr int step_up = 40, step_down = 96;  // px to the floor beyond
constexpr int max_early = 4, max_late = 2;   // frames around the edge in which a press must work
constexpr int longest_flight = 140, longest_steering = 70;  // frames

bool stands(const Examination& exam, int x, int y) {
    const auto floor = exam.report.careful.find(y + static_cast<int>(exam.terrain.body.bottom));
    return floor != exam.report.careful.end() &&
           (floor->second & ~exam.terrain.at(y).deadly & place_at(x)).any();
}

bool looks_like_a_jump(const Examination& exam, const Body& edge, int side) {
    for (int gap = 2 * hero_grid; gap <= max_gap; gap += hero_grid)
        for (int y = edge.y - step_up; y <= edge.y + step_down; ++y)
            if (stands(exam, edge.x + side * gap, y)) return true;
    return false;
}

bool lands(const Terrain& terrain, Body& body, int side, int steers_for) {
    for (int frame = 0; frame < longest_flight && !body.lost; ++frame) {
        body.move(terrain, frame < steers_for ? side : 0, false);
        if (body.stands()) return true;
    }
    return false;
}

// Whether a jump this many frames after the edge, or before it, gets across with some leeway in
// when to let go.
bool jumps_over(const Examination& exam, const Body& edge, int side, int press) {
    int landings = 0;
    for (int steers_for = 0; steers_for < longest_steering && landings < 3; steers_for += 2) {
        Body body = edge;
        body.x += side * walking_speed * std::min(press, 0);
        if (!stands(exam, body.x, body.y)) return true;  // the floor begins later
        for (int frame = 0; frame < press; ++frame) body.move(exam.terrain, side, false);
        body.move(exam.terrain, side, true);
        const bool over =
            lands(exam.terrain, body, side, steers_for) && (body.x - edge.x) * side > 0;
        landings = over ? landings + 1 : 0;
    }
    return landings == 3;
}

void check_edge(Examination& exam, const Body& edge, int side) {
    if (!stands(exam, edge.x, edge.y) || !looks_like_a_jump(exam, edge, side)) return;
    Body falls = edge;
    falls.move(exam.terrain, side, false);
    if (falls.stands() || lands(exam.terrain, falls, side, longest_flight)) return;
    if ((exam.terrain.at(falls.y).deadly & place_at(falls.x)).none()) return;
    for (int press = -max_early; press <= max_late; ++press)
        if (!jumps_over(exam, edge, side, press))
            return exam.fault("a plain jump to the " +
                              std::string(side == left ? "left" : "right") + " from the edge of " +
                              describe(cell_of({edge.x + 0.0, edge.y + cell_size})) +
                              " hits rock and falls short");
}

}  // namespace

void check_jumps(Examination& exam) {
    if (name_starts_with(exam.number, "rm_newzone") || !exam.terrain.rafts.empty()) return;
    Body edge(*exam.room.first<obj_player>());
    edge.speed = hero_gravity, edge.jumps_used = 0, edge.coyote_timer = coyote_frames + 1;
    edge.knockback_frames = 0, edge.lost = false;
    for (const auto& [floor, places] : exam.report.careful)
        for (const int side : {left, right}) {
            const Places edges = places & ~(side == left ? places << 1 : places >> 1);
            edge.y = floor - static_cast<int>(exam.terrain.body.bottom);
            for (std::size_t x = edges._Find_first(); x < edges.size(); x = edges._Find_next(x)) {
                edge.x = static_cast<int>(x) * hero_grid;
                check_edge(exam, edge, side);
            }
        }
}
