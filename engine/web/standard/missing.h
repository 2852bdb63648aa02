#pragma once
// What the game uses and the browser's C++ library does not have yet. The compiler includes this
// before everything else. Whatever a newer library provides is left out.
#include <algorithm>
#include <charconv>
#include <cstdio>
#include <cstdlib>
#include <functional>
#include <iterator>
#include <string>

#if _LIBCPP_VERSION < 16000
namespace std::ranges {

template <class At, class End, class Value, class Part = identity>
auto find(At at, End end, const Value& value, Part part) {
    return std::find_if(at, end, [&](auto&& it) { return std::invoke(part, it) == value; });
}
template <class Range, class Value, class Part = identity>
auto find(Range&& range, const Value& value, Part part = {}) {
    return ranges::find(std::begin(range), std::end(range), value, part);
}
template <class Range, class Test, class Part = identity>
auto find_if(Range&& range, Test test, Part part = {}) {
    return std::find_if(std::begin(range), std::end(range), [&](auto&& it) {
        return static_cast<bool>(std::invoke(test, std::invoke(part, it)));
    });
}
template <class Range, class Test, class Part = identity>
auto count_if(Range&& range, Test test, Part part = {}) {
    return std::count_if(std::begin(range), std::end(range), [&](auto&& it) {
        return static_cast<bool>(std::invoke(test, std::invoke(part, it)));
    });
}
template <class Range, class Value, class Part = identity>
auto count(Range&& range, const Value& value, Part part = {}) {
    return ranges::count_if(
        range, [&](auto&& it) { return it == value; }, part);
}
template <class Range, class Test, class Part = identity>
bool any_of(Range&& range, Test test, Part part = {}) {
    return ranges::find_if(range, test, part) != std::end(range);
}
template <class Range, class Test, class Part = identity>
bool none_of(Range&& range, Test test, Part part = {}) {
    return !ranges::any_of(range, test, part);
}
template <class Range, class Test, class Part = identity>
bool all_of(Range&& range, Test test, Part part = {}) {
    return ranges::none_of(range, std::not_fn(test), part);
}

template <class Order, class Part> auto by(Order& order, Part& part) {
    return [&](auto&& a, auto&& b) {
        return std::invoke(order, std::invoke(part, a), std::invoke(part, b));
    };
}
template <input_iterator At, class Order = std::less<>, class Part = identity>
void sort(At at, At end, Order order = {}, Part part = {}) {
    std::sort(at, end, by(order, part));
}
template <class Range, class Order = std::less<>, class Part = identity>
void sort(Range&& range, Order order = {}, Part part = {}) {
    ranges::sort(std::begin(range), std::end(range), order, part);
}
template <class Range, class Order = std::less<>, class Part = identity>
bool is_sorted(Range&& range, Order order = {}, Part part = {}) {
    return std::is_sorted(std::begin(range), std::end(range), by(order, part));
}
template <class Range, class Order = std::less<>, class Part = identity>
auto min_element(Range&& range, Order order = {}, Part part = {}) {
    return std::min_element(std::begin(range), std::end(range), by(order, part));
}
template <class Range, class Value, class Order = std::less<>, class Part = identity>
auto lower_bound(Range&& range, const Value& value, Order order = {}, Part part = {}) {
    return std::lower_bound(
        std::begin(range), std::end(range), value,
        [&](auto&& it, auto&& value) { return std::invoke(order, std::invoke(part, it), value); });
}
template <class Range, class To> auto copy(Range&& range, To to) {
    return std::copy(std::begin(range), std::end(range), to);
}
template <class Range, class Value> void fill(Range&& range, const Value& value) {
    std::fill(std::begin(range), std::end(range), value);
}

}  // namespace std::ranges
#endif

namespace std {

#if _LIBCPP_VERSION < 14000
// As short as it can be without losing anything.
inline to_chars_result to_chars(char* from, char* to, double value) {
    char text[32];
    constexpr double whole = 1e15;  // up to here each is written without an exponent
    int length = std::snprintf(text, sizeof text, "%.0f", std::clamp(value, -whole, whole));
    for (int digits = 1; digits <= 17 && std::strtod(text, nullptr) != value; ++digits)
        length = std::snprintf(text, sizeof text, "%.*g", digits, value);
    if (length > to - from) return {to, errc::value_too_large};
    return {std::copy_n(text, length, from), errc()};
}
#endif
#if _LIBCPP_VERSION < 200000
inline from_chars_result from_chars(const char* from, const char* to, double& value) {
    const string text(from, to);
    char* end = nullptr;
    const double read = std::strtod(text.c_str(), &end);
    if (end == text.c_str()) return {from, errc::invalid_argument};
    value = read;
    return {from + (end - text.c_str()), errc()};
}
#endif

}  // namespace std
