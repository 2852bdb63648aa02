#include "fonts.h"
#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/hud/banners.h"
#include "game/level/room_files/traits.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/menus.h"

namespace {

constexpr double meets_within = 64;
constexpr int shown_for = 120, fades_after = 50;  // frames
constexpr double fading = 0.02;
constexpr double easing = 0.2;  // of the remaining distance, each frame
constexpr double line_gap = 3;  // px from the letters

// A line that slides in from the side, stops above or below the name, and fades with it.
struct CardLine : Instance {
    double rests_at = 0;  // an x

    explicit CardLine(int side) {
        sprite = &spr_encounterline;
        xscale = -side;
        depth = depths::message;
    }
    void created() override { set_alarm(0, shown_for); }
    void alarm(int) override { remove(); }
    void step() override { x += (rests_at - x) * easing; }

    void draw() const override {
        const int age = shown_for - alarm_left(0);
        draw_sprite(*sprite, 0, {x, y + line_gap * xscale},
                    {.xscale = xscale, .alpha = std::min(1.0, 1 - fading * (age - fades_after))});
    }
};
struct obj_lineright : CardLine {
    obj_lineright() : CardLine(right) {}
};
struct obj_lineleft : CardLine {
    obj_lineleft() : CardLine(left) {}
};

// Waits where a kind of enemy is met for the first time, and shows its name.
struct obj_enemyintro : Instance {
    enum : int { end = 1, sound = 3 };
    std::optional<NameCard> card;
    bool touched = false;

    obj_enemyintro() { depth = depths::message; }

    void created() override {
        card = traits_here(*world).card;
        if (!card || state.*card->enemy->met == 1) remove();
    }

    void step() override {
        if (touched || gap<obj_player>() > meets_within) return;
        touched = true;
        each<Banner>([](Banner& it) { it.make_way(); });
        state.*card->enemy->met = 1;
        const double middle = card->at.x + font4.width(card->enemy->name) / 2;
        create<obj_lineright>(card->upper_line.x, card->upper_line.y).rests_at = middle;
        create<obj_lineleft>(card->lower_line.x, card->lower_line.y).rests_at = middle;
        set_alarm(end, shown_for);
        set_alarm(sound, 1);
    }

    void alarm(int which) override {
        if (which == sound) play(*world, snd_meetnewenemy);
        if (which == end) remove();
    }

    void draw() const override {
        if (!touched) return;
        const int age = shown_for - alarm_left(end);
        draw_text(font4, card->enemy->name, card->at,
                  {.alpha = std::min(1.0, 1 - fading * (age - fades_after))});
    }
};

const Named<obj_enemyintro> named;

}  // namespace
