#include "engine/show/controls.h"

#include "engine/show/painter.h"

void Controls::press(Key key, bool down) {
    Input& input = world_.input;
    if (down == input.held(key)) return;  // a held key repeats itself
    down ? input.press(key) : input.release(key);
}

void Controls::touch(std::int64_t finger, Point on_canvas, bool down) {
    auto place = std::find(fingers_.begin(), fingers_.end(), finger);
    if (place == fingers_.end() && down)
        place = std::find(fingers_.begin(), fingers_.end(), nobody);
    if (place == fingers_.end()) return;
    *place = down ? finger : nobody;

    const Point size = canvas_.size();
    const auto [corner, scale] = Painter::placement(size, world_.view().size);
    world_.input.touch(
        static_cast<int>(place - fingers_.begin()),
        {(on_canvas.x * size.x - corner.x) / scale, (on_canvas.y * size.y - corner.y) / scale},
        down);
}

void Controls::release_all() {
    world_.input.release_all();
    fingers_.fill(nobody);
}
