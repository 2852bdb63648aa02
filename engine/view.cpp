#include "engine/view.h"

void View::follow(Point target, Point room) {
    y = std::clamp(y, target.y + margin_below - size.y,
                   std::max(target.y - margin_above, target.y + margin_below - size.y));
    x = std::clamp(target.x - size.x / 2, 0.0, std::max(0.0, room.x - size.x));
    y = std::clamp(y, 0.0, std::max(0.0, room.y - size.y));
}

void View::jump_to(Point target, Point room) {
    y = target.y + margin_below - size.y;
    follow(target, room);
}
