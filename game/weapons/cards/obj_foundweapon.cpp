#include "game/weapons/cards/obj_foundweapon.h"

#include "fonts.h"
#include "game/drawing.h"
#include "game/level/pickups/finds.h"
#include "game/level/room_files/traits.h"
#include "game/player/bear.h"
#include "game/sound.h"
#include "sprites/cards.h"
#include "sprites/hero.h"
#include "sprites/weapons.h"

constexpr int beam_from = 45, beam_grown = 60, closes_from = 90;  // frames
constexpr double beam_growth = 0.2, beam_flutter = 0.1;
constexpr double min_beam = 6, max_beam = 15;
constexpr double calm_beam = 0.1;  // pictures a frame: it fills much of the screen
constexpr double find_width = 180, max_find_size = 6;
constexpr double grip = 5;        // how deep it lies in her fist
constexpr double fist_ahead = 9;  // from her origin

constexpr int glow = 0xFFC070;

namespace {

struct Row {
    std::string_view find;  // or how its name begins
    const Sprite* picture;
    int frame;
    double handle;  // where she grips it: how far behind its middle, as a part of its length
    const char* text;
    const char* text_in_b = text;  // shorter, where the narrowest screen needs it
    const Sprite* beside = nullptr;
};
constexpr Row finds[] = {
    {"shotgun", &spr_shotgunmenu, 0, 0.33, "You have found the Shotgun!"},
    {"assault_rifle", &spr_assaultriflemenu, 0, -0.05, "You have found the Assault Rifle!",
     "You found the Assault Rifle!"},
    {"rocket_launcher", &spr_rocketlaunchermenu, 0, 0.2, "You have found the RPG!",
     "You have found the RPG"},
    {"bombs", &spr_bombmenu, 0, 0, "You have found the Bombs!"},
    {"spike_gun", &spr_spikegunmenu, 0, 0.2, "You have found the Spike Gun!"},
    {"boomerang", &spr_boomerangmenu, 0, 0, "You have found the Boomerang!"},
    {"flamethrower", &spr_flamethrowermenu, 0, 0.33, "You have found the Flamethrower!",
     "You found the Flamethrower!"},
    {"mines", &spr_minemenu, 0, 0, "You have found the Mines!"},
    {"blade_gun", &spr_bladegunmenu, 0, 0.33, "You have found the Bladegun!"},
    {"laser", &spr_lasermenu, 0, 0.2, "You have found the Laser!"},
    {"sniper_rifle", &spr_snipermenu, 0, 0.33, "You have found the Sniper Rifle!",
     "You found the Sniper Rifle!"},
    {"slime_gun", &spr_menuslimegun1, 0, 0.33, "You have found the Slime Gun!"},
    {"web_shooters", &spr_webtrap, 0, 0, "You have found the Web Shooters!",
     "You have found Web Shooters!"},
    {"bow", &spr_bow, 0, 0.33, "You have found the Bow!"},
    {"final_pistol", &spr_pistolmenu7, 0, 0.33, "You have found the Final Pistol!"},
    {"final_shotgun", &spr_shotgunmenu7, 0, 0.33, "You have found the Final Shotgun!",
     "You found the Final Shotgun!"},
    {"final_assault_rifle", &spr_assaultmenu7, 0, 0.1, "You found the Final Assault Rifle!"},
    {"final_rocket_launcher", &spr_rocketlaunchermenu7, 0, 0.25, "You have found the Final RPG!"},
    {"final_bombs", &spr_bombmenu, 12, 0, "You have found the Final Bombs!",
     "You found the Final Bombs!"},
    {"final_spike_gun", &spr_spikegunmenu7, 0, 0.15, "You have found the Final Spike Gun!",
     "You found the Final Spike Gun!"},
    {"final_boomerang", &spr_boomerangmenu7, 0, 0, "You found the Final Boomerang!"},
    {"final_flamethrower", &spr_flamethrowermenu7, 0, 0.33, "You found the Final Flamethrower!"},
    {"final_mines", &spr_minemenu, 6, 0, "You have found the Final Mines!",
     "You found the Final Mines!"},
    {"final_blade_gun", &spr_bladegunmenu7, 0, 0.3, "You have found the Final Bladegun!",
     "You found the Final Bladegun!"},
    {"final_laser", &spr_lasermenu7, 0, 0.2, "You have found the Final Laser!",
     "You found the Final Laser!"},
    {"final_sniper_rifle", &spr_snipermenu7, 0, 0.33, "You have found the Final Sniper!",
     "You found the Final Sniper!"},
    {"final_slime_gun", &spr_menuslimegun4, 0, 0.33, "You found the Final Slime Gun!"},
    {"final_web_shooters", &spr_webprojectile4, 0, 0, "You found the Final Web Shooters!"},
    {"final_bow", &spr_bow4, 4, 0.2, "You have found the Final Bow!", "You found the Final Bow!"},
    {"charge_shot", &spr_pistolmenu2, 0, 0.33, "You have found the Charge Shot!",
     "You found the Charge Shot!", &spr_bullet},
    {"third_jump", &spr_foundjump, 0, 0, "You have found the Triple Jump!"},
    {"roll", &spr_foundroll, 0, 0, "You have found the Roll!"},
    {"power", &spr_foundpower, 0, 0, "You have found a Power Upgrade!",
     "You found a Power Upgrade!"},
    {"strength", &spr_foundstrength, 0, 0, "You have found a Strength Upgrade!",
     "You found a Strength Upgrade!"},
    {"water_wings", &spr_foundwings, 0, 0, "You have found the Water Wings!",
     "You found the Water Wings!"},
    {"emergency_button", &spr_foundbutton, 0, 0, "You found the Emergency Button!"},
    {"energy_wave", &spr_foundwave, 0, 0, "You have found the Energy Wave!",
     "You found the Energy Wave!"},
};

// Measured from the view's upper left corner.
struct Places {
    double text, beam, hero, hero_size;
};
constexpr ByLayout<Places> places{
    {{16, 90, 125, 3}, {16, 90, 125, 3}, {20, 130, 195, 5}, {16, 90, 140, 3}}};

}  // namespace

