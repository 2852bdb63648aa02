#include "game/menus/pause/questions.h"

#include "fonts.h"
#include "game/drawing.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/checkpoints.h"
#include "game/level/rooms/rooms.h"
#include "game/level/rooms/travel.h"
#include "game/menus/background.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/state/saves.h"
#include "game/state/state.h"
#include "sprites/friends.h"
#include "sprites/hero.h"
#include "sprites/menus.h"
#include "sprites/set1.h"
#include "sprites/set3.h"

constexpr ByLayout<Point> yes_places{{{220, 120}, {190, 90}, {260, 140}, {235, 120}}},
    no_places{{{220, 180}, {190, 150}, {260, 210}, {235, 180}}};

namespace {

struct obj_confirmquitbutton : MenuButton {
    obj_confirmquitbutton() : MenuButton(spr_yesbutton, yes_places, &snd_menuforward) {}

    void key_pressed(Key key) override {
        if (key == Key::enter) tapped();
    }
    void act() override {
        save_and_end_run();
        world->sounds.stop_all();
        go_to_room(*world, rm_start);
    }
};

struct obj_yesrestoredata : MenuButton {
    obj_yesrestoredata() : MenuButton(spr_eraseyesbutton, yes_places, &snd_menuforward) {}

    // Closing the screen wakes the hero, who saves the new start when she leaves the room.
    void act() override {
        erase_progress();
        first<Screen>()->remove();
        go_to_room(*world, rm_start);
    }
};

struct NoButton : MenuButton {
    NoButton() : MenuButton(spr_nobutton, no_places, &snd_menuback) {}

    void key_pressed(Key key) override {
        if (key == Key::escape) tapped();
    }
    void act() override { first<Screen>()->replace_with<obj_firstpause>(); }
};
struct obj_confirmquitnobutton : NoButton {};
struct obj_norestoredata : NoButton {};

}  // namespace

Question::Question(const char* text, const ByLayout<const Font*>& fonts)
    : text_(text), fonts_(fonts) {}

void Question::draw() const {
    const View& view = world->view();
    const Font& font = *fonts_[layout_of(*world)];
    const double left = view.x, right = view.x + view.size.x, middle = view.centre().x,
                 figures = view.y + view.size.y - 104;  // their feet reach further down
    draw_background(*this);
    draw_text_below(*this, font, text_, {middle, view.y + 30});
    draw_sprite(spr_deco1three, 0, {left + 10, view.y + 4}, {.xscale = 2, .yscale = 2});
    draw_sprite(spr_deco3three, 0, {right - 74, view.y + 4}, {.xscale = 2, .yscale = 2});
    draw_animated(*this, spr_beraidle, {left + 70, figures}, {.xscale = 4, .yscale = 4});
    draw_animated(*this, spr_zudav, {right - 70, figures}, {.xscale = -4, .yscale = 4});
}

obj_confirmquit::obj_confirmquit()
    : Question("Quit to Title Screen?", {&font1, &font2, &font2, &font2}) {}

void obj_confirmquit::created() {
    Screen::created();
    create<obj_confirmquitbutton>(x, y);
    create<obj_confirmquitnobutton>(x, y);
}

// In the store behind the old wolf's arena she has not reached the next checkpoint yet.
static bool old_wolf_will_be_back(const World& world) {
    const auto onward = static_cast<RoomNumber>(state.levelgoingto);
    return here(world) == rm_dadoza && regular_twin(onward) == rm_level6 &&
           !checkpoint_visited(traits_of(onward).checkpoint, is_plus_copy(onward));
}

void obj_confirmquit::draw() const {
    Question::draw();
    if (old_wolf_will_be_back(*world))
        draw_text_below(*this, font2, "The old wolf will stand in your way again.",
                        {world->view().centre().x, world->view().y + 54});
}

obj_areyousure::obj_areyousure() : Question("Erase Data?", {&font1, &font4, &font1, &font1}) {}

void obj_areyousure::created() {
    Screen::created();
    create<obj_yesrestoredata>(x, y);
    create<obj_norestoredata>(x, y);
}
