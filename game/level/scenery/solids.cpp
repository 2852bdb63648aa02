#include "game/level/scenery/solids.h"

#include "game/depths.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/scenery/obj_veskobg.h"
#include "game/level/scenery/scenery.h"
#include "game/player/obj_player.h"
#include "sprites/level.h"

static const Named<obj_wall, obj_wall_2, obj_ict1, obj_ict2, obj_ict3, obj_ict4, obj_boulder,
                   obj_platform, obj_spikes>
    named;

static constexpr Sprite upper_half{"upper_half", "", 1, {32, 32}, {}, {0, 0, 32, 16}};
static constexpr Sprite points{"points", "", 1, {32, 32}, {}, {4, 12, 28, 32}};

constexpr double under_crust = 3;  // px from an open side at which the earth begins
constexpr double wind = 5, trodden = 55, feet_reach = 18;  // of grass: degrees, degrees, px

obj_wall::obj_wall() { become_scenery(*this, whole_cell, depths::ground); }

// What closes a block's side for good: gates break, moving blocks leave, and planks are too thin.
using Neighbour = AnyOf<obj_wall, obj_wall_2, obj_boulder>;

void obj_wall::room_started() {
    constexpr int both_sides = left_side | right_side, underside = both_sides | upper_side;
    closed_ = closed_sides<Neighbour>(*this);
    if (y == 0 && (closed_ & both_sides) == both_sides) closed_ = underside;
    const int set = traits_here(*world).ground;
    earth_ = &earth_picture(set);
    if (closed_ != all_sides) show_variant(*this, crust_picture(set, closed_));
    const unsigned place = static_cast<unsigned>(x / cell_size * 7 + y / cell_size * 3);
    overgrown_ = !(closed_ & upper_side) && tuft_picture(set) && place % 5 < 2;
}

void obj_wall::draw() const {
    auto inset = [&](int side) { return closed_ & side ? 0 : under_crust; };
    const Point cell = whole_cell.size;
    if (earth_)
        draw_seamless(*this, *earth_,
                      {inset(left_side), inset(upper_side), cell.x - inset(right_side),
                       cell.y - inset(lower_side)});
    if (overgrown_) draw_grass();  // it grows out of the crust, which hides its lower edge
    draw_self();
}

// The grass sways, and bends away from the hero's feet.
void obj_wall::draw_grass() const {
    const Sprite& tuft = *tuft_picture(traits_here(*world).ground);
    const unsigned variant = static_cast<unsigned>(x / cell_size + y / cell_size * 5) % 3;
    const double at = x + 10 + 7 * variant;  // bent down, it stays behind this block's crust
    double angle = wind * std::sin(world->now / 28.0 + x / 50);
    if (const auto* hero = first<obj_player>()) {
        const double aside = at - hero->x, near = 1 - std::abs(aside) / feet_reach;
        if (near > 0 && std::abs(hero->box().bottom - y) < 4)
            angle -= std::copysign(trodden * std::sqrt(near), aside);
    }
    draw_sprite(tuft, variant, {at, y}, {.angle = angle});
}

obj_wall_2::obj_wall_2() {
    become_scenery(*this, whole_cell, depths::ground);
    sleeps_beyond = sleeping_distance::fixtures;
}

void obj_wall_2::created() { earth_ = &earth_picture(traits_here(*world).ground); }

void obj_wall_2::draw() const { draw_seamless(*this, *earth_, whole_cell.box); }

InsideCorner::InsideCorner(Corner corner) : corner(corner) {
    become_scenery(*this, whole_cell, depths::ground - 1);
}

void InsideCorner::created() {
    show_variant(*this, inside_corner_picture(traits_here(*world).ground, corner));
}

obj_boulder::obj_boulder() { become_scenery(*this, whole_cell, depths::ground); }

void obj_boulder::room_started() {
    const RoomTraits& room = traits_here(*world);
    switch (room.boulders) {
    case RoomTraits::blocks:
        sprite = &spr_movingblock;
        animation_speed = 0;  // its cog stands still
        return;
    case RoomTraits::either:
        return show_variant(*this, boulder_picture(room.ground, world->random.one_in(2)));
    default:
        return show_variant(*this,
                            boulder_picture(room.ground, room.boulders == RoomTraits::second));
    }
}

void obj_boulder::give_way() {
    remove();
    // The ground no longer bends at the corners where it touched the boulder.
    auto leave = [](Instance& it) { it.remove(); };
    each_touching<AnyOf<obj_ict1, obj_ict3>>(1, 0, leave);
    each_touching<AnyOf<obj_ict2, obj_ict4>>(-1, 0, leave);
    each_touching<AnyOf<obj_ict1, obj_ict2>>(0, 1, leave);
    each_touching<AnyOf<obj_ict3, obj_ict4>>(0, -1, leave);
    for (const Point side : {Point{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
        each_touching<obj_wall>(side.x, side.y, [](obj_wall& it) { it.room_started(); });
    // Some fill a bend, right of ground and on it: its edge now runs through the block inside.
    if (touching<Neighbour>(-1, 0) && touching<Neighbour>(0, 1) &&
        at<obj_wall>({x - 1, y + cell_size + 1}))
        create<obj_ict2>(x - cell_size, y + cell_size);
}

obj_platform::obj_platform() {
    become_scenery(*this, upper_half, depths::ground - 1);
    type = one_way;
}

void obj_platform::room_started() {
    enum Piece { left_end, middle, right_end, before_back_wall, single };
    const bool left = touching<Solid>(-1, 0), right = touching<Solid>(1, 0);
    sprite = &platform_picture(traits_here(*world).planks);
    animation_speed = 0;
    frame = touching<obj_veskobg>() ? before_back_wall
            : left && right         ? middle
            : left                  ? right_end
            : right                 ? left_end
                                    : single;
}

void obj_spikes::created() { show_variant(*this, spr_spikes); }

obj_spikes::obj_spikes() {
    become_scenery(*this, points, depths::ground);
    sleeps_beyond = sleeping_distance::fixtures;
}
