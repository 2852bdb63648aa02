#pragma once
#include <cstdint>
#include <initializer_list>
#include <iterator>

class Random {
public:
    void seed(std::uint64_t value) { state_ = value; }
    double real(double from, double below) { return from + (below - from) * (next() * 0x1p-53); }
    int integer(int from, int to) { return from + static_cast<int>(next() % (to - from + 1)); }
    bool one_in(int chances) { return integer(1, chances) == 1; }
    template <class All> const auto& one_of(const All& all) {
        return std::begin(all)[integer(0, static_cast<int>(std::size(all)) - 1)];
    }
    template <class T> T one_of(std::initializer_list<T> all) {
        return one_of<std::initializer_list<T>>(all);  // the one above
    }

private:
    std::uint64_t next() {  // splitmix64, without its lowest 11 bits
        std::uint64_t bits = state_ += 0x9E3779B97F4A7C15;
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
        return (bits ^ bits >> 31) >> 11;
    }

    std::uint64_t state_ = 0;
};
