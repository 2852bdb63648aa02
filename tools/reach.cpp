#include "tools/reach.h"

#include "game/level/rooms/obj_warpanywhere.h"
#include "game/level/scenery/liquids.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/state/state.h"
#include "sprites/hero.h"

namespace {

const Box& body = spr_player.box;
constexpr int above = 160;    // px over the room that she may pass through
constexpr int fastest = 100;  // px a frame, after a fall that no room is high enough for
constexpr int arc_before = 6, arc_after = 8;  // px a frame round the top, for a careful air jump
constexpr double middle_half = 2;             // px to each side of her middle

// The bits of every x whose stretch from left to right overlaps these pixels.
Places places_of(double left, double right, double from, double to) {
    const int first = static_cast<int>(std::floor((from - right) / lattice)) + 1,
              last = static_cast<int>(std::ceil((to - left) / lattice)) - 1;
    Places places;
    for (int i = std::max(first, 0); i <= std::min<int>(last, places.size() - 1); ++i)
        places.set(static_cast<std::size_t>(i));
    return places;
}

Places beside(const Places& places) { return places << 1 | places >> 1; }

std::size_t row(int y) { return static_cast<std::size_t>(std::max(0, y + above)); }

}  // namespace

Places place_at(double x) { return Places{}.set(static_cast<std::size_t>(x / lattice)); }

Places places_within(double left, double right) {
    return places_of(body.left, body.right, left, right);
}

// Into each level at which her box overlaps the area, or comes so near.
void Terrain::mark(const Box& area, Places Level::*what, double near) {
    const Places places = places_within(area.left - near, area.right + near);
    const int first = static_cast<int>(std::floor(area.top - near - body.bottom)) + 1,
              last = static_cast<int>(std::ceil(area.bottom + near - body.top)) - 1;
    for (int y = std::max(first, -above); y <= last && row(y) < levels_.size(); ++y)
        levels_[row(y)].*what |= places;
}

void Terrain::avoid(const Box& area) { mark(area, &Level::deadly); }

Terrain::Terrain(const World& world) : size(world.room.size) {
    everywhere = places_of(-lattice, lattice, 0, size.x);
    const auto rows = row(static_cast<int>(size.y)) + fastest + above;
    levels_.resize(rows);
    tops_.resize(rows);
    bottoms_.resize(rows);

    auto file = [](std::vector<Edge>& edges, int opposite, const Places& places) {
        for (Edge& it : edges)
            if (it.opposite == opposite) {
                it.places |= places;
                return;
            }
        edges.push_back({opposite, places});
    };

    world.group<HeroBlocker>().each_ever([&](Instance& it) { mark(it.box(), &Level::walls); });
    world.group<Solid>().each_ever([&](Instance& it) {
        const Box box = it.box();
        const int top = static_cast<int>(box.top), bottom = static_cast<int>(box.bottom);
        if (top < -above || row(bottom) >= rows) return;
        const Places places = places_within(box.left, box.right);
        file(tops_[row(top)], bottom, places);
        if (static_cast<const Solid&>(it).type == Solid::block)
            file(bottoms_[row(bottom)], top, places);
        const int stands = top - static_cast<int>(body.bottom);
        if (stands < -above) return;
        levels_[row(stands)].floor |= places;
        levels_[row(stands)].middle |= places_of(-middle_half, middle_half, box.left, box.right);
    });
    world.group<obj_waterfill>().each_ever([&](Instance& it) { mark(it.box(), &Level::water); });
    for (std::size_t y = 0; y + 1 < rows; ++y) {  // the hero who swims
        const Places swims = levels_[y + 1].water & ~levels_[y].water;
        levels_[y].floor |= swims;
        levels_[y].middle |= swims;
    }
    // Her places and all edges are whole, so that what is less than a pixel too far never counts.
    world.group<obj_spikes>().each_ever(
        [&](Instance& it) { mark(it.box(), &Level::deadly, deadly_distance + 0.5); });
    if (state.waterwingsunlocked != 1 || is_lava_room(here(world)))
        world.group<obj_watersurface>().each_ever(
            [&](Instance& it) { mark(it.box(), &Level::deadly, deadly_distance + 0.5); });
    world.group<obj_warpanywhere>().each_ever([&](Instance& it) { mark(it.box(), &Level::doors); });
}

const Terrain::Level& Terrain::at(int y) const {
    return levels_[std::min(row(y), levels_.size() - 1)];
}
const std::vector<Terrain::Edge>& Terrain::tops(int y) const {
    return tops_[std::min(row(y), tops_.size() - 1)];
}
const std::vector<Terrain::Edge>& Terrain::bottoms(int y) const {
    return bottoms_[std::min(row(y), bottoms_.size() - 1)];
}

