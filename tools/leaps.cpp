// Tells gaps over deadly ground that look like a plain jump, but at which a plain jump fails: a
// roof or a tooth of rock stops her in the air.
#include "game/player/obj_player.h"
#include "tools/checker/roads.h"
#include "tools/checker/visit.h"
#include "tools/player/moving/landing.h"

#include <filesystem>
#include <iostream>

constexpr int plain_gap = 128, step_up = 40;  // px
constexpr int earliest = 14;                  // frames before the edge

static bool dies(const Terrain& t, const Body& b) {
    return b.lost && (t.at(b.y).deadly & place_at(b.x)).any();
}

// Jumps at the first frame, again at these speeds, and holds the side for so long.
static std::optional<Point> leap(const Terrain& t, Body b, int side, int hold, int jumps,
                                 int again) {
    b.move(t, side, true);
    for (int f = 1; f < 140 && !b.stands() && !b.lost; ++f) {
        const bool jump = b.jumps_used < jumps && b.speed >= again;
        b.move(t, f < hold ? side : 0, jump);
    }
    if (!b.stands() || b.lost) return std::nullopt;
    return Point{double(b.x), double(b.y)};
}

int main() {
    std::filesystem::current_path(SOURCE_FOLDER);
    for (const RoomNumber number : all_rooms()) {
        if (!is_played(number) || number != regular_twin(number) || is_arena(number) ||
            is_survival(number))
            continue;
        const Abilities abilities = abilities_in(number);
        VisitedRoom room(number);
        room.clear_the_way();
        const Terrain t(room, abilities);
        if (!t.rafts.empty()) continue;
        Reach reach(t, {abilities.jumps}, {Reach::at(room.hero())});
        reach.explore();
        for (const auto& floor : reach.floors()) {
            const int first = static_cast<int>(floor.places._Find_first()) * lattice;
            const int last = first + lattice * (static_cast<int>(floor.places.count()) - 1);
            for (const int side : {left, right}) {
                const int edge = side == right ? last : first;
                Body at(*room.first<obj_player>());
                at.y = floor.y, at.speed = 0, at.jumps_used = 0, at.x = edge, at.pushed = 0,
                at.lost = false;
                Body falls = at;
                for (int f = 0; f < 140 && !falls.lost && (f < 2 || !falls.stands()); ++f)
                    falls.move(t, side, false);
                if (!dies(t, falls)) continue;
                // where the next floor begins
                int gap = 0;
                for (int d = lattice * 3; d <= plain_gap && !gap; d += lattice)
                    for (int dy = -step_up; dy <= 96 && !gap; ++dy)
                        if (reach.stood_at({double(edge + side * d), double(floor.y + dy)}))
                            gap = d;
                if (!gap) continue;
                int one = 0, two = 0;
                for (int k = 0; k < earliest; ++k) {
                    Body b = at;
                    b.x = edge - side * lattice * k;
                    if (b.x < first || b.x > last) break;
                    auto works = [&](int jumps, int again) {
                        int row = 0;
                        for (int hold = 2; hold <= 70; hold += 2) {
                            const auto to = leap(t, b, side, hold, jumps, again);
                            row = to && (to->x - edge) * side >= gap - lattice ? row + 1 : 0;
                            if (row == 3) return true;
                        }
                        return false;
                    };
                    one += works(1, 0);
                    two += works(2, 0) || works(2, 6) || works(2, 12);
                }
                if (one <= 4)
                    std::cout << room_name(number) << " cell " << (edge / 32) << ','
                              << (floor.y + 32) / 32 << (side == right ? " right" : " left")
                              << " gap " << gap << " px: plain jump works in " << one
                              << " frames, with another in the air in " << two << '\n';
            }
        }
    }
}
