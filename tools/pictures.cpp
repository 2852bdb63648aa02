#include "tools/pictures.h"

#include "fonts.h"
#include "game/depths.h"

#include <utility>

ScreenCapture::ScreenCapture(Point view, double scale)
    : canvas(static_cast<int>(view.x * scale), static_cast<int>(view.y * scale)) {}

const Pixels& ScreenCapture::take(const World& world) {
    painter.paint(world);
    return canvas.picture;
}

Pixels picture_of_room(World& world, const std::vector<Drawing>& marks, double longest_side) {
    const Point size = world.room.size;
    world.wake_all();
    world.view() = {.size = size};
    world.sides = {};
    world.draw();
    const DisplayList seen = std::exchange(world.display, {});
    world.display.begin({0, 0, size.x, size.y});
    for (int i = 0; i < seen.size(); ++i) {
        Drawing it = seen[i];
        if (it.depth <= depths::hud) continue;
        if (it.depth == depths::backdrop && it.sprite) {  // made for one screen: repeats sideways
            const double scale = size.y / it.sprite->size.y, width = it.sprite->size.x * scale;
            it.y = it.sprite->origin.y * scale;
            for (int copy = 0; copy * width < size.x; ++copy) {
                const bool mirrored = copy % 2;
                it.look.xscale = mirrored ? -scale : scale;
                it.look.yscale = scale;
                it.x = (copy + mirrored) * width + it.sprite->origin.x * it.look.xscale;
                world.display.add(it);
            }
        } else if (it.what == Drawing::text) {
            world.display.add_text(it, seen.text(it));
        } else {
            world.display.add(it);
        }
    }
    for (const Drawing& it : marks) world.display.add(it);
    world.display.sort();
    return ScreenCapture(size, std::min(longest_side / std::max(size.x, size.y), 3.0)).take(world);
}

void Strip::add(World& world, int frame) {
    const View& view = world.view();
    world.display.add_text({.depth = -1e9,
                            .what = Drawing::text,
                            .font = &font2,
                            .x = view.x + 4,
                            .y = view.y + view.size.y - 20},
                           std::to_string(frame));
    world.display.sort();
    pictures_.push_back(capture_.take(world));
}

Pixels Strip::joined() const {
    const int count = static_cast<int>(pictures_.size()), columns = std::min(count, 3);
    const int width = capture_.canvas.picture.width, height = capture_.canvas.picture.height;
    Pixels all(columns * width, (count + columns - 1) / columns * height);
    for (int i = 0; i < count; ++i)
        for (int y = 0; y < height; ++y)
            std::copy_n(pictures_[static_cast<std::size_t>(i)].row(y), width,
                        all.row(i / columns * height + y) + i % columns * width);
    return all;
}
