#pragma once
#include "tools/checker/abilities.h"

#include <bitset>
#include <vector>

// The places at one height. Sideways the hero moves by a step of her grid or not at all, so one
// bit stands for each x.
using Places = std::bitset<1024>;

Places place_at(double x);
Places places_within(double left, double right);  // where her box overlaps these pixels
double leftmost(const Places&);

// Moving blocks that travel side by side.
struct Raft {
    Box start;        // when the terrain was built
    double from, to;  // the left edges at which it turns
    double speed;     // at which it sets off

    Box after(int frames) const;
    Box lane() const { return {from, start.top, to + start.right - start.left, start.bottom}; }
};

// What the hero meets at each height, from the collision boxes of the room as it stands. A raft's
// whole lane counts as a floor that she may land on or fall through: rides.h sees to the timing.
class Terrain {
public:
    static constexpr int above = 160;    // px above the room that she may pass through
    static constexpr int fastest = 100;  // px a frame, after a fall that no room is high enough for

    enum Change { none, gates_broken, lava_harmless, lava_drained };
    explicit Terrain(const World&, Abilities = abilities_now(), Change = none);

    struct Row {
        Places walls, water, deadly, doors;
        Places floor;   // where she can stand
        Places middle;  // where she stands with ground under her middle
        Places lane;    // where she can stand only while a raft is there
    };
    const Row& at(int y) const { return rows_[row(y)]; }
    void avoid(const Box&);  // as if it were deadly

    // Pieces of the same height side by side, filed by their upper and by their lower edge.
    struct Edge {
        int opposite;
        Places places;
    };
    const std::vector<Edge>& tops(int y) const { return tops_[row(y)]; }
    const std::vector<Edge>& bottoms(int y) const { return bottoms_[row(y)]; }

    std::size_t rows() const { return rows_.size(); }
    std::size_t row(int y) const {
        return std::min(static_cast<std::size_t>(std::max(0, y + above)), rows() - 1);
    }
    Box body_at(Point at) const { return body.moved(at.x, at.y); }
    std::pair<int, int> heights_within(
        const Box&) const;  // first and last at which she overlaps it
    std::optional<Point> floor_below(Point, int farthest) const;  // where she comes to stand

    Box body;
    Point size;
    Places everywhere;
    std::vector<Raft> rafts;
    void find_rafts(const World&);  // where they are by now

private:
    void mark(const Box&, Places Row::*what, double near = 0);
    void add_solid(const Box&, bool holds_from_below);
    void add_lanes();

    std::vector<Row> rows_;
    std::vector<std::vector<Edge>> tops_, bottoms_;
};
