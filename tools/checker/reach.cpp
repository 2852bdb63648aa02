#include "tools/checker/reach.h"

namespace {

constexpr int arc_before = 6, arc_after = 8;    // px a frame round the top, for a careful air jump
constexpr std::size_t usual_records = 1 << 17;  // reserving them saves a third of the time
constexpr int speeds = ground_jump + Terrain::fastest;

Places beside(const Places& places) { return places << 1 | places >> 1; }

void note_first(std::optional<Point>& first, const Places& places, int y) {
    if (!first && places.any()) first = {leftmost(places), static_cast<double>(y)};
}

Point point_at(std::size_t x, int y) {
    return {static_cast<double>(x) * hero_grid, static_cast<double>(y)};
}

}  // namespace

Reach::Reach(const Terrain& terrain, Skill skill, std::vector<Standing> from)
    : terrain_(terrain), skill_(skill), next_(std::move(from)), covered_(terrain.rows()) {
    sides_ = terrain.everywhere & ~(terrain.everywhere >> 1 & terrain.everywhere << 1);
    for (auto& it : moving_) it.resize(speeds);
    if (skill.careful) causes_.reserve(usual_records), arrivals_.reserve(usual_records);
    for (const Standing& it : next_) record({0, 1, it.y}, it.places);
}

int Reach::key(const State& at) const {
    return (at.jumps_used * speeds + at.speed + ground_jump) * static_cast<int>(terrain_.rows()) +
           at.y + Terrain::above;
}

std::vector<Reach::Standing>& Reach::moving(int jumps_used, int speed) {
    return moving_[static_cast<std::size_t>(jumps_used)]
                  [static_cast<std::size_t>(speed + ground_jump)];
}

// Keeps how she got there, for path_to(). Nobody asks for a path that takes perfect play.
void Reach::record(const State& at, const Places& places) {
    if (!skill_.careful) return;
    int& latest = seen_[key(at)].latest;
    arrivals_.push_back({at, places, static_cast<int>(causes_.size()) - 1, latest});
    latest = static_cast<int>(arrivals_.size()) - 1;
}

void Reach::explore(int landings) {
    while (!next_.empty() && landings-- > 0) {
        walk(std::exchange(next_, {}));
        for (int used = 0; used < static_cast<int>(moving_.size()); ++used)
            for (int speed = -ground_jump; speed < Terrain::fastest; ++speed) {
                std::vector<Standing>& here = moving(used, speed);
                for (std::size_t i = 0; i < here.size(); ++i) {  // a ceiling adds some
                    const Standing it = here[i];
                    go_on({used, speed, it.y}, it.places);
                }
                here.clear();
            }
    }
}

// Takes the next frame without a jump, and with one.
void Reach::go_on(const State& at, const Places& places) {
    const int used = at.jumps_used;
    const bool sets_off = skill_.careful && at.stands();
    const Terrain::Row& here = terrain_.at(at.y);
    take_frame(at, sets_off ? places & ~here.lane : places, used, at.speed, false);
    if (used >= skill_.jumps) return;
    if (skill_.careful && (at.speed < -arc_before || at.speed > arc_after)) return;
    // Just past an edge she can still jump as if from the ground. A careful player should not need
    // that, so here it is her last jump.
    const bool late = skill_.careful && used == 0 && !sets_off;
    if (late && skill_.jumps == 1) return;
    take_frame(at, sets_off ? places & here.middle : places, late ? skill_.jumps : used + 1,
               -jump_speeds[used], true);
}

Places Reach::walkable_at(int y) const {
    const Terrain::Row& here = terrain_.at(y);
    return here.floor & ~here.walls & ~here.deadly & ~here.doors;
}

// On foot over the whole floor first: then she jumps and falls from all of it at once.
void Reach::walk(const std::vector<Standing>& from) {
    for (const Standing& it : from) {
        const State standing{0, 1, it.y};
        Places& seen = seen_[key(standing)].places;
        const Places walkable = walkable_at(it.y);
        Places all = it.places & ~seen;
        for (Places more = all; more.any();) {
            more = beside(more) & walkable & ~all;
            all |= more;
        }
        all &= ~seen;
        if (all.none()) continue;
        seen |= all;
        if (skill_.careful) causes_.push_back({standing, {}, false, true});
        record(standing, all);
        covered_[terrain_.row(it.y)] |= all;
        standing_[it.y] |= all;
        moving(0, 1).push_back({it.y, all});
    }
}

// As obj_player::step moves her.
void Reach::take_frame(const State& at, const Places& places, int used, int speed, bool jumps) {
    if (places.none()) return;
    const std::size_t arrivals = arrivals_.size();
    if (skill_.careful) causes_.push_back({at, places, jumps, false});
    const int y = at.y, below = static_cast<int>(terrain_.body.bottom),
              head = y + static_cast<int>(terrain_.body.top);
    Places rest = places | (beside(places) & ~terrain_.at(y).walls);
    rest &= terrain_.everywhere;
    for (int height = y; height < y + speed; ++height) {
        if (!terrain_.rafts.empty()) land(height, rest & terrain_.at(height).lane);
        for (const Terrain::Edge& it : terrain_.tops(height + below)) {
            if (it.opposite <= head + speed) continue;  // she falls right through it in one frame
            land(height, rest & it.places);
            rest &= ~it.places;
        }
    }
    for (int bottom = head; bottom > head + speed; --bottom)
        for (const Terrain::Edge& it : terrain_.bottoms(bottom)) {
            arrive({std::max(used, 1), 1, y + bottom - head}, rest & it.places);
            rest &= ~it.places;
        }
    if (Places wet = rest & terrain_.at(y + speed).water; wet.any()) {
        rest &= ~wet;
        for (int height = y; height < y + speed; ++height) {
            land(height, wet & terrain_.at(height + 1).water);
            wet &= ~terrain_.at(height + 1).water;
        }
        note_first(caught_in_water, wet, y);
    }
    const bool in_coyote_time = used == 0 && speed < hero_gravity + coyote_frames;
    arrive({in_coyote_time ? 0 : std::max(used, 1), speed + hero_gravity, y + speed}, rest);
    if (skill_.careful && arrivals_.size() == arrivals) causes_.pop_back();  // it led nowhere new
}

