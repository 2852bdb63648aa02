#include "game/weapons/cards/card.h"

#include "game/drawing.h"
#include "game/state/state.h"
#include "sounds.h"
#include "sprites/cards.h"

#include <string>

constexpr double margin = 4;                       // px on either side of a headline
constexpr double lifted = 12;                      // if it takes two lines
constexpr double flash_length = 12;                // frames
constexpr double rays_size = 5, rays_turn = 0.25;  // degrees a frame

Card::Card(int min_frames) : min_frames_(min_frames) {}

// Music resumes later where it stopped. Everything else is cut off: it would make no sense by then.
void Card::created() {
    world->sounds.stop_effects();
    world->sounds.stop(mus_vezivivstinger);
    world->sounds.pause_all();
    Screen::created();
}

void Card::removed() {
    if (state.musicmute != 1) world->sounds.resume_all();
    Screen::removed();
}

void Card::step() {
    if (++age >= min_frames_ && world->input.anything_pressed()) remove();
}

static std::size_t middle_space(const std::string& text) {
    const std::size_t middle = text.size() / 2, before = text.rfind(' ', middle),
                      after = text.find(' ', middle);
    return after - middle <= middle - before ? after : before;
}

void Card::draw_headline(const Font& font, const std::string& text, double below_top) const {
    const View& view = world->view();
    auto draw_line = [&](const std::string& line, double y) {
        draw_text_below(*this, font, line.c_str(), {view.centre().x, view.y + y});
    };
    std::size_t space = text.find('\n');
    if (space == text.npos) {
        if (font.width(text.c_str()) <= view.size.x - 2 * margin) return draw_line(text, below_top);
        space = middle_space(text);
    }
    draw_line(text.substr(0, space), below_top - lifted);
    draw_line(text.substr(space + 1), below_top - lifted + font.height);
}

void Card::draw_rays(Point middle, int tint) const {
    draw_sprite(spr_rays, 0, middle,
                {.xscale = rays_size,
                 .yscale = rays_size,
                 .angle = age * rays_turn,
                 .alpha = 0.5,
                 .tint = tint});
}

void Card::draw_flash(int at_age) const {
    if (age >= at_age) draw_box(world->view().box(), white, 1 - (age - at_age) / flash_length);
}
