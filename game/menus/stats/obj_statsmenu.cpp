#include "game/menus/stats/obj_statsmenu.h"

#include "fonts.h"
#include "game/drawing.h"
#include "game/menus/background.h"
#include "game/menus/obj_backbutton.h"
#include "game/menus/pause/obj_backtogame.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/menus/stats/pages.h"
#include "game/state/state.h"
#include "sprites/menus.h"
#include "sprites/pickups.h"

constexpr int block_step = 16;  // frames
constexpr int block_pictures = 8;
constexpr double line_height = 12;

// From the view's upper left corner.
struct Column {
    double label, value;
};
constexpr ByLayout<std::array<Column, 2>> columns{{
    {{{44, 176}, {236, 370}}},
    {{{38, 158}, {200, 314}}},
    {{{60, 204}, {276, 420}}},
    {{{50, 192}, {254, 396}}},
}};
constexpr ByLayout<double> first_lines{42, 38, 84, 50};
constexpr ByLayout<double> figure_places{276, 240, 256, 300}, figure_sizes{1, 1, 2, 1};
constexpr ByLayout<Point> corner_places{{{366, 232}, {312, 238}, {428, 362}, {396, 250}}},
    switch_places{{{396, 198}, {334, 207}, {458, 326}, {426, 216}}};

// Every other line lies on a band, which leads the eye from a label to its value.
constexpr int band_colour = 0x40252F;
constexpr double band_below_text = 4.2, band_margin = 4, value_width = 38;

constexpr int xp_line = 2, collectibles_line = 7;
constexpr double collectible_step = 36;
constexpr int xp_colour = 0x2A5F9C;

namespace {

struct obj_statsswitch : MenuButton {
    obj_statsswitch() : MenuButton(spr_nextpage, switch_places, &snd_menuforward) {}

    void act() override { first<obj_statsmenu>()->turn_page(); }
};

}  // namespace

void obj_statsmenu::created() {
    Screen::created();
    set_alarm(0, block_step);
    create<obj_backtogame>(x, y).places = corner_places;
    create<obj_statsswitch>(x, y);
    create<obj_backbutton>(x, y);
}

void obj_statsmenu::turn_page() {
    if (page + 1 == std::ssize(stats_pages)) return replace_with<obj_statsmenu>();
    ++page;
    frame = 0;
    set_alarm(0, block_step);
}

void obj_statsmenu::go_back() { replace_with<obj_firstpause>(); }

void obj_statsmenu::alarm(int) {
    frame = frame < block_pictures ? frame + 1 : 1;
    set_alarm(0, block_step);
}

void obj_statsmenu::draw() const {
    const Box view = world->view().box();
    const Layout layout = layout_of(*world);
    const StatsPage& shown = stats_pages[page];
    draw_background(*this);
    draw_blocks(shown.block);
    draw_animated(*this, shown.figure,
                  {view.left + figure_places[layout],
                   view.bottom - menu_tile - shown.figure.box.bottom * figure_sizes[layout]},
                  sized(figure_sizes[layout]));

    const std::vector<StatsRow> rows = shown.rows(layout);
    const auto top_of = [&](const StatsRow& row) {
        return view.top + first_lines[layout] + row.line * line_height;
    };
    for (const StatsRow& row : rows) {
        const Column& column = columns[layout][row.column];
        const double top = top_of(row) + band_below_text;
        if (row.line % 2 == 1)
            draw_box({view.left + column.label - band_margin, top,
                      view.left + column.value + value_width, top + line_height},
                     band_colour);
    }
    if (page == 0) {  // a bar behind this line shows how near her next level is
        const auto [label, value] = columns[layout][0];
        const double top = view.top + first_lines[layout] + xp_line * line_height + band_below_text,
                     left = view.left + label - band_margin,
                     width = value + value_width - label + band_margin;
        draw_box(
            {left, top, left + width * std::clamp(state.experience / state.xptolevelup, 0.0, 1.0),
             top + line_height},
            xp_colour);
    }
    for (const StatsRow& row : rows) {
        const Column& column = columns[layout][row.column];
        draw_text(font2, row.label, {view.left + column.label, top_of(row)});
        draw_text(font2, row.value, {view.left + column.value - row.outdent, top_of(row)});
    }
    if (page == 0)
        draw_collectibles({view.left + columns[layout][1].label + collectible_step / 2,
                           view.top + first_lines[layout] + collectibles_line * line_height});
}

// The collectibles, each a shadow until she has one.
void obj_statsmenu::draw_collectibles(Point first) const {
    const std::pair<const Sprite&, double> series[] = {
        {spr_collectrecord, state.recordscollected},
        {spr_collectfeather, state.featherscollected},
        {spr_collectorb, state.orbscollected},
        {spr_collectfenn, state.mementoscollected}};
    for (Point at = first; const auto& [picture, count] : series) {
        const double turn = count >= 1 ? world->now * picture.speed : 0;
        Look look;
        if (count < 1) look = {.tint = band_colour, .silhouette = true};
        draw_sprite_centred(*this, picture, turn, at, 1, look);
        at.x += collectible_step;
    }
}

void obj_statsmenu::draw_blocks(const Sprite& block) const {
    const Box view = world->view().box();
    for (double y = view.top + menu_tile; y < view.bottom - menu_tile; y += menu_tile)
        for (const double x : {view.left, view.right - menu_tile})
            draw_sprite(block, frame, {x, y});
    for (double x = view.left; x < view.right - tolerance; x += menu_tile)
        for (const double y : {view.top, view.bottom - menu_tile})
            draw_sprite(block, frame, {x, y});
}
