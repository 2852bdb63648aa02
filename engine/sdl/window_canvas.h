#pragma once
#include "engine/show/picture_canvas.h"

#include <SDL.h>

#include <vector>

Point output_size(SDL_Renderer*);

// Paints into a window with the graphics card.
class WindowCanvas : public Canvas {
public:
    explicit WindowCanvas(SDL_Renderer* renderer);
    Point size() const override { return output_size(renderer_); }
    int max_texture_width() const override { return max_texture_width_; }
    std::unique_ptr<Texture> make_texture(Pixels) override;
    void clear() override;
    void paint(const Texture&, const Quad&) override;
    void present() override;

private:
    void flush();

    SDL_Renderer* renderer_;
    int max_texture_width_;
    // Consecutive quads that share a texture go to the card together.
    SDL_Texture* texture_ = nullptr;
    std::vector<SDL_Vertex> vertices_;
    std::vector<int> indices_;
};

// For machines without a graphics card: paints a picture in memory and copies it to the window.
class SoftwareWindowCanvas : public PictureCanvas {
public:
    explicit SoftwareWindowCanvas(SDL_Renderer* renderer)
        : PictureCanvas(0, 0), renderer_(renderer) {}
    ~SoftwareWindowCanvas() override { SDL_DestroyTexture(window_); }
    Point size() const override { return output_size(renderer_); }
    void clear() override;
    void present() override;

private:
    SDL_Renderer* renderer_;
    SDL_Texture* window_ = nullptr;
};

std::unique_ptr<Canvas> canvas_for(SDL_Renderer*);
