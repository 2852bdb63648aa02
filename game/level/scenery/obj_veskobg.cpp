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

// The cells whose ground casts a shadow on this one, in the order of the shadow's pictures.
constexpr Point shading[] = {{-1, 0}, {-1, -1}, {0, -1}, {1, -1}, {1, 0}};

obj_veskobg::obj_veskobg() {
    become_scenery(*this, whole_cell, depths::back_wall);
    sleeps_beyond = sleeping_distance::fixtures;
}

void obj_veskobg::created() {
    const int sides = closed_sides<obj_veskobg>(*this);
    const RoomTraits& room = traits_here(*world);
    const WallFace& face = wall_face(room.ground);
    tint = face.tint;
    if (!touching<obj_wallopening>()) face_ = &face;
    const Point cell = whole_cell.size;
    const bool in_ground = at<AnyOf<obj_wall, obj_wall_2>>({x + cell.x / 2, y + cell.y / 2});
    if (pieces[sides] != inside && room.frames && !in_ground)  // its stones would peep out
        show_variant(*this, wall_rim_picture(room.frames, pieces[sides]));

    for (int bit = 1; const Point& it : shading) {
        if (at<AnyOf<obj_wall, obj_wall_2>>({x + (it.x + 0.5) * cell.x, y + (it.y + 0.5) * cell.y}))
            shaded_by_ += bit;
        bit *= 2;
    }
}

void obj_veskobg::draw() const {
    if (!face_) return;
    draw_seamless(*this, *face_->picture, whole_cell.box);
    draw_self();
    if (shaded_by_) draw_sprite(spr_wallshadow, shaded_by_, {x, y});
}
