#include "game/story/scene_painter.h"

#include "fonts.h"
#include "game/colours.h"
#include "game/drawing.h"
#include "game/layout.h"
#include "game/level/rooms/rooms.h"
#include "game/player/bear.h"
#include "game/story/talks.h"
#include "sprites/friends.h"
#include "sprites/hero.h"
#include "sprites/hud.h"
#include "sprites/menus.h"
#include "sprites/pickups.h"
#include "sprites/villains.h"
#include "sprites/weapons.h"

// Places are measured from the view's top left corner.
namespace {

constexpr Point vodo_beside_wren{864, 324};  // in the room where she wakes

constexpr ByLayout<double> box_top{192, 192, 320, 210};
constexpr ByLayout<double> text_top{200, 200, 322, 212}, line_step{18, 18, 20, 18};

ByLayout<double> text_left(int scene) {
    if (scene == last_scene) return {10, 40, 10, 10};
    if (scene == robins_scene || scene >= first_scene_of_expansion) return {20, 20, 20, 20};
    return {20, 10, 10, 20};
}

constexpr ByLayout<double> left_slot{100, 90, 100, 100}, right_slot{340, 310, 400, 360};
constexpr double larger_in_c = 2;
constexpr double headroom = 2;  // what is too tall for its place moves down

struct Portrait {
    const Sprite& sprite;
    ByLayout<double> y;
    double further_right = 0;  // in the right slot of view 0
    double size = 5;
    int looks = right;  // as it is drawn
};

Portrait portrait_of(Speaker who, int side) {
    switch (who) {
    case Speaker::zudav: return {spr_zudav, {80, 80, side == left ? 130.0 : 150.0, 80}};
    case Speaker::dadoza: return {spr_dadoza, {50, 50, 100, 50}, 15};
    case Speaker::vodo: return {spr_beraidle, {60, 60, 130, 75}, 15};
    case Speaker::robin: return {spr_robinidle, {60, 60, 110, 55}};
    case Speaker::veziviv: return {spr_vezivivhovershipfly, {130, 130, 200, 130}, 15};
    case Speaker::veziviv_quiet: return {spr_vezivivquiet, {100, 110, 200, 130}, 15};
    case Speaker::veziviv_landed: return {spr_vezivivlanded, {100, 110, 200, 130}, 15};
    case Speaker::zorudi: return {spr_zorudisolo, {120, 120, 180, 120}, 0, 3};
    case Speaker::mother: return {spr_mamabear, {90, 100, 180, 120}, 15, 4, left};
    case Speaker::mother_happy: return {spr_mamabearhappy, {90, 100, 180, 120}, 15, 4, left};
    default: return {spr_player, {50, 50, 100, 50}};
    }
}

constexpr int animated = -1;  // in place of a frame

struct Picture {
    Note note;
    const Sprite& sprite;
    int frame;
    ByLayout<Point> at;
    ByLayout<double> size;
};
// clang-format off
const Picture pictures[] = {
    {Note::lamp,      spr_lamp,          0,        {{{165, 50}, {160, 50}, {160, 180}, {165, 70}}},    {4, 4, 4, 4}},
    {Note::orb,       spr_XP,            animated, {{{165, 100}, {160, 100}, {165, 240}, {165, 100}}}, {2, 2, 2, 2}},
    {Note::swipe,     spr_swipetutorial, animated, {{{20, 20}, {20, 20}, {20, 50}, {40, 40}}},         {0.6, 0.6, 1, 0.6}},
    {Note::world_map, spr_worldmap,      1,        {{{5, 20}, {5, 20}, {5, 30}, {5, 20}}},             {0.6, 0.5, 0.6, 0.6}},
    {Note::zone_map,  spr_zonelesson,    0,        {{{20, 20}, {20, 20}, {20, 30}, {20, 20}}},         {0.5, 0.4, 0.5, 0.5}},
};
// clang-format on

// What Dadoza shows of his store, on a panel.
constexpr Box panel{50, 50, 210, 160};
constexpr Point panel_shift_in_c{76, 100};
struct Ware {
    Note note;
    const Sprite& sprite;
    Point at;
    double size = 2;
    int frame = 0;
};
const Ware wares[] = {
    {Note::food_panel, spr_beef, {84, 80}},
    {Note::food_panel, spr_glassofmilk, {132, 80}},
    {Note::food_panel, spr_hamsandwich, {180, 80}},
    {Note::food_panel, spr_orangeslice, {105, 130}},
    {Note::food_panel, spr_chickenleg, {155, 130}},
    {Note::powerup_panel, spr_sword2, {70, 145}},
    {Note::powerup_panel, spr_sword3, {106, 145}},
    {Note::powerup_panel, spr_health, {150, 76}, 2, animated},
    {Note::powerup_panel, spr_coin, {186, 75}, 3, animated},
    {Note::powerup_panel, spr_lamp, {167, 130}},
    {Note::mod_panel, spr_modiconpoison, {140, 130}, 3},
    {Note::mod_panel, spr_modiconfrost, {210, 130}, 3},
    {Note::mod_panel, spr_modiconshock, {140, 182}, 3},
    {Note::mod_panel, spr_modiconexplode, {210, 180}, 3},
};

void show(const Instance& painter, const Sprite& sprite, int frame, Point at, const Look& look) {
    const World& world = *painter.world;
    at.y = std::max(at.y, headroom + sprite.origin.y * look.yscale);
    painter.draw_sprite(sprite, frame == animated ? world.now * sprite.speed : frame,
                        view_to_room(world, at), look);
}

// A portrait that is too wide for its place moves inwards.
double keep_on_screen(const World& world, double x, const Sprite& sprite, double xscale) {
    const auto [first, last] =
        std::minmax({-sprite.origin.x * xscale, (sprite.size.x - sprite.origin.x) * xscale});
    const double width = world.view().size.x, beside = world.sides.width;
    return std::clamp(x, -beside - first, width + beside - last);
}

}  // namespace

