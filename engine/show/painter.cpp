#include "engine/show/painter.h"

#include <algorithm>
#include <cmath>

// Bytes of pictures. Above the soft limit those of earlier rooms are dropped, above the hard limit
// this room's, too.
constexpr std::size_t soft_limit = 96 << 20, hard_limit = 160 << 20;

Painter::PictureKey Painter::key_of(const Drawing& it) {
    const bool large = it.sprite && std::abs(it.look.yscale) >= 2;
    return {it.sprite, it.font, it.what == Drawing::silhouette, large};
}

std::string Painter::PictureKey::name() const {
    if (font) return std::string("fonts/") + font->name;
    const std::string family = std::string("sprites/") + sprite->family + '/',
                      finer = family + "large/" + sprite->name;
    return large && picture_exists(finer) ? finer : family + sprite->name;
}

Painter::Placement Painter::placement(Point canvas, Point view) {
    const double scale = std::min(canvas.x / view.x, canvas.y / view.y);
    return {{(canvas.x - view.x * scale) / 2, (canvas.y - view.y * scale) / 2}, scale};
}

std::size_t Painter::Picture::bytes() const {
    return texture ? sizeof(std::uint32_t) * texture->width * texture->height : 0;
}

void Painter::drop_oldest() {
    while (bytes_ > soft_limit) {
        const auto oldest = std::ranges::min_element(
            pictures_, {}, [](const auto& it) { return it.second.last_seen; });
        if (oldest->second.last_seen >= (bytes_ > hard_limit ? paintings_ : room_since_)) return;
        bytes_ -= oldest->second.bytes();
        pictures_.erase(oldest);
    }
}

void Painter::paint(const World& world) {
    ++paintings_;
    if (world.room.name != room_) room_ = world.room.name, room_since_ = paintings_;
    load_missing(world);
    drop_oldest();  // only now: this room may share some with the last

    view_ = world.view().box();
    beside_ = world.sides.width;
    placement_ = placement(canvas_.size(), world.view().size);
    canvas_.clear();
    const double in_room = view_.left + world.sideways_shift();
    for (int i = 0; i < world.display.size(); ++i) {
        const Drawing& drawing = world.display[i];
        corner_ = {drawing.depth > screen_depth ? in_room : view_.left, view_.top};
        if (drawing.what == Drawing::text)
            paint_text(drawing, world.display.text(drawing));
        else
            paint(drawing);
    }
    corner_ = {view_.left, view_.top};
    const Look bar{.tint = black};
    const double far = 1e5, left = view_.left - beside_, right = view_.right + beside_;
    paint_box({left - far, view_.top, left, view_.bottom}, bar);
    paint_box({right, view_.top, right + far, view_.bottom}, bar);
    paint_box({left, view_.top - far, right, view_.top}, bar);
    paint_box({left, view_.bottom, right, view_.bottom + far}, bar);
}

// What covers the view from side to side is extended to the screen's edges.
Box Painter::widened(Box box) const {
    constexpr double margin = 1;
    if (box.left > view_.left + margin || box.right < view_.right - margin) return box;
    const double shift = corner_.x - view_.left;
    return {box.left + shift - beside_, box.top, box.right + shift + beside_, box.bottom};
}

void Painter::paint(const Drawing& drawing) {
    if (!drawing.sprite) {
        const Box box = widened(drawing.part);
        if (drawing.what == Drawing::filled_box) return paint_box(box, drawing.look);
        paint_box({box.left, box.top, box.right, box.top + 1}, drawing.look);
        paint_box({box.left, box.bottom - 1, box.right, box.bottom}, drawing.look);
        paint_box({box.left, box.top + 1, box.left + 1, box.bottom - 1}, drawing.look);
        paint_box({box.right - 1, box.top + 1, box.right, box.bottom - 1}, drawing.look);
        return;
    }
    PictureKey key = key_of(drawing);
    // Until its white copy has been read, a figure that should flash keeps its colours.
    if (key.white && !pictures_[key].texture) key.white = false;
    const auto found = pictures_.find(key);
    if (found == pictures_.end() || !found->second.texture) return;
    const Picture& picture = found->second;
    const Point origin = drawing.sprite->origin, size = drawing.sprite->size,
                cell = picture.cells[static_cast<std::size_t>(drawing.frame)];
    Box part = drawing.part;
    if (part.right == 0) part = {0, 0, size.x, size.y};
    const double density = picture.density;
    paint_quad(
        *picture.texture,
        Box{part.left * density, part.top * density, part.right * density, part.bottom * density}
            .moved(cell.x, cell.y),
        part.moved(-origin.x, -origin.y), {drawing.x, drawing.y}, drawing.look);
}

void Painter::paint_text(const Drawing& drawing, std::string_view text) {
    const Picture& picture = pictures_[{nullptr, drawing.font}];
    if (!picture.texture) return;
    Point pen;
    for (const char character : text) {
        const auto letter = static_cast<unsigned char>(character);
        if (letter == '\n') pen = {0, pen.y + drawing.font->height};
        if (letter >= drawing.font->glyphs.size()) continue;
        const Font::Glyph& glyph = drawing.font->glyphs[letter];
        const Point cell = picture.cells[letter];
        paint_quad(*picture.texture,
                   {cell.x, cell.y, cell.x + glyph.width * picture.density,
                    cell.y + picture.height * picture.density},
                   Box{0, 0, glyph.width, picture.height}.moved(pen.x, pen.y),
                   {drawing.x, drawing.y}, drawing.look);
        pen.x += glyph.advance;
    }
}

void Painter::paint_box(const Box& box, const Look& look) {
    paint_quad(*white_pixel_, {.5, .5, .5, .5}, {0, 0, box.right - box.left, box.bottom - box.top},
               {box.left, box.top}, {.alpha = look.alpha, .tint = look.tint});
}

// The place is measured from the origin, round which it is rotated, mirrored and scaled.
void Painter::paint_quad(const Canvas::Texture& texture, const Box& source, const Box& place,
                         Point origin, const Look& look) {
    const double cosine = look.angle == 0 ? 1 : std::cos(look.angle * degree),
                 sine = look.angle == 0 ? 0 : std::sin(look.angle * degree);
    // Rounded to a 256th of a pixel, so that neighbours meet exactly.
    auto on_canvas = [&](double x, double y) {
        x *= look.xscale, y *= look.yscale;
        auto fine = [](double pixel) { return std::round(pixel * 256) / 256; };
        const auto& [start, scale] = placement_;
        return Point{fine(start.x + (origin.x + x * cosine + y * sine - corner_.x) * scale),
                     fine(start.y + (origin.y + y * cosine - x * sine - corner_.y) * scale)};
    };
    const Point corner = on_canvas(place.left, place.top),
                along = on_canvas(place.right, place.top),
                down = on_canvas(place.left, place.bottom);
    const double alpha = std::clamp(look.alpha, 0.0, 1.0);
    auto part = [&](int shift) {
        return static_cast<std::uint8_t>((look.tint >> shift & 255) * alpha + .5);
    };
    canvas_.paint(texture, {corner,
                            {along.x - corner.x, along.y - corner.y},
                            {down.x - corner.x, down.y - corner.y},
                            source,
                            {part(0), part(8), part(16),
                             static_cast<std::uint8_t>(look.additive ? 0 : alpha * 255 + .5)}});
}
