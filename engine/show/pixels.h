#pragma once
#include <cstddef>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// A picture in memory: red, green, blue, alpha, one byte each. It has premultiplied alpha, so
// that filtering leaves no fringe round what is painted.
struct Pixels {
    int width = 0, height = 0;
    std::vector<std::uint32_t> all{};

    Pixels() = default;
    Pixels(int width, int height)
        : width(width), height(height), all(static_cast<std::size_t>(width) * height) {}
    std::uint32_t* row(int y) { return all.data() + static_cast<std::size_t>(y) * width; }
    const std::uint32_t* row(int y) const {
        return all.data() + static_cast<std::size_t>(y) * width;
    }
};

// Nothing if the file cannot be read; the log then says why.
std::optional<Pixels> read_png(const std::string& path);
bool write_png(const std::string& path, const Pixels&);