void ScenePainter::dim_room() const {
    const World& world = *painter.world;
    if (here(world) == bear_chapter_room)
        draw_animated(painter, spr_beraidle,
                      {vodo_beside_wren.x - world.sideways_shift(), vodo_beside_wren.y},
                      {.xscale = left});
    const double size = world.screen_size().x / spr_grey.size.x;
    painter.draw_sprite(spr_grey, 0, {world.view().x - world.sides.width, world.view().y},
                        {size, size});
}

void ScenePainter::draw_portrait(Speaker who, int side, double alpha) const {
    const Layout layout = layout_of(*painter.world);
    const Portrait it = portrait_of(who, side);
    const double size = it.size + (layout == layout_c ? larger_in_c : 0);
    const double xscale = -side * it.looks * size;
    const double x =
        side == left ? left_slot[layout]
                     : right_slot[layout] + (painter.world->shown_view == 0 ? it.further_right : 0);
    show(painter, it.sprite, animated,
         {keep_on_screen(*painter.world, x, it.sprite, xscale), it.y[layout]},
         {.xscale = xscale, .yscale = size, .alpha = alpha});
}

void ScenePainter::draw_dialogue_box() const {
    Box box = painter.world->view().box();
    box.top += box_top[layout_of(*painter.world)];
    painter.draw_box(box, black);
    painter.draw_outline({box.left + 1, box.top, box.right - 1, box.bottom - 1}, grey);
}

void ScenePainter::draw_picture(Note note) const {
    const Layout layout = layout_of(*painter.world);
    for (const Picture& it : pictures)
        if (it.note == note)
            show(painter, it.sprite, it.frame, it.at[layout], {it.size[layout], it.size[layout]});

    if (!std::ranges::count(wares, note, &Ware::note)) return;
    const Point shift = layout == layout_c ? panel_shift_in_c : Point{};
    const View& view = painter.world->view();
    const Box place = panel.moved(view.x + shift.x, view.y + shift.y);
    painter.draw_box(place, black);
    painter.draw_outline(place, grey);
    for (const Ware& it : wares)
        if (it.note == note)
            show(painter, it.sprite, it.frame, {it.at.x + shift.x, it.at.y + shift.y},
                 {it.size, it.size});
}

void ScenePainter::draw_line(int row, std::string_view words) const {
    const Layout layout = layout_of(*painter.world);
    const View& view = painter.world->view();
    painter.draw_text(
        layout == layout_c ? font4 : font2, words,
        {view.x + text_left(scene)[layout], view.y + text_top[layout] + row * line_step[layout]});
}
