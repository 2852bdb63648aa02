#include "game/level/scenery/wall_ornaments.h"

#include "game/depths.h"
#include "game/level/room_files/legend.h"
#include "game/level/room_files/traits.h"
#include "game/level/scenery/art_sets.h"
#include "game/level/scenery/scenery.h"

#include <algorithm>

namespace {

// Cells.
constexpr int spacing = 5, row_spacing = 4;
constexpr int thickest_shell = 4;  // of a tower or a trunk; more ground is a hill

constexpr Sprite two_cells{"two_cells", "", 1, {32, 64}, {}, {0, 0, 32, 64}};

const Named<obj_wallornament, obj_wallopening> named;

struct Plan {
    const std::vector<std::string>& rows;

    char cell(int column, int row) const {
        const bool inside =
            row >= 0 && row < std::ssize(rows) && column >= 0 && column < std::ssize(rows[0]);
        return inside ? rows[static_cast<std::size_t>(row)][static_cast<std::size_t>(column)] : '#';
    }
    bool is(int column, int row, std::string_view letters) const {
        return letters.find(cell(column, row)) != letters.npos;
    }

    // Whether an ornament fits: off the floor, where it would be taken for a door, and with wall
    // all round its rim.
    bool fits(int column, int row) const {
        for (int x = column - 1; x <= column + 1; ++x)
            if (!is(x, row - 1, ":#") || !is(x, row, ":") || !is(x, row + 1, ":")) return false;
        return is(column, row + 2, ":");
    }

    bool air_towards(int side, int column, int row) const {
        for (int shell = 0; shell <= thickest_shell; column += side) {
            const char it = cell(column, row);
            if (is_wall(it) || is_tank(it))
                ++shell;
            else if (it != ':' && !hides_back_wall(it))
                return true;
        }
        return false;
    }

    // A window needs air on both sides of the wall: on one side only it is a cave's mouth.
    bool is_freestanding(int column, int row) const {
        return air_towards(-1, column, row) && air_towards(1, column, row) &&
               air_towards(-1, column, row + 1) && air_towards(1, column, row + 1);
    }
};

}  // namespace

obj_wallornament::obj_wallornament() { become_scenery(*this, two_cells, depths::back_wall - 1); }

void obj_wallornament::created() {
    const WallFace& face = wall_face(traits_here(*world).ground);
    tint = face.tint;
    show_variant(*this, *face.ornaments);
}

void obj_wallopening::created() {
    obj_wallornament::created();
    show_variant(*this, *wall_face(traits_here(*world).ground).openings);
}

// From the floors upward, each row of them in the middle of its stretch of wall.
std::vector<OrnamentPlace> place_ornaments(const std::vector<std::string>& rows) {
    const Plan plan{rows};
    std::vector<OrnamentPlace> places;
    for (int row = static_cast<int>(rows.size()) - 1; row >= 0; --row) {
        auto free = [&](int column) {
            return plan.fits(column, row) &&
                   std::ranges::none_of(places, [&](const OrnamentPlace& it) {
                       return std::abs(it.column - column) < spacing && it.row - row < row_spacing;
                   });
        };
        for (int first = 0; first < std::ssize(rows[0]); ++first) {
            if (!free(first)) continue;
            int last = first;
            while (free(last + 1)) ++last;
            for (int column = first + (last - first) % spacing / 2; column <= last;
                 column += spacing)
                places.push_back({column, row, plan.is_freestanding(column, row)});
            first = last;
        }
    }
    return places;
}
