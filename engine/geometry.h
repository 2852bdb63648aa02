#pragma once
#include <algorithm>
#include <cmath>

// Sums of fractions that should be equal differ by less than this.
constexpr double tolerance = 1e-5;
inline bool equal(double a, double b) { return std::abs(a - b) < tolerance; }

constexpr double degree = 3.14159265358979323846 / 180;

struct Point {
    double x = 0, y = 0;
};

struct Box {
    double left = 0, top = 0, right = 0, bottom = 0;

    bool operator==(const Box&) const = default;
    bool overlaps(const Box& other) const {  // edges that only meet do not overlap
        return left < other.right - tolerance && other.left < right - tolerance &&
               top < other.bottom - tolerance && other.top < bottom - tolerance;
    }
    bool contains(Point at) const {
        return left <= at.x && at.x < right && top <= at.y && at.y < bottom;
    }
    double gap(const Box& other) const {
        const double dx = std::max({0.0, other.left - right, left - other.right});
        const double dy = std::max({0.0, other.top - bottom, top - other.bottom});
        return dx == 0 ? dy : dy == 0 ? dx : std::hypot(dx, dy);
    }
    bool crossed_by(Point from, Point to) const;
    Point centre() const { return {(left + right) / 2, (top + bottom) / 2}; }
    Point size() const { return {right - left, bottom - top}; }
    Box moved(double dx, double dy) const { return {left + dx, top + dy, right + dx, bottom + dy}; }
};

// The collision box of a rotated sprite.
struct RotatedBox {
    Point centre, half;           // half of its width and of its height
    double cosine = 1, sine = 0;  // of its angle

    bool overlaps(const RotatedBox&) const;
    bool contains(Point) const;
    bool crossed_by(Point from, Point to) const;

private:
    Point to_local(Point) const;  // measured from the centre, along its sides
};