obj_foundweapon::obj_foundweapon() : Card(closes_from) {}

// Anything else that could be found here counts as found, too.
void obj_foundweapon::created() {
    remove_all<AnyOf<obj_pickupflare, Find>>();
    Card::created();
    play(*world, snd_pickupstinger);
}

void obj_foundweapon::step() {
    Card::step();
    if (age == beam_from) play(*world, snd_foundlaser);
    if (age >= beam_from && age < beam_grown) beam_ += beam_growth;
    if (age > beam_grown && age % 2 && beam_ > min_beam && beam_ < max_beam)
        beam_ += world->random.one_in(2) ? beam_flutter : -beam_flutter;
}

void obj_foundweapon::removed() {
    Card::removed();
    if (here(*world) == bear_chapter_room) create<obj_beratransition>(x, y);
}

void obj_foundweapon::draw() const {
    const View& view = world->view();
    const Places& at = places[layout_of(*world)];
    draw_box(view.box(), black);
    draw_rays({view.centre().x, view.y + at.beam}, glow);
    if (age >= beam_from)
        draw_sprite(spr_laserbeam, age * calm_beam, {view.x - world->sides.width, view.y + at.beam},
                    {.xscale = world->screen_size().x / spr_laserbeam.size.x, .yscale = beam_});
    const Sprite& hero = spr_playerfindobject;
    const double fist = draw_find();
    draw_sprite(hero, age * hero.speed, {fist - fist_ahead * at.hero_size, view.y + at.hero},
                {.xscale = at.hero_size, .yscale = at.hero_size});
    draw_flash(0);
}

// In the middle, between the words and her fist.
double obj_foundweapon::draw_find() const {
    const View& view = world->view();
    const Places& at = places[layout_of(*world)];
    const std::string& name = traits_here(*world).find;
    const auto* found =
        std::ranges::find_if(finds, [&](const Row& it) { return name.starts_with(it.find); });
    if (found == std::end(finds)) return view.centre().x;
    const Sprite& picture = *found->picture;
    const double top = at.text + font1.height,
                 fist = at.hero - (spr_playerfindobject.origin.y - grip) * at.hero_size,
                 size = std::min(max_find_size, scale_to_fit({find_width, fist - top}, picture));
    const double x = view.centre().x, y = view.y + fist - picture.size.y * size / 2,
                 length = picture.size.x * size;
    draw_sprite_centred(*this, picture, found->frame, {x, y}, size);
    if (found->beside) draw_sprite_centred(*this, *found->beside, 0, {x + length, y}, size);
    draw_headline(font1, layout_of(*world) == layout_b ? found->text_in_b : found->text, at.text);
    return x - found->handle * length;
}
