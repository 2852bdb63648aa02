#pragma once
#include "engine/show/canvas.h"

// Paints like a graphics card, but into memory: for machines without one, and for screenshots.
class PictureCanvas : public Canvas {
public:
    PictureCanvas(int width, int height) : picture(width, height) {}
    Pixels picture;

    Point size() const override {
        return {static_cast<double>(picture.width), static_cast<double>(picture.height)};
    }
    int max_texture_width() const override { return 1 << 14; }
    std::unique_ptr<Texture> make_texture(Pixels) override;
    void clear() override;
    void paint(const Texture&, const Quad&) override;
};
