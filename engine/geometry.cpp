#include "engine/geometry.h"

bool Box::crossed_by(Point from, Point to) const {
    // Where the line enters and leaves the box: 0 is the line's start, 1 its end.
    double enter = 0, leave = 1;
    auto clip = [&](double start, double delta, double low, double high) {
        // The border of two boxes belongs to one, as in contains(), or a line could slip through.
        if (delta == 0) return low <= start && start < high;
        const double a = (low - start) / delta, b = (high - start) / delta;
        enter = std::max(enter, std::min(a, b));
        leave = std::min(leave, std::max(a, b));
        return enter < leave;
    };
    return clip(from.x, to.x - from.x, left, right) && clip(from.y, to.y - from.y, top, bottom);
}

Point RotatedBox::to_local(Point at) const {
    const double dx = at.x - centre.x, dy = at.y - centre.y;
    return {dx * cosine - dy * sine, dx * sine + dy * cosine};
}

bool RotatedBox::contains(Point at) const {
    const Point p = to_local(at);
    return std::abs(p.x) < half.x && std::abs(p.y) < half.y;
}

bool RotatedBox::crossed_by(Point from, Point to) const {
    return Box{-half.x, -half.y, half.x, half.y}.crossed_by(to_local(from), to_local(to));
}

bool RotatedBox::overlaps(const RotatedBox& other) const {
    // Two rectangles are apart if a line parallel to one of their sides fits between them.
    auto apart = [](const RotatedBox& a, const RotatedBox& b) {
        const Point offset = a.to_local(b.centre);
        const double c = std::abs(a.cosine * b.cosine + a.sine * b.sine),
                     s = std::abs(a.sine * b.cosine - a.cosine * b.sine);
        return std::abs(offset.x) >= a.half.x + b.half.x * c + b.half.y * s - tolerance ||
               std::abs(offset.y) >= a.half.y + b.half.x * s + b.half.y * c - tolerance;
    };
    return !apart(*this, other) && !apart(other, *this);
}
