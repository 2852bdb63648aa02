#include "engine/show/sheet.h"

#include "engine/log.h"

#include <algorithm>

namespace {

struct Columns {  // of pixels
    int left, width;
};

// Most strips can stay as they are, which saves a copy of up to 30 MB: their frames meet in clear
// margins.
bool have_clear_edges(const Pixels& strip, const std::vector<Columns>& frames) {
    for (int y = 0; y < strip.height; ++y)
        for (const Columns& it : frames)
            for (const int edge : {it.left, it.left + it.width})
                if (0 < edge && edge < strip.width && strip.row(y)[edge - 1] != strip.row(y)[edge])
                    return false;
    return true;
}

// Moves the frames of a strip apart, in rows no wider than a texture may be. Each frame's outermost
// pixels are repeated around it: filtering takes in half a neighbour, and tiles would show seams.
Pixels pack_with_borders(const Pixels& strip, const std::vector<Columns>& frames, int max_width,
                         std::vector<Point>& places) {
    int x = 0, y = 0, width = 0;
    for (const Columns& it : frames) {
        if (x + it.width + 2 > max_width) x = 0, y += strip.height + 2;
        places.push_back({x + 1.0, y + 1.0});
        x += it.width + 2;
        width = std::max(width, x);
    }
    Pixels apart(width, y + strip.height + 2);
    for (std::size_t i = 0; i < frames.size(); ++i) {
        const auto [left, size] = frames[i];
        if (size == 0) continue;
        for (int row = -1; row <= strip.height; ++row) {
            const std::uint32_t* from = strip.row(std::clamp(row, 0, strip.height - 1)) + left;
            std::uint32_t* to =
                apart.row(static_cast<int>(places[i].y) + row) + static_cast<int>(places[i].x);
            std::copy(from, from + size, to);
            to[-1] = from[0];
            to[size] = from[size - 1];
        }
    }
    return apart;
}

Sheet lay_out(std::optional<Pixels> strip, const std::vector<Columns>& frames, double density,
              int max_width) {
    Sheet it{.density = density, .height = strip->height / density};
    if (strip->width <= max_width && have_clear_edges(*strip, frames)) {
        for (const Columns& frame : frames)
            it.cells.push_back({static_cast<double>(frame.left), 0});
        it.pixels = std::move(strip);
    } else {
        it.pixels = pack_with_borders(*strip, frames, max_width, it.cells);
    }
    return it;
}

}  // namespace

Sheet read_sheet(const std::string& path, const Sprite& sprite, int max_width) {
    std::optional<Pixels> strip = read_png(path);
    if (!strip) return {};
    const int count = sprite.frames, width = strip->width / count;
    if (width == 0 || strip->width % count != 0) {
        log(path + ": " + std::to_string(strip->width) + " pixels do not hold " +
            std::to_string(count) + " equal frames");
        return {};
    }
    std::vector<Columns> frames;
    for (int i = 0; i < count; ++i) frames.push_back({i * width, width});
    return lay_out(std::move(strip), frames, width / sprite.size.x, max_width);
}

Sheet read_sheet(const std::string& path, const Font& font, int max_width) {
    std::optional<Pixels> strip = read_png(path);
    if (!strip) return {};
    double end = 0;
    for (const auto& glyph : font.glyphs) end = std::max(end, glyph.left + glyph.width);
    const double density = strip->width / end;
    std::vector<Columns> frames;
    for (const auto& glyph : font.glyphs)
        frames.push_back(
            {static_cast<int>(glyph.left * density), static_cast<int>(glyph.width * density)});
    return lay_out(std::move(strip), frames, density, max_width);
}