Reach::Reach(const Terrain& terrain, Skill skill, std::vector<Standing> from)
    : terrain_(terrain), skill_(skill), next_(std::move(from)) {
    const std::size_t rows = row(static_cast<int>(terrain.size.y)) + fastest + 1;
    covered_.resize(rows);
    for (auto& speeds : moving_) speeds.resize(ground_jump + fastest);
    for (const Standing& it : next_) arrivals_.push_back({{0, 1, it.y}, it.places, -1});
}

Places& Reach::seen(const State& at) {
    const int speeds = ground_jump + fastest, rows = static_cast<int>(covered_.size());
    return seen_[(at.jumps_used * speeds + at.speed + ground_jump) * rows + at.y + above];
}

void Reach::explore(int landings) {
    while (!next_.empty() && landings-- > 0) {
        std::vector<Standing> from = std::move(next_);
        next_.clear();
        walk(from);
        for (int used = 0; used < 4; ++used)
            for (int speed = -ground_jump; speed < fastest; ++speed) {
                auto& here = moving_[static_cast<std::size_t>(used)]
                                    [static_cast<std::size_t>(speed + ground_jump)];
                for (std::size_t i = 0; i < here.size(); ++i) {
                    const Standing it = here[i];
                    const State at{used, speed, it.y};
                    take_frame(at, it.places, used, speed, false);
                    if (used >= skill_.jumps) continue;
                    Places jumping = it.places;
                    if (skill_.careful && used == 0)
                        jumping &= speed == 1 ? terrain_.at(it.y).middle : Places{};
                    if (skill_.careful && used > 0 && (speed < -arc_before || speed > arc_after))
                        continue;
                    constexpr int jumps[] = {ground_jump, double_jump, triple_jump};
                    if (jumping.any()) take_frame(at, jumping, used + 1, -jumps[used], true);
                }
                here.clear();
            }
    }
}

Places Reach::path_at(int y) const {
    const Terrain::Level& here = terrain_.at(y);
    return here.floor & ~here.walls & ~here.deadly & ~here.doors;
}

// On foot over the whole floor first: then she jumps and falls from all of it at once.
void Reach::walk(std::vector<Standing>& from) {
    for (const Standing& it : from) {
        const Places path = path_at(it.y);
        Places all = it.places;
        for (Places more = all; more.any();) {
            more = beside(more) & path & ~all;
            all |= more;
        }
        const State standing{0, 1, it.y};
        all &= ~seen(standing);
        if (all.none()) continue;
        seen(standing) |= all;
        causes_.push_back({standing, {}, false, true});
        arrivals_.push_back({standing, all, static_cast<int>(causes_.size()) - 1});
        covered_[row(it.y)] |= all;
        standing_[it.y] |= all;
        moving_[0][1 + ground_jump].push_back({it.y, all});
    }
}

// As obj_player::step moves her.
void Reach::take_frame(const State& at, const Places& places, int used, int speed, bool jumps) {
    causes_.push_back({at, places, jumps, false});
    const int y = at.y, feet = y + static_cast<int>(body.bottom),
              head = y + static_cast<int>(body.top);
    Places rest = places | (beside(places) & ~terrain_.at(y).walls);
    rest &= terrain_.everywhere;
    for (int top = feet; top < feet + speed; ++top)
        for (const Terrain::Edge& it : terrain_.tops(top)) {
            if (it.opposite <= head + speed) continue;  // she is past it before she is tested
            const Places stop = rest & it.places;
            if (stop.none()) continue;
            land(top - static_cast<int>(body.bottom), stop);
            rest &= ~stop;
        }
    for (int bottom = head; bottom > head + speed; --bottom)
        for (const Terrain::Edge& it : terrain_.bottoms(bottom)) {
            const Places stop = rest & it.places;
            if (stop.none()) continue;
            arrive({std::max(used, 1), 1, bottom - static_cast<int>(body.top)}, stop);
            rest &= ~stop;
        }
    if (rest.none()) return;
    Places wet = rest & terrain_.at(y + speed).water;
    rest &= ~wet;
    for (int level = y; speed > 0 && level < y + speed && wet.any(); ++level) {
        const Places stop = wet & terrain_.at(level + 1).water;
        if (stop.any()) land(level, stop);
        wet &= ~stop;
    }
    caught_in_water |= wet;
    arrive({std::max(used, 1), speed + falling_faster, y + speed}, rest);
}

