#include "engine/geometry.h"

bool Box::crossed_by(Point from, Point to) const {
    // Where the line enters and leaves the box: 0 is the line's start, 1 its end.
    double enter = 0, leave = 1;
    auto clip = [&](double start, double way, double low, double high) {
        // The border of two boxes belongs to one, as in contains(), or a line could slip through.
        if (way == 0) return low <= start && start < high;
        const double a = (low - start) / way, b = (high - start) / way;
        enter = std::max(enter, std::min(a, b));
        leave = std::min(leave, std::max(a, b));
        return enter < leave;
    };
    return clip(from.x, to.x - from.x, left, right) && clip(from.y, to.y - from.y, top, bottom);
}

Point Outline::inside(Point at) const {
    const double dx = at.x - centre.x, dy = at.y - centre.y;
    return {dx * cosine - dy * sine, dx * sine + dy * cosine};
}

bool Outline::contains(Point at) const {
    const Point p = inside(at);
    return std::abs(p.x) < half.x && std::abs(p.y) < half.y;
}

bool Outline::crossed_by(Point from, Point to) const {
    return Box{-half.x, -half.y, half.x, half.y}.crossed_by(inside(from), inside(to));
}

bool Outline::overlaps(const Outline& other) const {
    // Two rectangles are apart if a line parallel to one of their sides fits between them.
    auto apart = [](const Outline& a, const Outline& b) {
        const Point way = a.inside(b.centre);
        const double c = std::abs(a.cosine * b.cosine + a.sine * b.sine),
                     s = std::abs(a.sine * b.cosine - a.cosine * b.sine);
        return std::abs(way.x) >= a.half.x + b.half.x * c + b.half.y * s - dust ||
               std::abs(way.y) >= a.half.y + b.half.x * s + b.half.y * c - dust;
    };
    return !apart(*this, other) && !apart(other, *this);
}
