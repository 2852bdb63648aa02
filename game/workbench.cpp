#include "game/workbench.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/obj_viewhold.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/rooms/travel.h"
#include "game/player/obj_player.h"
#include "game/state/weapons.h"

#include <cstdlib>
#include <sstream>

constexpr double zoom_factor = 3;
constexpr double faint = 0.4;
constexpr int asleep = 0x808080, fixed = 0xFFFFFF, enemy = 0x4040FF, other = 0x40FF40,
              hold = 0xFFFF40, distance = 0x40C0FF;

bool begin_in(World& world, RoomNumber room) {
    constexpr std::string_view outside_the_story[] = {"rm_survival", "rm_berazone", "rm_newzone",
                                                      "rm_expansion"};
    state.regular = !is_plus_copy(room) && std::ranges::none_of(outside_the_story, [&](auto it) {
        return name_starts_with(room, it);
    });
    state.newgameplus = 1 - state.regular;
    state.beramode = traits_of(room).bear;  // the rooms of Vodo's chapter don't set it themselves
    state.warpfrommap = 1;
    return go_to_room(world, room);
}

std::string set_values(const std::string& list) {
    std::istringstream in(list);
    for (std::string part; std::getline(in, part, ',');) {
        const auto sign = std::min(part.find('='), part.size());
        double* value = find_value(part.substr(0, sign));
        if (!value) return "the game has no value called " + part.substr(0, sign);
        if (sign == part.size()) return "expected " + part + "=VALUE";
        char* end = nullptr;
        const std::string wanted = part.substr(std::min(sign + 1, part.size()));
        *value = std::strtod(wanted.c_str(), &end);
        if (wanted.empty() || *end) return '\'' + wanted + "' is not a number";
        for (int weapon = 0; weapon < weapon_count; ++weapon)  // it replaces the one in her hand
            if (value == &weapons[weapon].equipped && *value == 1)
                equip_weapon(static_cast<Weapon>(weapon));
    }
    return {};
}

Workbench::Workbench() {
    persistent = true;
    depth = depths::message;
}

void Workbench::key_pressed(Key key) {
    if (key == Key::rebuild && here(*world) != rm_start) go_to_room(*world, here(*world));
    if (key == Key::boxes) zoom_out((shows_boxes_ = !shows_boxes_) ? zoom_factor : 1 / zoom_factor);
}

void Workbench::zoom_out(double times) {
    for (View& it : world->views) it.size = {it.size.x * times, it.size.y * times};
}

void Workbench::draw() const {
    if (!shows_boxes_) return;
    world->group<Instance>().each_even_asleep([this](const Instance& it) {
        const Box box = it.box();
        if (box.left == box.right || !box.overlaps(world->screen_box())) return;
        const bool is_enemy = dynamic_cast<const Enemy*>(&it);
        draw_outline(box,
                     !it.awake()  ? asleep
                     : is_enemy   ? enemy
                     : it.scenery ? fixed
                                  : other,
                     it.scenery ? faint : 1);
    });
    each<obj_viewhold>([this](const obj_viewhold& it) { draw_outline(it.bounds(), hold); });
    const auto* hero = first<obj_player>();
    if (!hero) return;
    for (const auto& [name, far] : {std::pair{"coins", sleeping_distance::coins},
                                    {"enemies", sleeping_distance::enemies},
                                    {"fixtures", sleeping_distance::fixtures}}) {
        const Box box = hero->box();
        const Box awake{box.left - far, box.top - far, box.right + far, box.bottom + far};
        draw_outline(awake, distance);
        const bool fits = awake.right + font2.width(name) < world->screen_box().right;
        const double below = far - sleeping_distance::coins;  // names at one height would overlap
        draw_text(font2, name, {fits ? awake.right : awake.left, box.top + below},
                  {.tint = distance});
    }
}
