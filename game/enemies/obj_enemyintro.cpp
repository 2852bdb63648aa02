#include "game/enemies/obj_enemyintro.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/hud/banners.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/menus.h"

namespace {

constexpr double meets_within = 64;
constexpr int shown_for = 120, fades_after = 50;  // frames
constexpr double fading = 0.02;
constexpr double rushing = 0.2;   // of a line's way, each frame
constexpr double line_apart = 3;  // from the letters

// clang-format off
const Meeting meetings[] = {
    {Foe::wolf, rm_level1, state.wolftouched, "Direwolf", {320, 192}, {32, 192}, {544, 212}},
    {Foe::knifebandit, rm_level3, state.knifebandittouched, "Knife Bandit", {1408, 256}, {1150, 256}, {1725, 276}},
    {Foe::bat, rm_level6, state.battouched, "Rabid Bat", {544, 128}, {156, 128}, {900, 148}},
    {Foe::slime, rm_level9, state.slimetouched, "Slime", {768, 192}, {448, 190}, {1056, 212}},
    {Foe::shooter1, rm_level12, state.shooter1touched, "Smokey", {256, 160}, {0, 160}, {480, 180}},
    {Foe::enemy2, rm_level20, state.spidertouched, "Spider", {736, 544}, {384, 544}, {980, 566}},
    {Foe::ghost, rm_level26, state.beetouched, "Bee", {400, 128}, {192, 124}, {590, 152}},
    {Foe::hulkingbandit, rm_level37, state.hulkingbandittouched, "Hulking Bandit", {896, 832}, {644, 828}, {1200, 856}},
    {Foe::fireslime, rm_level71, state.fireslimetouched, "Red Slime", {832, 352}, {460, 350}, {1100, 372}},
    {Foe::skeleton, rm_level72, state.skeletontouched, "Skeleton", {512, 72}, {200, 70}, {700, 98}},
    {Foe::shooter2, rm_level85, state.shooter2touched, "Turret", {864, 544}, {500, 542}, {1200, 568}},
    {Foe::firehulk, rm_level100, state.firehulktouched, "Balor", {320, 224}, {0, 222}, {600, 248}},
    {Foe::hopbot, rm_level1plus, state.hopbottouched, "Hop Bot", {864, 160}, {600, 160}, {1100, 180}},
    {Foe::bomber, rm_level2plus, state.bombertouched, "Bomber", {640, 128}, {264, 126}, {900, 150}},
    {Foe::shieldbandit, rm_level11plus, state.shieldbandittouched, "Shield Bandit", {608, 96}, {280, 92}, {800, 120}},
    {Foe::circlebot, rm_level15plus, state.circlebottouched, "Circle Bot", {640, 96}, {200, 94}, {1000, 118}},
    {Foe::ent, rm_level25plus, state.enttouched, "Ent", {320, 576}, {0, 574}, {600, 596}},
    {Foe::shieldshooter, rm_level37plus, state.shieldshootertouched, "Shield Shooter", {608, 480}, {200, 478}, {1000, 500}},
    {Foe::skeletonwarrior, rm_level50plus, state.skeletonwarriortouched, "Skeleton Warrior", {256, 96}, {-156, 94}, {630, 118}},
    {Foe::merman, rm_level58plus, state.mermantouched, "Merman", {800, 96}, {400, 94}, {1200, 116}},
    {Foe::robowarrior, rm_level64plus, state.robowarriortouched, "Robo Warrior", {288, 96}, {0, 92}, {600, 118}},
    {Foe::miniwolf, rm_expansion2, state.miniwolftouched, "Direwolf Prototype", {1376, 256}, {1000, 254}, {1800, 278}},
    {Foe::minispider, rm_expansion5, state.minispidertouched, "Buzz Prototype", {704, 96}, {300, 94}, {1100, 118}},
    {Foe::minicolossus, rm_expansion10, state.minicolossustouched, "Colossus Prototype", {256, 512}, {-64, 510}, {764, 536}},
    {Foe::minihovership, rm_expansion12, state.minihovershiptouched, "Hovership Prototype", {2064, 64}, {1700, 62}, {2500, 86}},
    {Foe::minicarl, rm_expansion16, state.minislimetouched, "Zave Prototype", {416, 224}, {-100, 224}, {900, 248}},
};
// clang-format on

// A stroke that rushes in from the side, comes to rest over or under the name, and fades with it.
struct CardLine : Instance {
    double rests_at = 0;  // an x

    explicit CardLine(int side) {
        sprite = &spr_encounterline;
        xscale = -side;
        depth = depths::message;
    }
    void created() override { set_alarm(0, shown_for); }
    void alarm(int) override { remove(); }
    void step() override { x += (rests_at - x) * rushing; }

    void draw() override {
        const int age = shown_for - alarm_left(0);
        draw_sprite(*sprite, 0, {x, y + line_apart * xscale},
                    {.xscale = xscale, .alpha = std::min(1.0, 1 - fading * (age - fades_after))});
    }
};
struct obj_lineright : CardLine {
    obj_lineright() : CardLine(right) {}
};
struct obj_lineleft : CardLine {
    obj_lineleft() : CardLine(left) {}
};

// Stands where a kind of enemy is met for the first time, and tells its name.
struct obj_enemyintro : Instance {
    enum : int { end = 1, sound = 3 };
    const Meeting* meeting = nullptr;
    bool touched = false;

    obj_enemyintro() { depth = depths::message; }

    void created() override {
        meeting = meeting_in(here(*world));
        if (!meeting || meeting->met == 1) remove();
    }

    void step() override {
        if (touched || gap<obj_player>() > meets_within) return;
        touched = true;
        each<Banner>([](Banner& it) { it.make_way(); });
        meeting->met = 1;
        const double middle = meeting->at.x + font4.width(meeting->name) / 2;
        create<obj_lineright>(meeting->right_line.x, meeting->right_line.y).rests_at = middle;
        create<obj_lineleft>(meeting->left_line.x, meeting->left_line.y).rests_at = middle;
        set_alarm(end, shown_for);
        set_alarm(sound, 1);
    }

    void alarm(int which) override {
        if (which == sound) play(*world, snd_meetnewenemy);
        if (which == end) remove();
    }

    void draw() override {
        if (!touched) return;
        const int age = shown_for - alarm_left(end);
        draw_text(font4, meeting->name, meeting->at,
                  {.alpha = std::min(1.0, 1 - fading * (age - fades_after))});
    }
};

const Named<obj_enemyintro> named{"obj_enemyintro"};

}  // namespace

const Meeting* meeting_in(RoomNumber room) {
    const auto* it = std::ranges::find(meetings, room, &Meeting::room);
    return it == std::end(meetings) ? nullptr : it;
}

const Meeting* meeting_with(Foe foe) {
    const auto* it = std::ranges::find(meetings, foe, &Meeting::foe);
    return it == std::end(meetings) ? nullptr : it;
}
