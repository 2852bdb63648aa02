#pragma once
#include "engine/sdl/canvas.h"

#include <SDL.h>

#include <vector>

// Paints into a window with the graphics card.
class WindowCanvas : public Canvas {
public:
    explicit WindowCanvas(SDL_Renderer* renderer);
    Point size() const override;
    int widest_texture() const override { return widest_; }
    std::unique_ptr<Texture> make_texture(Pixels) override;
    void clear() override;
    void paint(const Texture&, const Patch&) override;
    void show();

private:
    void send();

    SDL_Renderer* renderer_;
    int widest_;
    // Neighbours from one texture go to the card together.
    SDL_Texture* texture_ = nullptr;
    std::vector<SDL_Vertex> corners_;
    std::vector<int> triangles_;
};
