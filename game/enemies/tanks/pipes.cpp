#include "game/enemies/tanks/pipes.h"

#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/decorations.h"
#include "game/level/scenery/liquids.h"
#include "sprites/level.h"

constexpr int fuse = 10;  // frames
constexpr Point sides[] = {{1, 0}, {-1, 0}, {0, 1}, {0, -1}};

Pipe::Pipe(const Sprite& picture) {
    sprite = &picture;
    animation_speed = 0;
    depth = depths::decoration;
}

void Pipe::created() {
    if (is_drained(*world)) remove();
}

void Pipe::ignite() { set_alarm(0, fuse); }

void Pipe::alarm(int) {
    const Point middle = box().centre();
    create<obj_smallpuff>(middle.x, middle.y);
    for (const Point side : sides)
        if (Pipe* next = touching<Pipe>(side.x, side.y)) next->ignite();
    remove();
}

bool Pipe::joins(int dx, int dy) const {
    return touching<Pipe>(dx, dy) || (dy < 0 && touching<obj_mallatohnzonedeco>(0, dy));
}

namespace {

struct obj_straightpipe : Pipe {
    enum Picture { vertical, horizontal };

    obj_straightpipe() : Pipe(spr_straightpipe) {}

    void room_started() override {
        frame = joins(-1, 0) + joins(1, 0) > joins(0, -1) + joins(0, 1) ? horizontal : vertical;
    }
};

struct obj_curvedpipe : Pipe {
    enum Picture { right_and_down, down_and_left, left_and_up, up_and_right };

    obj_curvedpipe() : Pipe(spr_curvedpipe) {}

    void room_started() override {
        if (joins(0, -1))
            frame = joins(1, 0) ? up_and_right : left_and_up;
        else
            frame = joins(1, 0) ? right_and_down : down_and_left;
    }
};

const Named<obj_straightpipe, obj_curvedpipe> named;

}  // namespace
