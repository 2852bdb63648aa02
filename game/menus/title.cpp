// The title screen: its scenery rolls by, and five buttons start the five ways to play.
#include "fonts.h"
#include "game/depths.h"
#include "game/level/obj_music.h"
#include "game/level/rooms.h"
#include "game/menus/menu_button.h"
#include "game/state/state.h"
#include "sprites/menus.h"

namespace {

constexpr double rolling = 6;                              // px a frame
constexpr double scenery_start = 352, scenery_end = 3743;  // both look alike
constexpr int logo_after = 60, buttons_after = 120, first_face_after = 4200;

constexpr double logo_first_scale = 2, logo_last_scale = 0.2, logo_zoom = 0.2;
constexpr ByLayout<Point> logo_places{{{224, 70}, {192, 68}, {256, 92}, {240, 74}}};

constexpr ByLayout<double> button_scale{0.8, 0.8, 1, 1};

// Why a mode does not start yet.
struct obj_youmustbeat : Instance {
    enum : int { end = 0 };
    static constexpr int shown_for = 180, fading = 30;
    static constexpr const char* text = "Beat the game once\nto open New Game Plus.";

    obj_youmustbeat() { depth = depths::dialog; }
    void created() override { set_alarm(end, shown_for); }
    void alarm(int) override { remove(); }

    void draw() override {
        const View& view = world->view();
        const double width = font2.width(text),
                     alpha = std::min(1.0, alarm_left(end) / double(fading));
        const Point at{view.centre().x - width / 2, view.centre().y - font2.height};
        draw_box({at.x - 12, at.y - 8, at.x + width + 12, at.y + 2 * font2.height + 8}, black,
                 0.7 * alpha);
        draw_text(font2, text, at, {.alpha = alpha});
    }
};

struct ModeButton : MenuButton {
    const RoomNumber first_room;

    ModeButton(const Sprite& picture, const ByLayout<Point>& places, RoomNumber first_room)
        : MenuButton(picture, places, nullptr), first_room(first_room) {
        rest_scale = button_scale;
    }

    void act() override {
        if (!go_to_room(*world, first_room)) return;
        const bool regular = first_room == rm_town;
        state.regular = regular;
        state.newgameplus = !regular;
        state.warpfrommap = 1;
    }
};

struct obj_startgame : ModeButton {
    obj_startgame()
        : ModeButton(spr_startgame, {{{90, 170}, {78, 176}, {256, 196}, {98, 182}}}, rm_town) {}
};
struct obj_startnewgameplus : ModeButton {
    obj_startnewgameplus()
        : ModeButton(spr_startnewgameplus, {{{90, 214}, {78, 218}, {256, 240}, {98, 230}}},
                     rm_townplus) {}

    void act() override {
        if (state.achievedbeatregulargame == 1)
            ModeButton::act();
        else if (!first<obj_youmustbeat>())
            create<obj_youmustbeat>(x, y);
    }
};
struct obj_startsurvival : ModeButton {
    obj_startsurvival()
        : ModeButton(spr_startsurvival, {{{358, 214}, {306, 218}, {256, 278}, {382, 230}}},
                     rm_survival1) {}
};
struct obj_berabutton : ModeButton {
    obj_berabutton()
        : ModeButton(spr_berabutton, {{{358, 170}, {306, 176}, {256, 316}, {382, 182}}},
                     rm_berazone1) {}
};
struct obj_startexpansion : ModeButton {
    obj_startexpansion()
        : ModeButton(spr_startexpansion, {{{224, 192}, {192, 197}, {256, 354}, {240, 206}}},
                     rm_expansion1) {}
};

struct obj_logo : Instance {
    bool flashed = false;

    obj_logo() {
        sprite = &spr_logo;
        depth = depths::screen;
        xscale = yscale = logo_first_scale;
    }

    // Rushes in, and flashes white when it has arrived.
    void draw() override {
        if (xscale > logo_last_scale + dust) xscale = yscale = xscale - logo_zoom;
        const bool arrived = equal(xscale, logo_last_scale);
        const Point place = logo_places[layout_of(*world)];
        x = world->view().x + place.x;
        y = world->view().y + place.y;
        if (arrived && !flashed)
            draw_silhouette(white);
        else
            draw_self();
        flashed = flashed || arrived;
    }
};

struct obj_startscreencontrol : Instance {
    enum : int { logo = 0, buttons = 1, face = 2 };

    obj_startscreencontrol() { hspeed = rolling; }

    void created() override {
        set_alarm(logo, logo_after);
        set_alarm(buttons, buttons_after);
        if (!first<obj_music>()) create<obj_music>(x, y);
        for (View& view : world->views) view.follows = id;
    }

    void alarm(int which) override {
        if (which == logo) create<obj_logo>(x, y);
        if (which != buttons) return;
        create<obj_startgame>(x, y);
        create<obj_startnewgameplus>(x, y);
        create<obj_startsurvival>(x, y);
        create<obj_berabutton>(x, y);
        create<obj_startexpansion>(x, y);
    }

    void draw() override {
        if (x >= scenery_end) x = scenery_start;
    }
};

const Named<obj_startscreencontrol> named{"obj_startscreencontrol"};

}  // namespace