void Reach::arrive(const State& at, Places places) {
    if (places.none()) return;
    if (at.y > terrain_.size.y) return note_first(fell_out, places, at.y);
    if (at.y + terrain_.body.top < 0) note_first(rose_out, places, at.y);
    if (at.y <= -Terrain::above || at.speed >= Terrain::fastest) return;
    const Terrain::Row& here = terrain_.at(at.y);
    if (here.deadly.any())
        places &= ~(skill_.careful ? here.deadly | beside(here.deadly) : here.deadly);
    Places& seen = seen_[key(at)].places;
    places &= ~seen;
    if (places.none()) return;
    seen |= places;
    covered_[terrain_.row(at.y)] |= places;
    record(at, places);
    places &= ~here.doors;
    note_first(left_sideways, places & sides_, at.y);
    if (places.any()) moving(at.jumps_used, at.speed).push_back({at.y, places});
}

void Reach::land(int y, Places places) {
    if (places.none()) return;
    const Terrain::Row& here = terrain_.at(y);
    places &= ~here.deadly;
    covered_[terrain_.row(y)] |= places;
    const State standing{0, 1, y};
    places &= ~seen_[key(standing)].places;
    if (skill_.careful) places &= here.middle | here.doors;
    if (places.none()) return;
    record(standing, places);
    places &= ~here.doors;
    if (!next_.empty() && next_.back().y == y)
        next_.back().places |= places;
    else if (places.any())
        next_.push_back({y, places});
}

bool Reach::was_at(Point at) const {
    return (covered_[terrain_.row(static_cast<int>(at.y))] & place_at(at.x)).any();
}

bool Reach::stood_at(Point at) const {
    const auto floor = standing_.find(static_cast<int>(at.y));
    return floor != standing_.end() && (floor->second & place_at(at.x)).any();
}

bool Reach::touches(const Box& box) const {
    const Places there = places_within(box.left, box.right);
    const auto [first, last] = terrain_.heights_within(box);
    for (int y = first; y <= last; ++y)
        if ((covered_[terrain_.row(y)] & there).any()) return true;
    return false;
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

std::optional<Moves> Reach::path_to(const Box& box) const {
    const Places there = places_within(box.left, box.right);
    const auto [first, last] = terrain_.heights_within(box);
    for (const Arrival& it : arrivals_)
        if (first <= it.at.y && it.at.y <= last && (it.places & there).any())
            return path_from_start(it.at, (it.places & there)._Find_first());
    return std::nullopt;
}

std::optional<Moves> Reach::path_to_stand_at(Point at) const {
    if (!stood_at(at)) return std::nullopt;
    return path_from_start({0, 1, static_cast<int>(at.y)}, place_at(at.x)._Find_first());
}

const Reach::Arrival& Reach::first_arrival(const State& at, std::size_t x) const {
    auto first = static_cast<std::size_t>(seen_.at(key(at)).latest);
    for (auto i = static_cast<int>(first); i >= 0;) {
        const auto index = static_cast<std::size_t>(i);
        if (arrivals_[index].places[x]) first = index;
        i = arrivals_[index].earlier;
    }
    return arrivals_[first];
}

// To the nearest place on this floor where she was before she walked over it.
std::size_t Reach::walk_back(std::size_t x, const Arrival& walk, Moves& moves) const {
    Places landed;
    for (int i = walk.earlier; i >= 0;) {
        const Arrival& it = arrivals_[static_cast<std::size_t>(i)];
        if (it.cause < 0 || !causes_[static_cast<std::size_t>(it.cause)].walked)
            landed |= it.places;
        i = it.earlier;
    }
    landed &= walk.places;
    std::size_t left = x, right = x;
    while (!landed[left] && !landed[right]) {
        if (left > 0 && walk.places[left - 1]) --left;
        if (right + 1 < landed.size() && walk.places[right + 1]) ++right;
    }
    const std::size_t from = landed[left] ? left : right;
    for (std::size_t at = x; at != from; from < x ? --at : ++at)
        moves.push_back({from < x ? 1 : -1, false, point_at(at, walk.at.y), true});
    return from;
}

Moves Reach::path_from_start(State at, std::size_t x) const {
    Moves moves;
    while (true) {
        const Arrival& first = first_arrival(at, x);
        if (first.cause < 0) break;
        const Cause& cause = causes_[static_cast<std::size_t>(first.cause)];
        if (cause.walked) {
            x = walk_back(x, first, moves);
            continue;
        }
        const std::size_t before = cause.places[x]                ? x
                                   : x > 0 && cause.places[x - 1] ? x - 1
                                                                  : x + 1;
        moves.push_back({static_cast<int>(x) - static_cast<int>(before), cause.jumped,
                         point_at(x, at.y), at.stands()});
        x = before;
        at = cause.before;
    }
    std::ranges::reverse(moves);
    return moves;
}
