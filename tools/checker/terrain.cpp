#include "tools/checker/terrain.h"

#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/room_files/traits.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"

namespace {

constexpr double middle_half = 2;   // px to each side of her middle
constexpr double raft_margin = 10;  // px of raft to each side of her middle

// The bits of every x at which a body from `left` to `right` of it overlaps these pixels.
Places places_of(double left, double right, double from, double to) {
    const int first = static_cast<int>(std::floor((from - right) / hero_grid)) + 1,
              last = static_cast<int>(std::ceil((to - left) / hero_grid)) - 1;
    Places places;
    for (int i = std::max(first, 0); i <= std::min<int>(last, places.size() - 1); ++i)
        places.set(static_cast<std::size_t>(i));
    return places;
}

void add_edge(std::vector<Terrain::Edge>& edges, int opposite, const Places& places) {
    const auto same = std::ranges::find(edges, opposite, &Terrain::Edge::opposite);
    if (same == edges.end())
        edges.push_back({opposite, places});
    else
        same->places |= places;
}

}  // namespace

Places place_at(double x) { return places_of(-1, 1, x, x + 1); }

Places places_within(double left, double right) {
    const Box& body = Abilities{}.body();  // the bear is as wide
    return places_of(body.left, body.right, left, right);
}

double leftmost(const Places& places) {
    return static_cast<double>(places._Find_first()) * hero_grid;
}

Box Raft::after(int frames) const {
    const double length = to - from;
    if (length <= 0) return start;
    // There and back is one round.
    const double begun = speed > 0 ? start.left - from : 2 * length - (start.left - from);
    const double round = std::fmod(begun + std::abs(speed) * frames, 2 * length);
    return start.moved(from + std::min(round, 2 * length - round) - start.left, 0);
}

Terrain::Terrain(const World& world, Abilities hero, Change change)
    : body(hero.body()), size(world.room.size) {
    everywhere = places_of(-hero_grid, hero_grid, 0, size.x);
    rows_.resize(static_cast<std::size_t>(size.y) + fastest + above + above);
    tops_.resize(rows());
    bottoms_.resize(rows());

    auto stays = [&](const Instance& it) {
        return !dynamic_cast<const obj_movingplat*>(&it) &&
               !(change == gates_broken && dynamic_cast<const Gate*>(&it));
    };
    world.group<HeroBlocker>().each_even_asleep([&](Instance& it) {
        if (stays(it)) mark(it.box(), &Row::walls);
    });
    world.group<Solid>().each_even_asleep([&](Instance& it) {
        if (stays(it)) add_solid(it.box(), static_cast<const Solid&>(it).type == Solid::block);
    });

    // Her positions and all edges are whole pixels, so less than a pixel too far never counts.
    auto kills = [&](Instance& it) { mark(it.box(), &Row::deadly, deadly_distance + 0.5); };
    world.group<obj_spikes>().each_even_asleep(kills);
    if (change != lava_drained) {
        world.group<obj_waterfill>().each_even_asleep(
            [&](Instance& it) { mark(it.box(), &Row::water); });
        if (traits_here(world).lava ? change != lava_harmless : !hero.swims)
            world.group<obj_watersurface>().each_even_asleep(kills);
    }
    for (std::size_t y = 0; y + 1 < rows(); ++y) {  // she swims on top of it
        const Places swims = rows_[y + 1].water & ~rows_[y].water;
        rows_[y].floor |= swims;
        rows_[y].middle |= swims;
    }
    world.group<Instance>().each_even_asleep([&](Instance& it) {
        if (dynamic_cast<const obj_warpanywhere*>(&it) ||
            world.kind_name(it) == "obj_bonuslevelend")
            mark(it.box(), &Row::doors);
    });
    find_rafts(world);
    add_lanes();
}

std::pair<int, int> Terrain::heights_within(const Box& area) const {
    return {std::max(-above, static_cast<int>(std::floor(area.top - body.bottom)) + 1),
            std::min(static_cast<int>(rows()) - above - 1,
                     static_cast<int>(std::ceil(area.bottom - body.top)) - 1)};
}

// Marks the heights at which her box overlaps the area, or comes this near.
void Terrain::mark(const Box& area, Places Row::*what, double near) {
    const Places places = places_within(area.left - near, area.right + near);
    const auto [first, last] = heights_within({0, area.top - near, 0, area.bottom + near});
    for (int y = first; y <= last; ++y) rows_[row(y)].*what |= places;
}

void Terrain::avoid(const Box& area) { mark(area, &Row::deadly); }

void Terrain::add_solid(const Box& box, bool holds_from_below) {
    const int top = static_cast<int>(box.top), bottom = static_cast<int>(box.bottom);
    const Places places = places_within(box.left, box.right);
    add_edge(tops_[row(top)], bottom, places);
    if (holds_from_below) add_edge(bottoms_[row(bottom)], top, places);
    Row& stands = rows_[row(top - static_cast<int>(body.bottom))];
    stands.floor |= places;
    stands.middle |= places_of(-middle_half, middle_half, box.left, box.right);
}

void Terrain::find_rafts(const World& world) {
    rafts.clear();
    std::vector<Raft> blocks;
    world.group<obj_movingplat>().each_even_asleep([&](Instance& it) {
        const auto& block = static_cast<const obj_movingplat&>(it);
        blocks.push_back({block.box(), block.leftclamp, block.rightclamp, block.next_move()});
    });
    std::ranges::sort(blocks, {}, [](const Raft& it) { return it.start.left; });
    for (const Raft& block : blocks) {
        const auto raft = std::ranges::find_if(rafts, [&](const Raft& it) {
            const double width = it.start.right - it.start.left;
            return it.start.top == block.start.top && it.start.right == block.start.left &&
                   it.from + width == block.from && it.to + width == block.to &&
                   it.speed == block.speed;
        });
        if (raft == rafts.end())
            rafts.push_back(block);
        else
            raft->start.right = block.start.right;
    }
}

// Gaps separate a lane from the ledges and lanes beside it: she hops on and off a raft, and never
// waits where one would drag or shove her.
void Terrain::add_lanes() {
    auto row_of = [&](const Raft& it) -> Row& {
        return rows_[row(static_cast<int>(it.start.top - body.bottom))];
    };
    auto reach_of = [](const Raft& it) { return places_within(it.lane().left, it.lane().right); };
    for (const Raft& it : rafts) {
        Places places = places_of(raft_margin, -raft_margin, it.lane().left, it.lane().right);
        for (const Raft& other : rafts)
            if (&other != &it && other.start.top == it.start.top) places &= ~reach_of(other);
        row_of(it).lane |= places & ~row_of(it).floor & ~row_of(it).walls;
    }
    for (const Raft& it : rafts) {
        const Places reach = reach_of(it);
        const auto [first, last] = heights_within({0, it.start.top - 1, 0, it.start.bottom});
        for (int y = first; y <= last; ++y) {
            Row& here = rows_[row(y)];
            here.floor = (here.floor & ~reach) | here.lane;
            here.middle = (here.middle & ~reach) | here.lane;
        }
    }
}

std::optional<Point> Terrain::floor_below(Point from, int farthest) const {
    const Places there = place_at(from.x);
    for (int y = static_cast<int>(from.y); y <= from.y + farthest; ++y) {
        if ((at(y).walls & there).any()) break;
        if ((at(y).floor & ~at(y).lane & there).any()) return Point{from.x, static_cast<double>(y)};
    }
    return std::nullopt;
}
