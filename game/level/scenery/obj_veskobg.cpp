#include "game/level/scenery/obj_veskobg.h"

#include "game/depths.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/scenery/art_sets.h"
#include "game/level/scenery/scenery.h"
#include "game/level/scenery/solids.h"
#include "game/level/scenery/wall_ornaments.h"
#include "sprites/walls.h"

static const Named<obj_veskobg> named;

// The piece to show, by the sides on which the wall continues, as closed_sides() encodes them.
constexpr int pieces[] = {1, 1, 1, 3, 1, 1, 2, 1, 1, 7, 1, 5, 6, 8, 4, 9};
constexpr int inside = 9;  // the piece that has no rim

// No piece has the rims of a wall that is only one cell thick: it shows a piece for each open side.
static bool is_thin(int sides) {
    return (sides & (left_side | right_side)) == 0 || (sides & (upper_side | lower_side)) == 0;
}

// The cells whose ground casts a shadow on this one, in the order of the shadow's pictures.
constexpr Point shading[] = {{-1, 0}, {-1, -1}, {0, -1}, {1, -1}, {1, 0}};

obj_veskobg::obj_veskobg() {
    become_scenery(*this, whole_cell, depths::back_wall);
    sleeps_beyond = sleeping_distance::fixtures;
}

void obj_veskobg::room_started() {
    int sides = closed_sides<obj_veskobg>(*this);
    if (at<obj_platform>({x + whole_cell.size.x / 2, y + whole_cell.size.y / 4}))
        sides |= upper_side;  // a plank ends it: stones on top would stick out above
    const RoomTraits& room = traits_here(*world);
    const WallFace& face = wall_face(room.ground);
    tint = face.tint;
    if (!touching<obj_wallopening>()) face_ = &face;
    const Point cell = whole_cell.size, middle{x + cell.x / 2, y + cell.y / 2};
    // Inside the ground, its stones would peep out.
    if (pieces[sides] != inside && room.frames && !at<AnyOf<obj_wall, obj_wall_2>>(middle)) {
        show_variant(*this, wall_rim_picture(room.frames, pieces[sides]));
        if (is_thin(sides)) rims_ = all_sides - sides;
    }

    shaded_by_ = 0;
    for (int bit = 1; const Point& it : shading) {
        if (at<AnyOf<obj_wall, obj_wall_2>>({x + (it.x + 0.5) * cell.x, y + (it.y + 0.5) * cell.y}))
            shaded_by_ += bit;
        bit *= 2;
    }
}

void obj_veskobg::draw() const {
    if (!face_) return;
    draw_seamless(*this, *face_->picture, whole_cell.box);
    if (rims_ == 0) draw_self();
    for (const int side : {right_side, upper_side, left_side, lower_side}) {
        if (rims_ & side)
            draw_sprite(wall_rim_picture(traits_here(*world).frames, pieces[all_sides - side]),
                        frame, {x, y}, look());
    }
    if (shaded_by_) draw_sprite(spr_wallshadow, shaded_by_, {x, y});
}
