#include "game/weapons/cards/obj_weaponchange.h"

#include "fonts.h"
#include "game/drawing.h"
#include "game/sound.h"
#include "game/weapons/cards/evolutions.h"
#include "sprites/effects.h"

// Frames.
constexpr int burst = 40, closes_from = 70, first_gain = 90, next_gain = 30;

constexpr double swelling = 0.2, burst_size = 16;
constexpr double headline_below = 20, gains_below = 80, gains_step = 20, gains_left = 20;
constexpr int stepping_aside = 20;  // frames after the burst; the first gain comes later
constexpr double margin = 6;

constexpr int glow = 0x48B4FF;

namespace {

struct Explosion {
    int from, until;
    Point at;  // from the middle
};
constexpr Explosion explosions[] = {
    {40, 49, {150, 0}},   {40, 49, {-150, 0}}, {40, 49, {0, 0}},       {79, 86, {150, 50}},
    {86, 93, {-150, 50}}, {93, 100, {0, 50}},  {100, 107, {100, -50}}, {107, 114, {-100, -50}},
};

}  // namespace

obj_weaponchange::obj_weaponchange() : Card(closes_from) {}

void obj_weaponchange::created() {
    Card::created();
    play(*world, snd_weaponlevelup);
}

void obj_weaponchange::step() {
    Card::step();
    const Evolution& evolution = evolution_of(weapon);
    if (age < burst)
        size_ += swelling;
    else
        size_ = evolution.shrink(age == burst ? burst_size : size_, layout_of(*world));

    bool bursts = false;
    for (const Explosion& it : explosions) bursts = bursts || it.from == age;
    if (bursts) play(*world, snd_explode);
    for (int i = 0; i < 3; ++i)
        if (age == first_gain + i * next_gain && evolution.gains[i])
            play_unless_playing(*world, snd_weaponattribute);
}

void obj_weaponchange::draw() const {
    const View& view = world->view();
    const Evolution& evolution = evolution_of(weapon);
    draw_box(view.box(), black);
    const auto [picture, shown] = menu_picture(weapon, form_of(weapon) - (age < burst ? 1 : 0));
    const Box space = space_for(picture);
    const double aside = std::clamp((age - burst) / double(stepping_aside), 0.0, 1.0);
    const Point middle{std::lerp(view.centre().x, space.centre().x, aside),
                       std::lerp(view.centre().y, space.centre().y, aside)};
    if (age >= burst) draw_rays(middle, glow);
    auto explode = [&](bool in_front) {
        for (const Explosion& it : explosions)
            if (age >= it.from && age < it.until && (it.from == burst) == in_front) {
                const double part = (age - it.from) / double(it.until - it.from);
                draw_sprite(spr_bigexplosion, part * spr_bigexplosion.frames,
                            {view.centre().x + it.at.x, view.centre().y + it.at.y},
                            {.xscale = 2, .yscale = 2});
            }
    };
    explode(false);
    draw_sprite_centred(
        *this, picture, shown, middle,
        std::lerp(size_, std::min(size_, scale_to_fit(space.size(), picture)), aside));
    draw_headline(font4, evolution.headline_in(layout_of(*world)), headline_below);
    for (int i = 0; i < 3; ++i)
        if (age >= first_gain + i * next_gain && evolution.gains[i])
            draw_gain(evolution.gains[i],
                      {view.x + gains_left, view.y + gains_below + i * gains_step});
    explode(true);
    draw_flash(burst);
}

// Beside the list of gains or below it, wherever the weapon can be larger.
Box obj_weaponchange::space_for(const Sprite& picture) const {
    const Box view = world->view().box();
    Box beside{view.left + margin, view.top + headline_below + 2 * font4.height,
               view.right - margin, view.bottom - margin},
        below = beside;
    for (int line = 0; const char* gain : evolution_of(weapon).gains) {
        ++line;
        if (!gain) continue;
        beside.left = std::max(beside.left, view.left + gains_left + font2.width(gain) + margin);
        below.top = view.top + gains_below + line * gains_step;
    }
    return scale_to_fit(beside.size(), picture) > scale_to_fit(below.size(), picture) ? beside
                                                                                      : below;
}

// On a background of its own, as rays and explosions pass behind it.
void obj_weaponchange::draw_gain(const char* text, Point at) const {
    draw_box({at.x - 4, at.y - 1, at.x + font2.width(text) + 4, at.y + font2.height + 1}, black,
             0.6);
    draw_text(font2, text, at);
}