void Reach::arrive(const State& at, Places places) {
    if (places.none()) return;
    if (at.y > terrain_.size.y) {
        fell_out |= places;
        return;
    }
    if (at.y < 0) rose_out |= places;
    if (at.y <= -above || at.speed >= fastest) return;
    const Terrain::Level& here = terrain_.at(at.y);
    places &= ~here.deadly;
    if (skill_.careful) places &= ~beside(here.deadly);
    covered_[row(at.y)] |= places;
    Places& seen_before = seen(at);
    places &= ~seen_before;
    if (places.none()) return;
    seen_before |= places;
    arrivals_.push_back({at, places, static_cast<int>(causes_.size()) - 1});
    places &= ~here.doors;
    const Places sides =
        terrain_.everywhere & ~(terrain_.everywhere >> 1 & terrain_.everywhere << 1);
    left_sideways |= places & sides;
    if (places.any())
        moving_[static_cast<std::size_t>(at.jumps_used)]
               [static_cast<std::size_t>(at.speed + ground_jump)]
                   .push_back({at.y, places});
}

void Reach::land(int y, Places places) {
    const Terrain::Level& here = terrain_.at(y);
    places &= ~here.deadly;
    covered_[row(y)] |= places;
    const State standing{0, 1, y};
    places &= ~seen(standing);
    if (skill_.careful) places &= here.middle | here.doors;
    if (places.none()) return;
    arrivals_.push_back({standing, places, static_cast<int>(causes_.size()) - 1});
    places &= ~here.doors;
    if (places.any()) next_.push_back({y, places});
}

bool Reach::was_at(Point at) const {
    return covered_[row(static_cast<int>(at.y))][static_cast<std::size_t>(at.x / lattice)];
}

bool Reach::touches(const Box& box) const {
    const Places there = places_within(box.left, box.right);
    const int first = static_cast<int>(std::floor(box.top - body.bottom)) + 1,
              last = static_cast<int>(std::ceil(box.bottom - body.top)) - 1;
    for (int y = std::max(first, -above); y <= last && row(y) < covered_.size(); ++y)
        if ((covered_[row(y)] & there).any()) return true;
    return false;
}

// To the nearest place on this floor where she was before she walked over it.
std::size_t Reach::walk_back(std::size_t x, int y, std::ptrdiff_t arrival, Tape& tape) const {
    Places landed;
    for (auto it = arrivals_.begin(); it != arrivals_.begin() + arrival; ++it)
        if (it->at.jumps_used == 0 && it->at.y == y &&
            (it->cause < 0 || !causes_[static_cast<std::size_t>(it->cause)].walked))
            landed |= it->places;
    const Places path = path_at(y) | landed;
    for (std::size_t left = x, right = x;;) {
        if (path[left] && left > 0) --left;
        if (path[right] && right + 1 < path.size()) ++right;
        if (!landed[left] && !landed[right]) continue;
        const std::size_t from = landed[left] ? left : right;
        tape.insert(tape.end(), from < x ? x - from : from - x, {from < x ? 1 : -1});
        return from;
    }
}

std::optional<Tape> Reach::way_to(const Box& box) const {
    const Places there = places_within(box.left, box.right);
    auto overlaps = [&](int y) { return y + body.top < box.bottom && y + body.bottom > box.top; };
    const auto end = std::ranges::find_if(arrivals_, [&](const Arrival& it) {
        return overlaps(it.at.y) && (it.places & there).any();
    });
    if (end == arrivals_.end()) return std::nullopt;

    Tape tape;
    State at = end->at;
    std::size_t x = (end->places & there)._Find_first();
    while (true) {
        // The first time that she came here.
        const auto first = std::ranges::find_if(arrivals_, [&](const Arrival& it) {
            return it.at.jumps_used == at.jumps_used && it.at.speed == at.speed &&
                   it.at.y == at.y && it.places[x];
        });
        if (first->cause < 0) break;
        const Cause& cause = causes_[static_cast<std::size_t>(first->cause)];
        if (cause.walked) {
            x = walk_back(x, at.y, first - arrivals_.begin(), tape);
            continue;
        }
        const std::size_t before = cause.places[x] ? x : cause.places[x - 1] ? x - 1 : x + 1;
        tape.push_back({static_cast<int>(x) - static_cast<int>(before), cause.jumped});
        x = before;
        at = cause.before;
    }
    std::ranges::reverse(tape);
    return tape;
}

std::vector<Reach::Standing> Reach::floors() const {
    std::vector<Standing> floors;
    for (const auto& [y, places] : standing_)
        for (std::size_t i = 0; i < places.size(); ++i) {
            if (!places[i]) continue;
            if (i == 0 || !places[i - 1]) floors.push_back({y, {}});
            floors.back().places.set(i);
        }
    return floors;
}
