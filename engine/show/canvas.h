#pragma once
#include "engine/geometry.h"
#include "engine/show/pixels.h"

#include <array>
#include <memory>

// What a painter paints on: the window, or a picture in memory.
class Canvas {
public:
    struct Texture {
        int width, height;
        Texture(int width, int height) : width(width), height(height) {}
        virtual ~Texture() = default;
    };

    // A piece of a texture, stretched over a parallelogram.
    struct Quad {
        Point corner, along, down;  // on the canvas: its first corner and the two sides from there
        Box source;                 // in the texture's pixels
        std::array<std::uint8_t, 4> colour;  // premultiplied; at alpha 0 it adds light
    };

    virtual ~Canvas() = default;
    virtual Point size() const = 0;
    virtual int max_texture_width() const = 0;
    virtual std::unique_ptr<Texture> make_texture(Pixels) = 0;
    virtual void clear() = 0;
    virtual void paint(const Texture&, const Quad&) = 0;
    virtual void present() {}  // once everything is painted
};
