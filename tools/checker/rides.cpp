#include "tools/checker/rides.h"

#include <span>

namespace {

constexpr int longest_wait = 1200;  // frames
constexpr double foothold = 12;     // px from her middle to a raft's end: all of her is on it
constexpr int jumps_again_at = 2;   // px a frame, just past the top of an arc

using Flight = std::span<const Move>;  // from one floor to the next

class Rider {
public:
    Rider(const Terrain& terrain, Point from, int jumps)
        : at(from), terrain_(&terrain), jumps_(jumps), raft_(raft_under(from)) {
        if (raft_) seat_ = from.x - raft_->start.left;
    }

    // False if she is stranded.
    bool follow(const Moves& path, bool may_stray) {
        for (auto first = path.begin(); first != path.end();) {
            const auto last =
                std::find_if(first, path.end() - 1, [](const Move& it) { return it.stands; });
            if (!take({first, last + 1}) && !(may_stray && hop_to(*last))) return false;
            at = last->to;
            first = last + 1;
        }
        return true;
    }

    Moves moves;
    Point at;  // on the path that she follows

private:
    int now() const { return static_cast<int>(moves.size()); }

    bool take(Flight flight) {
        const Move& end = flight.back();
        if (flight.size() == 1 && end.stands) {  // a step: on a raft she is carried instead
            if (!raft_) moves.push_back(end);
            return true;
        }
        const Raft* target = end.stands ? raft_under(end.to) : nullptr;
        for (int when = now(); when < now() + longest_wait; ++when)
            if (fly(flight, at, when, target)) return true;
        return raft_ && target && leap(end.to.y, *target);
    }

    // Tries shorter jumps by way of other floors: the longest ones leave no choice of moment.
    bool hop_to(const Move& end) {
        for (int jumps = 1; jumps < jumps_; ++jumps) {
            Reach reach(*terrain_, {jumps}, {Reach::at(at)});
            reach.explore();
            const std::optional<Moves> path =
                end.stands ? reach.path_to_stand_at(end.to) : std::nullopt;
            if (Rider tried = *this; path && tried.follow(*path, false)) {
                *this = tried;
                return true;
            }
        }
        return false;
    }

    const Raft* raft_under(Point place) const {
        if ((terrain_->at(static_cast<int>(place.y)).lane & place_at(place.x)).none())
            return nullptr;
        for (const Raft& it : terrain_->rafts)
            if (it.lane().contains({place.x, place.y + terrain_->body.bottom})) return &it;
        return nullptr;
    }

    static bool carries(const Box& raft, double x) {
        return raft.left + foothold <= x && x <= raft.right - foothold;
    }

    bool is_clear(Flight flight, Point from, int when, const Raft* target) const {
        for (const Move& move : flight) {
            Box swept = terrain_->body_at(move.to);
            swept.top = std::min(swept.top, from.y + terrain_->body.top);
            swept.bottom = std::max(swept.bottom, from.y + terrain_->body.bottom) + 1;
            swept.left -= 2 * hero_grid;
            swept.right += 2 * hero_grid;
            for (const Raft& raft : terrain_->rafts) {
                const bool on_it = (&raft == raft_ && &move == &flight.front()) ||
                                   (&raft == target && move.to.y == flight.back().to.y &&
                                    &move >= &flight.back() - 1);
                if (!on_it && raft.after(when).overlaps(swept)) return false;
            }
            from = move.to;
            ++when;
        }
        return true;
    }

    // If she can set off in that frame, she waits for it and does. Otherwise false.
    bool fly(Flight flight, Point from, int when, const Raft* target) {
        const int ends = when + static_cast<int>(flight.size());
        if (target && !carries(target->after(ends - 1), flight.back().to.x)) return false;
        // In the frame of her jump the raft still carries her.
        const double seat = raft_ ? from.x - raft_->after(when + 1).left : seat_;
        const int steps = static_cast<int>(std::abs(seat - seat_)) / hero_grid;
        if (raft_ && (!carries(raft_->after(when + 1), from.x) || now() + steps > when))
            return false;
        if (!is_clear(flight, from, when, target)) return false;

        moves.insert(moves.end(), static_cast<std::size_t>(steps),
                     {seat > seat_ ? 1 : -1, false, from, true});
        moves.resize(static_cast<std::size_t>(when), {0, false, from, true});
        moves.insert(moves.end(), flight.begin(), flight.end());
        raft_ = target;
        // If she is level with it a frame before she lands, it already carries her.
        const bool level = flight.size() > 1 && flight.end()[-2].to.y == flight.back().to.y;
        seat_ = target ? flight.back().to.x - target->after(level ? ends - 1 : ends).left : 0;
        return true;
    }

    // Straight up and down onto this height, with this many jumps.
    static Moves arc(double from, double to, int jumps) {
        Moves flight;
        int speed = jumps_again_at, used = 0;
        for (double y = from; flight.empty() || !flight.back().stands; speed += hero_gravity) {
            const bool jumps_now = speed == jumps_again_at && used < jumps;
            if (jumps_now) speed = -jump_speeds[used++];
            if (speed > jumps_again_at && y > to) return {};
            const bool lands = speed > 0 && y <= to && y + speed > to;
            y = lands ? to : y + speed;
            flight.push_back({0, jumps_now, {0, y}, lands});
        }
        return flight;
    }

    // Rafts might never meet where their lanes come closest: she aims for where `target` will be.
    bool leap(double height, const Raft& target) {
        for (int jumps = 1; jumps <= jumps_; ++jumps) {
            Moves flight = arc(at.y, height, jumps);
            const int frames = static_cast<int>(flight.size());
            for (int when = now(); frames > 0 && when < now() + longest_wait; ++when) {
                const Box own = raft_->after(when + 1), other = target.after(when + frames - 1);
                const double aim =
                    std::clamp(own.left, other.left + foothold, other.right - foothold);
                const Point from{std::clamp(aim, own.left + foothold, own.right - foothold), at.y};
                if (steer(flight, from, aim) && fly(flight, from, when, &target)) return true;
            }
        }
        return false;
    }

    bool steer(Moves& flight, Point last, double aim) const {
        for (Move& move : flight) {
            move.side = (aim > last.x) - (aim < last.x);
            move.to.x = last.x + move.side * walking_speed;
            for (const double y : {last.y, move.to.y}) {
                const Terrain::Row& here = terrain_->at(static_cast<int>(y));
                const auto x = static_cast<std::size_t>(move.to.x / hero_grid);
                if (here.walls[x] || here.deadly[x]) return false;
            }
            for (double y = last.y; y < move.to.y; ++y) {  // a plank would catch her
                const Terrain::Row& here = terrain_->at(static_cast<int>(y));
                if ((here.floor & ~here.lane & place_at(move.to.x)).any()) return false;
            }
            last = move.to;
        }
        return true;
    }

    const Terrain* terrain_;
    int jumps_;
    const Raft* raft_;  // the one that she stands on
    double seat_ = 0;   // px from its left end to her
};

}  // namespace

TimedPath time_rides(const Moves& path, Point from, const Terrain& terrain, int jumps) {
    if (terrain.rafts.empty()) return {path};
    Rider rider(terrain, from, jumps);
    if (!rider.follow(path, true)) return {rider.moves, rider.at};
    return {rider.moves};
}
