// The title screen: its scenery scrolls by, and five buttons start the five ways to play.
#include "game/depths.h"
#include "game/hud/banners.h"
#include "game/level/effects/effects.h"
#include "game/level/rooms/obj_music.h"
#include "game/level/rooms/rooms.h"
#include "game/level/rooms/travel.h"
#include "game/level/scenery/scenery.h"
#include "game/menus/menu_button.h"
#include "game/state/state.h"
#include "sprites/menus.h"
#include "sprites/villains.h"

namespace {

constexpr double scroll_speed = 6;  // px a frame
// The room looks the same at both ends of this stretch.
constexpr double scenery_end = 3743, scenery_length = scenery_repeats_after * cell_size;
constexpr int logo_after = 60, buttons_after = 120, first_face_after = 4200;

constexpr double logo_first_scale = 2, logo_last_scale = 0.2, logo_zoom = 0.2;
constexpr ByLayout<Point> logo_places{{{224, 64}, {192, 64}, {256, 76}, {240, 66}}};

// Why New Game+ does not start yet.
struct obj_youmustbeat : obj_meanwhile {
    obj_youmustbeat() {
        text = "Finish the story first!";
        depth = depths::dialog;
    }
};

// A mode begins in its first room.
struct ModeButton : MenuButton {
    const RoomNumber first_room;

    ModeButton(const Sprite& picture, const ByLayout<Point>& places, RoomNumber first_room)
        : MenuButton(picture, places, nullptr), first_room(first_room) {
        rest_scale = {0.8, 0.8, 1, 1};
    }

    void act() override {
        if (!go_to_room(*world, first_room)) return;
        create<FadeIn>(x, y);
        state.regular = first_room == rm_town;
        state.newgameplus = first_room != rm_town;
        state.warpfrommap = 1;
    }
};

struct obj_startgame : ModeButton {
    obj_startgame()
        : ModeButton(spr_startgame, {{{88, 164}, {76, 166}, {256, 164}, {84, 168}}}, rm_town) {}

    void key_pressed(Key key) override {
        if (key == Key::enter || key == Key::space) tapped();
    }
};

struct obj_startnewgameplus : ModeButton {
    obj_startnewgameplus()
        : ModeButton(spr_startnewgameplus, {{{88, 208}, {76, 210}, {256, 212}, {84, 220}}},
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
        : ModeButton(spr_startsurvival, {{{360, 208}, {308, 210}, {256, 254}, {396, 220}}},
                     rm_survival1) {}
};

struct obj_berabutton : ModeButton {
    obj_berabutton()
        : ModeButton(spr_berabutton, {{{360, 164}, {308, 166}, {256, 296}, {396, 168}}},
                     rm_berazone1) {}
};

struct obj_startexpansion : ModeButton {
    obj_startexpansion()
        : ModeButton(spr_startexpansion, {{{224, 186}, {192, 188}, {256, 338}, {240, 194}}},
                     rm_expansion1) {}
};

// Rushes in, and flashes white as it arrives.
struct obj_logo : Instance {
    bool arrives = false, flashed = false;

    obj_logo() {
        sprite = &spr_logo;
        depth = depths::screen;
        xscale = yscale = logo_first_scale;
    }

    void before_draw() override {
        flashed = flashed || arrives;
        arrives = !flashed && xscale - logo_zoom < logo_last_scale + tolerance;
        if (!flashed) xscale = yscale = arrives ? logo_last_scale : xscale - logo_zoom;
        const Point place = logo_places[layout_of(*world)];
        x = world->view().x + place.x;
        y = world->view().y + place.y;
    }
    void draw() const override {
        if (arrives)
            draw_silhouette(white);
        else
            draw_self();
    }
};

// Peeks out from behind the hills for a moment.
struct obj_vezivivfaceflash : Instance {
    static constexpr int shown_for = 50, white_for = 4, fading = 15;
    static constexpr double size = 4;
    static constexpr Point from_corner{-66, 156};  // the upper right one

    obj_vezivivfaceflash() {
        sprite = &spr_vezivivhovership;
        depth = depths::back_wall + 1;
        xscale = -size;
        yscale = size;
    }
    void created() override { set_alarm(0, shown_for); }
    void alarm(int) override { remove(); }

    void before_draw() override {
        const View& view = world->view();
        x = view.x + view.size.x + from_corner.x;
        y = view.y + from_corner.y;
        alpha = std::min(1.0, alarm_left(0) / double(fading));
    }
    void draw() const override {
        if (alarm_left(0) > shown_for - white_for)
            draw_silhouette(white);
        else
            draw_self();
    }
};

struct obj_startscreencontrol : Instance {
    enum : int { logo = 0, buttons = 1, face = 2 };

    obj_startscreencontrol() { hspeed = scroll_speed; }

    void created() override {
        set_alarm(logo, logo_after);
        set_alarm(buttons, buttons_after);
        set_alarm(face, first_face_after);
        if (!first<obj_music>()) create<obj_music>(x, y);
    }

    void room_started() override {
        for (View& view : world->views) view.follows = id;  // and no longer the hero
    }

    void alarm(int which) override {
        switch (which) {
        case logo: create<obj_logo>(x, y); break;
        case buttons:
            create<obj_startgame>(x, y);
            create<obj_startnewgameplus>(x, y);
            create<obj_startsurvival>(x, y);
            create<obj_berabutton>(x, y);
            create<obj_startexpansion>(x, y);
            break;
        case face:
            if (!first<obj_vezivivfaceflash>()) create<obj_vezivivfaceflash>(x, y);
            set_alarm(face, world->random.one_of({150, 180, 210, 240, 270, 300}));
            break;
        }
    }

    void key_pressed(Key key) override {
        if (developer && key == Key::cheat) create<obj_youmustbeat>(x, y);
    }

    void before_draw() override {
        if (x >= scenery_end) x -= scenery_length;
    }
};

const Named<obj_startscreencontrol> named;

}  // namespace
