#include "game/story/ending.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/hud/obj_UI.h"
#include "game/hud/obj_pausebutton.h"
#include "game/hud/touch_buttons.h"
#include "game/layout.h"
#include "game/level/effects/effects.h"
#include "game/level/rooms/travel.h"
#include "game/level/scenery/weather.h"
#include "game/state/saves.h"
#include "game/story/obj_storyscene.h"
#include "game/story/talks.h"
#include "sprites/backdrops.h"
#include "sprites/menus.h"

namespace {

constexpr int fading = 40, words_from = 45, listens_from = 120;  // frames
constexpr ByLayout<double> title_top{40, 40, 84, 44};            // from the view's upper edge
constexpr double words_below = 28, hint_above = 22, hint_alpha = 0.8;

using LastWords = std::array<const char*, 2>;

LastWords last_words(RoomNumber room) {
    switch (room) {
    case rm_endingregular:
        return {"Seven chairs. There was gravy. Dad sang. Nobody stopped him.",
                "Hear how Wren tells it in New Game+."};
    case rm_ending:
        return {"\"It was not lava,\" said Zudav. \"It was a pond.\"",
                "\"Who is telling this?\" said Wren."};
    case rm_expansionending:
        return {"The sun came up after all.", "They were only a little late for school."};
    default: return {"Vodo has found her mum.", "Nobody is getting up before spring."};
    }
}

}  // namespace

EndCard::EndCard() { depth = depths::story; }

void EndCard::appear() {
    appeared_ = world->now;
    remove_all<AnyOf<obj_UI, TouchButton, obj_pausebutton>>();
    stop_weather(*world);
}

void EndCard::tapped_anywhere() {
    if (!appeared_ || world->now - *appeared_ < listens_from) return;
    save_and_end_run();
    world->sounds.stop_all();
    if (go_to_room(*world, rm_start)) create<FadeIn>(x, y);
}

double EndCard::shown(int from) const {
    return std::clamp((world->now - appeared_.value_or(world->now) - from) / double(fading), 0.0,
                      1.0);
}

void EndCard::draw() const {
    if (!appeared_) return;
    const View& view = world->view();
    const bool over_the_pond = is_story_ending(here(*world));
    const double middle = view.centre().x - (over_the_pond ? world->sideways_shift() : 0);
    const auto write = [&](const Font& font, const char* words, double top, double alpha) {
        draw_text_below(*this, font, words, {middle, top}, {.alpha = alpha});
    };
    if (over_the_pond) clear_the_sky();

    const double title = view.y + title_top[layout_of(*world)];
    draw_sprite_centred(*this, spr_theend, 0, {middle, title}, 1, {.alpha = shown(0)});
    double top = title + words_below;
    for (const char* line : last_words(here(*world))) {
        write(font2, line, top, shown(words_from));
        top += font2.height;
    }
    write(font5, "Thank you for playing! Tap to go on.", view.box().bottom - hint_above,
          hint_alpha * shown(listens_from));
}

// Fades in a calm sky in place of the storm.
void EndCard::clear_the_sky() const {
    const Point screen = world->screen_size();
    const double size = std::max(screen.x / spr_bg20.size.x, screen.y / spr_bg20.size.y);
    draw_at_depth(depths::backdrop - 1, [&] {
        draw_sprite_centred(*this, spr_bg20, 0, world->screen_box().centre(), size,
                            {.alpha = shown(0)});
    });
}

void obj_theend::created() {
    if (scene_seen(last_scene) ||
        !open_scene(*world, last_scene, [this] { create<obj_theend2>(x, y); }))
        appear();
}
