#pragma once
#include <cstdint>
#include <initializer_list>

// A set of an enumeration's values, of which there may be 64 at most.
template <class Enum> class SetOf {
public:
    constexpr SetOf() = default;
    constexpr SetOf(std::initializer_list<Enum> values) {
        for (const Enum it : values) bits_ |= bit(it);
    }

    constexpr bool has(Enum value) const { return bits_ & bit(value); }
    constexpr bool empty() const { return bits_ == 0; }
    constexpr SetOf operator+(SetOf other) const { return other.bits_ |= bits_, other; }
    constexpr SetOf operator-(SetOf other) const {
        return other.bits_ = bits_ & ~other.bits_, other;
    }
    constexpr bool operator==(const SetOf&) const = default;

private:
    static constexpr std::uint64_t bit(Enum value) { return 1ULL << static_cast<int>(value); }

    std::uint64_t bits_ = 0;
};
