#include "game/menus/dialog.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/menus/menu_button.h"
#include "game/sound.h"
#include "sprites/menus.h"

namespace {

constexpr Point yes_place{-54, 38}, no_place{54, 38};  // from the panel's middle
constexpr int warning = 0x70E0FF;                      // amber

struct Answer : MenuButton {
    const Point place;
    const Key key;

    Answer(const Sprite& picture, Point place, Key key, const Sound& sound)
        : MenuButton(picture, {}, &sound), place(place), key(key) {
        depth = depths::dialog_button;
        rest_scale.fill(1);
    }

    void key_pressed(Key pressed) override {
        if (pressed == key) tapped();
    }
    void before_draw() override {
        const Point middle = first<YesNoDialog>()->middle();
        places.fill({middle.x - world->view().x + place.x, middle.y - world->view().y + place.y});
        MenuButton::before_draw();
    }
    void draw() const override {
        if (takes_taps()) draw_self();
    }
};

struct YesAnswer : Answer {
    YesAnswer() : Answer(spr_yesbutton, yes_place, Key::enter, snd_menuforward) {}

    bool takes_taps() const override { return !first<YesNoDialog>()->refusal(); }
    void act() override {
        YesNoDialog& dialog = *first<YesNoDialog>();
        dialog.remove();
        dialog.accept();
    }
};

struct NoAnswer : Answer {
    NoAnswer() : Answer(spr_nobutton, no_place, Key::escape, snd_menuback) {}

    void act() override { first<YesNoDialog>()->remove(); }
    void before_draw() override {
        if (first<YesNoDialog>()->refusal()) sprite = &spr_dialogback;
        Answer::before_draw();
    }
};

}  // namespace

YesNoDialog::YesNoDialog() { depth = depths::dialog; }

void YesNoDialog::created() {
    play_unless_playing(*world, snd_menuforward);
    create<YesAnswer>(x, y);
    create<NoAnswer>(x, y);
}

void YesNoDialog::draw() const {
    const Point at = middle();
    draw_sprite(spr_panel, 0, at);
    if (const char* reason = refusal())
        draw_text_centred(*this, font2, reason, {at.x + yes_place.x, at.y + yes_place.y},
                          {.tint = warning});
}

void YesNoDialog::removed() { remove_all<Answer>(); }
