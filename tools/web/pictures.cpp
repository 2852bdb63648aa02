// pictures FOLDER: lays out every picture as a texture holds it, and compresses it for download.
// FOLDER/pictures.txt says where the frames and glyphs are.
#include "engine/show/sheet.h"
#include "fonts.h"

#include <webp/encode.h>

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <thread>

namespace fs = std::filesystem;

namespace {

constexpr int max_width = 4096;  // every phone's graphics card can take that

struct Source {
    std::string name;  // with its folders
    const Sprite* sprite;
    const Font* font;
};

std::vector<Source> all_sources() {
    std::vector<Source> all;
    for (const Font* it : {&font1, &font2, &font4, &font5})
        all.push_back({std::string("fonts/") + it->name, nullptr, it});
    for (const Sprite* it : all_sprites)
        for (const char* folder : {"/", "/large/"}) {
            const std::string name = std::string("sprites/") + it->family + folder + it->name;
            if (fs::exists("assets/" + name + ".png")) all.push_back({name, it, nullptr});
        }
    return all;
}

// Files hold straight alpha, textures premultiplied alpha.
void divide_by_alpha(Pixels& pixels) {
    for (std::uint32_t& it : pixels.all) {
        const std::uint32_t alpha = it >> 24;
        std::uint32_t colour = alpha << 24;
        for (const int shift : {0, 8, 16})
            if (alpha)
                colour |= std::min(255U, ((it >> shift & 255) * 255 + alpha / 2) / alpha) << shift;
        it = colour;
    }
}

// Lossless, except for painted backgrounds, which would be ten times as large.
std::string compress(const Pixels& pixels) {
    const auto* from = reinterpret_cast<const std::uint8_t*>(pixels.all.data());
    auto take = [](std::uint8_t* data, std::size_t size) {
        const std::string text(reinterpret_cast<const char*>(data), size);
        WebPFree(data);
        return text;
    };
    std::uint8_t* data = nullptr;
    const std::size_t lossless_size =
        WebPEncodeLosslessRGBA(from, pixels.width, pixels.height, pixels.width * 4, &data);
    std::string best = take(data, lossless_size);
    if (lossless_size < 60'000) return best;
    const std::size_t lossy_size =
        WebPEncodeRGBA(from, pixels.width, pixels.height, pixels.width * 4, 90, &data);
    std::string smaller = take(data, lossy_size);
    return lossy_size < lossless_size / 2 ? smaller : best;
}

std::string pack(const Source& source, const fs::path& folder) {
    const std::string path = "assets/" + source.name + ".png";
    Sheet sheet = source.font ? read_sheet(path, *source.font, max_width)
                              : read_sheet(path, *source.sprite, max_width);
    if (!sheet.pixels) std::exit(1);
    const fs::path file = folder / (source.name + ".webp");
    if (!fs::exists(file) || fs::last_write_time(file) < fs::last_write_time(path)) {
        fs::create_directories(file.parent_path());
        divide_by_alpha(*sheet.pixels);
        std::ofstream(file, std::ios::binary) << compress(*sheet.pixels);
    }
    std::ostringstream line;
    line << source.name << ' ' << sheet.pixels->width << ' ' << sheet.pixels->height << ' '
         << sheet.density << ' ' << sheet.height;
    for (const Point& it : sheet.cells) line << ' ' << it.x << ' ' << it.y;
    return line.str();
}

}  // namespace

int main(int count, char** arguments) {
    if (count != 2) return 2;
    const std::vector<Source> sources = all_sources();
    std::vector<std::string> lines(sources.size());
    std::atomic<std::size_t> next = 0;
    {
        std::vector<std::jthread> helpers;
        for (unsigned i = 0; i < std::thread::hardware_concurrency(); ++i)
            helpers.emplace_back([&] {
                for (std::size_t at; (at = next++) < sources.size();)
                    lines[at] = pack(sources[at], arguments[1]);
            });
    }
    std::ofstream list(fs::path(arguments[1]) / "pictures.txt");
    for (const std::string& it : lines) list << it << '\n';
}
