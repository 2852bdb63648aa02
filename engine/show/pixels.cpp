#include "engine/show/pixels.h"

#include "engine/log.h"

#include <png.h>

constexpr std::uint64_t max_pixels = 64 << 20;  // 256 MB

static std::uint32_t premultiplied(std::uint32_t colour) {
    const std::uint32_t alpha = colour >> 24;
    if (alpha == 255) return colour;
    // Two channels at once, each rounded as if divided by 255.
    std::uint32_t red_blue = (colour & 0xFF00FF) * alpha + 0x800080,
                  green = (colour >> 8 & 0xFF) * alpha + 0x80;
    red_blue = (red_blue + (red_blue >> 8 & 0xFF00FF)) >> 8 & 0xFF00FF;
    green = (green + (green >> 8)) & 0xFF00;
    return alpha << 24 | red_blue | green;
}

std::optional<Pixels> read_png(const std::string& path) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    if (png_image_begin_read_from_file(&png, path.c_str())) {
        if (std::uint64_t{png.width} * png.height > max_pixels) {
            log(path + ": claims to be " + std::to_string(png.width) + " x " +
                std::to_string(png.height) + " pixels, which is too large for a picture");
            png_image_free(&png);
            return {};
        }
        png.format = PNG_FORMAT_RGBA;
        Pixels pixels(static_cast<int>(png.width), static_cast<int>(png.height));
        if (png_image_finish_read(&png, nullptr, pixels.all.data(), 0, nullptr)) {
            for (std::uint32_t& it : pixels.all) it = premultiplied(it);
            return pixels;
        }
    }
    log(path + ": cannot be read as a PNG picture: " + png.message);
    return {};
}

bool write_png(const std::string& path, const Pixels& pixels) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = static_cast<png_uint_32>(pixels.width);
    png.height = static_cast<png_uint_32>(pixels.height);
    png.format = PNG_FORMAT_RGBA;
    png.flags = PNG_IMAGE_FLAG_FAST;
    if (png_image_write_to_file(&png, path.c_str(), 0, pixels.all.data(), 0, nullptr)) return true;
    log(path + ": cannot be written: " + png.message);
    return false;
}
