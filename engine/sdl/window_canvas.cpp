#include "engine/sdl/window_canvas.h"

#include "engine/log.h"

namespace {

struct GpuTexture : Canvas::Texture {
    GpuTexture(int width, int height, SDL_Texture* texture)
        : Texture(width, height), texture(texture) {}
    ~GpuTexture() override { SDL_DestroyTexture(texture); }
    SDL_Texture* texture;
};

// SDL's own mode expects colours that are not yet multiplied by their alpha.
SDL_BlendMode premultiplied_alpha() {
    return SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA,
                                      SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
                                      SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
}

Pixels resized(Pixels from, int width, int height) {
    Pixels to(width, height);
    auto surface = [](Pixels& it) {
        return SDL_CreateRGBSurfaceWithFormatFrom(it.all.data(), it.width, it.height, 32,
                                                  it.width * 4, SDL_PIXELFORMAT_RGBA32);
    };
    SDL_Surface *source = surface(from), *target = surface(to);
    SDL_SoftStretchLinear(source, nullptr, target, nullptr);
    SDL_FreeSurface(source);
    SDL_FreeSurface(target);
    return to;
}

}  // namespace

Point output_size(SDL_Renderer* renderer) {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    return {static_cast<double>(width), static_cast<double>(height)};
}

std::unique_ptr<Canvas> canvas_for(SDL_Renderer* renderer) {
    SDL_RendererInfo info;
    if (SDL_GetRendererInfo(renderer, &info) == 0 && info.flags & SDL_RENDERER_SOFTWARE)
        return std::make_unique<SoftwareWindowCanvas>(renderer);
    return std::make_unique<WindowCanvas>(renderer);
}

WindowCanvas::WindowCanvas(SDL_Renderer* renderer) : renderer_(renderer) {
    SDL_RendererInfo info;
    SDL_GetRendererInfo(renderer, &info);
    max_texture_width_ = info.max_texture_width > 0 ? info.max_texture_width : 4096;
}

std::unique_ptr<Canvas::Texture> WindowCanvas::make_texture(Pixels pixels) {
    const int width = pixels.width, height = pixels.height, max = max_texture_width_;
    if (std::max(width, height) > max)  // old cards cannot hold the largest pictures as they are
        pixels = resized(std::move(pixels), std::min(width, max), std::min(height, max));
    SDL_Texture* texture = SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_RGBA32,
                                             SDL_TEXTUREACCESS_STATIC, pixels.width, pixels.height);
    if (!texture) {
        log(std::string("A picture cannot be loaded onto the graphics card: ") + SDL_GetError());
        return nullptr;
    }
    SDL_UpdateTexture(texture, nullptr, pixels.all.data(), pixels.width * 4);
    SDL_SetTextureBlendMode(texture, premultiplied_alpha());
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
    return std::make_unique<GpuTexture>(width, height, texture);
}

void WindowCanvas::clear() {
    SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
    SDL_RenderClear(renderer_);
}

void WindowCanvas::paint(const Texture& texture, const Quad& quad) {
    SDL_Texture* used = static_cast<const GpuTexture&>(texture).texture;
    if (used != texture_) flush();
    texture_ = used;
    const SDL_Color colour{quad.colour[0], quad.colour[1], quad.colour[2], quad.colour[3]};
    const int first = static_cast<int>(vertices_.size());
    for (const auto& [along, down] : {std::pair{0, 0}, {1, 0}, {1, 1}, {0, 1}}) {
        const double x = quad.corner.x + along * quad.along.x + down * quad.down.x,
                     y = quad.corner.y + along * quad.along.y + down * quad.down.y,
                     u = (along ? quad.source.right : quad.source.left) / texture.width,
                     v = (down ? quad.source.bottom : quad.source.top) / texture.height;
        vertices_.push_back({{static_cast<float>(x), static_cast<float>(y)},
                             colour,
                             {static_cast<float>(u), static_cast<float>(v)}});
    }
    for (const int corner : {0, 1, 2, 0, 2, 3}) indices_.push_back(first + corner);
}

void WindowCanvas::flush() {
    if (!vertices_.empty())
        SDL_RenderGeometry(renderer_, texture_, vertices_.data(),
                           static_cast<int>(vertices_.size()), indices_.data(),
                           static_cast<int>(indices_.size()));
    vertices_.clear();
    indices_.clear();
}

void WindowCanvas::present() {
    flush();
    SDL_RenderPresent(renderer_);
}

void SoftwareWindowCanvas::clear() {
    const Point now = size();
    if (now.x != picture.width || now.y != picture.height) {
        picture = {static_cast<int>(now.x), static_cast<int>(now.y)};
        SDL_DestroyTexture(window_);
        window_ = SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STREAMING,
                                    picture.width, picture.height);
    }
    PictureCanvas::clear();
}

void SoftwareWindowCanvas::present() {
    SDL_UpdateTexture(window_, nullptr, picture.all.data(), picture.width * 4);
    SDL_RenderCopy(renderer_, window_, nullptr, nullptr);
    SDL_RenderPresent(renderer_);
}
