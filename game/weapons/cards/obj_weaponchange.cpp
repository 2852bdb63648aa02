#include "game/weapons/cards/obj_weaponchange.h"

#include "fonts.h"
#include "game/sound.h"
#include "game/weapons/cards/evolutions.h"
#include "sprites/effects.h"

// Frames.
constexpr int burst = 40, closes_from = 70, first_gain = 90, next_gain = 30;

constexpr double swelling = 0.2, burst_size = 16;
constexpr double headline_below = 20, gains_below = 80, gains_step = 20, gains_left = 20;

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

void obj_weaponchange::draw() {
    const View& view = world->view();
    const Evolution& evolution = evolution_of(weapon);
    draw_box(view.box(), black);
    if (age >= burst) draw_rays(view.centre(), glow);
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
    const auto [picture, shown] = menu_picture(weapon, form_of(weapon) - (age < burst ? 1 : 0));
    draw_middle(*this, picture, shown, view.centre(), size_);
    draw_headline(font4, evolution.headline_in(layout_of(*world)), headline_below);
    for (int i = 0; i < 3; ++i)
        if (age >= first_gain + i * next_gain && evolution.gains[i])
            draw_gain(evolution.gains[i],
                      {view.x + gains_left, view.y + gains_below + i * gains_step});
    explode(true);
    draw_flash(burst);
}

// On a ground of its own, as the weapon may reach below it.
void obj_weaponchange::draw_gain(const char* text, Point at) const {
    draw_box({at.x - 4, at.y - 1, at.x + font2.width(text) + 4, at.y + font2.height + 1}, black,
             0.6);
    draw_text(font2, text, at);
}
