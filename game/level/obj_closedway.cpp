#include "game/level/obj_closedway.h"

#include "fonts.h"
#include "game/depths.h"

constexpr int shown_for = 90;  // frames
constexpr std::string_view text = "The way is closed.";

obj_closedway::obj_closedway() { depth = depths::hud; }

void obj_closedway::created() { set_alarm(0, shown_for); }

void obj_closedway::alarm(int) { remove(); }

void obj_closedway::draw() {
    const View& view = world->view();
    const double width = font2.width(text.data());
    draw_text(font2, text, {view.centre().x - width / 2, view.y + view.size.y / 4});
}
