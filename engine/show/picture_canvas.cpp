#include "engine/show/picture_canvas.h"

#include <algorithm>

namespace {

struct PixelTexture : Canvas::Texture {
    explicit PixelTexture(Pixels made)
        : Texture(made.width, made.height), pixels(std::move(made)) {}
    Pixels pixels;
};

// Channels are processed two at a time: red with blue, green with alpha.
constexpr std::uint32_t pair = 0xFF00FF;

std::uint32_t mix(std::uint32_t a, std::uint32_t b, std::uint32_t part) {  // part of 256
    const std::uint32_t rest = 256 - part;
    return (((a & pair) * rest + (b & pair) * part) >> 8 & pair) |
           (((a >> 8 & pair) * rest + (b >> 8 & pair) * part) & ~pair);
}

std::uint32_t faded(std::uint32_t colour, std::uint32_t part) {  // part of 256
    return ((colour & pair) * part >> 8 & pair) | ((colour >> 8 & pair) * part & ~pair);
}

std::uint32_t tinted(std::uint32_t colour, const std::array<std::uint32_t, 4>& parts) {
    return ((colour & 0xFF) * parts[0] >> 8) | ((colour >> 8 & 0xFF) * parts[1] & 0xFF00) |
           ((colour >> 16 & 0xFF) * parts[2] >> 8 << 16) | ((colour >> 24) * parts[3] >> 8 << 24);
}

std::uint32_t added(std::uint32_t colour, std::uint32_t light) {
    std::uint32_t sum = 0;
    for (const int shift : {0, 8, 16})
        sum |= std::min(255U, (colour >> shift & 255) + (light >> shift & 255)) << shift;
    return sum | 0xFF000000;
}

// A place in a texture has whole pixels in its upper bits and 65536ths in the lower 16.
std::uint32_t filtered(const Pixels& from, int u, int v) {
    auto clamped = [](int place, int size) { return std::clamp(place, 0, size - 1); };
    const int x = u >> 16, y = v >> 16;
    const int left = clamped(x, from.width), right = clamped(x + 1, from.width);
    const std::uint32_t *above = from.row(clamped(y, from.height)),
                        *below = from.row(clamped(y + 1, from.height));
    const std::uint32_t part = u >> 8 & 255;
    return mix(mix(above[left], above[right], part), mix(below[left], below[right], part),
               v >> 8 & 255);
}

// Narrows a row's stretch of pixels to those where a value lies between 0 and 1. It is `start` at
// the row's beginning and changes by `step` with each pixel.
void clip(double start, double step, double& from, double& to) {
    if (step == 0) {
        if (start < 0 || start >= 1) to = from;
        return;
    }
    const double zero = -start / step, one = (1 - start) / step;
    from = std::max(from, std::min(zero, one));
    to = std::min(to, std::max(zero, one));
}

}  // namespace

std::unique_ptr<Canvas::Texture> PictureCanvas::make_texture(Pixels pixels) {
    return std::make_unique<PixelTexture>(std::move(pixels));
}

void PictureCanvas::clear() { std::fill(picture.all.begin(), picture.all.end(), 0xFF000000); }

void PictureCanvas::paint(const Texture& texture, const Quad& quad) {
    const Pixels& from = static_cast<const PixelTexture&>(texture).pixels;
    const double area = quad.along.x * quad.down.y - quad.along.y * quad.down.x;
    if (area == 0) return;
    std::array<std::uint32_t, 4> parts;
    for (std::size_t i = 0; i < 4; ++i) parts[i] = quad.colour[i] + (quad.colour[i] >> 7);
    const bool plain = parts == std::array<std::uint32_t, 4>{256, 256, 256, 256};

    // Along a row of the canvas, the place in the texture, from 0 to 1, changes by these per pixel.
    const double across = quad.down.y / area, downward = -quad.along.y / area;
    const double width = quad.source.right - quad.source.left,
                 height = quad.source.bottom - quad.source.top;
    const int u_step = static_cast<int>(std::lround(across * width * 65536)),
              v_step = static_cast<int>(std::lround(downward * height * 65536));

    const double top = quad.corner.y + std::min(0.0, quad.along.y) + std::min(0.0, quad.down.y),
                 bottom = quad.corner.y + std::max(0.0, quad.along.y) + std::max(0.0, quad.down.y);
    const int end = static_cast<int>(
        std::clamp(std::ceil(bottom - .5), 0.0, static_cast<double>(picture.height)));
    for (int y = static_cast<int>(
             std::clamp(std::ceil(top - .5), 0.0, static_cast<double>(picture.height)));
         y < end; ++y) {
        const double dx = .5 - quad.corner.x, dy = y + .5 - quad.corner.y;
        const double s = (dx * quad.down.y - dy * quad.down.x) / area,
                     t = (dy * quad.along.x - dx * quad.along.y) / area;
        double first = 0, last = static_cast<double>(picture.width);
        clip(s, across, first, last);
        clip(t, downward, first, last);
        if (first >= last) continue;  // far beside the canvas, what follows would not fit an int
        // Neighbours that meet in the middle of a pixel must agree on whose it is.
        const int x = static_cast<int>(std::ceil(first - tolerance)),
                  stop = static_cast<int>(std::ceil(last - tolerance));
        int u = static_cast<int>((quad.source.left + (s + across * x) * width - .5) * 65536),
            v = static_cast<int>((quad.source.top + (t + downward * x) * height - .5) * 65536);
        std::uint32_t* to = picture.row(y) + x;
        for (int left = stop - x; left > 0; --left, ++to, u += u_step, v += v_step) {
            std::uint32_t colour = filtered(from, u, v);
            if (!plain) colour = tinted(colour, parts);
            const std::uint32_t alpha = colour >> 24;
            if (alpha)
                *to = colour + faded(*to, 256 - alpha - (alpha >> 7));
            else if (colour)
                *to = added(*to, colour);
        }
    }
}
