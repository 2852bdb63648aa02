#pragma once
#include "game/level/scenery/art_sets.h"
#include "game/level/scenery/liquids.h"

// All solid pieces of a level. The hero can land on any of them; for the rest, the lists below say
// what stops whom.
struct Solid : Instance {
    enum Type { block = 1, one_way = 2, spike_step = 3 };
    Type type = block;
};

struct obj_wall : Solid {
    obj_wall();
    void room_started() override;
    void draw() const override;

private:
    void draw_grass() const;
    bool overgrown_ = false;
    const Sprite* earth_ = nullptr;
    int closed_ = 0;  // its closed sides, a bit for each
};

// Inside the ground, where nobody stands on it: sleeps when the hero is far away.
struct obj_wall_2 : Solid {
    obj_wall_2();
    void created() override;
    void draw() const override;

private:
    const Sprite* earth_ = nullptr;
};

struct obj_boulder : Solid {
    obj_boulder();
    void room_started() override;
    void give_way();  // removes it, and the ground gets its edge there
};

// A plank: it holds only what falls onto it.
struct obj_platform : Solid {
    obj_platform();
    void room_started() override;
};

// Shuttles left and right, and carries the hero.
struct obj_movingplat : Solid {
    double leftclamp = 0, rightclamp = 0;  // the x at which it turns

    obj_movingplat();
    void created() override;
    void fields(Fields&) override;
    void step() override { hspeed = next_move(); }
    double next_move() const;  // in this frame, whether its own step has run yet or not
};

// A wall like any other until the right weapon touches it and removes it.
struct Gate : Solid {
    Gate(const Sprite& picture, const Sound& breaking);
    void removed() override;

private:
    const Sound& breaking_;
};
struct obj_gate1 : Gate {  // gives way to bombs
    obj_gate1();
};
struct obj_gate2 : Gate {  // gives way to blades and flames
    obj_gate2();
};
struct obj_gate3 : Gate {  // gives way to the laser
    obj_gate3();
};

// The edge inside a bend of the ground, over the wall block that fills the bend.
struct InsideCorner : Solid {
    const Corner corner;

    explicit InsideCorner(Corner);
    void created() override;
};
struct obj_ict1 : InsideCorner {
    obj_ict1() : InsideCorner(top_left) {}
};
struct obj_ict2 : InsideCorner {
    obj_ict2() : InsideCorner(top_right) {}
};
struct obj_ict3 : InsideCorner {
    obj_ict3() : InsideCorner(bottom_left) {}
};
struct obj_ict4 : InsideCorner {
    obj_ict4() : InsideCorner(bottom_right) {}
};

// What blocks the hero's way sideways.
using HeroBlocker =
    AnyOf<obj_wall, obj_gate1, obj_gate2, obj_gate3, obj_boulder, obj_movingplat, obj_wall_2>;
// Walls and floors for everyone who patrols.
using Ground =
    AnyOf<obj_wall, obj_boulder, obj_platform, obj_movingplat, obj_gate1, obj_gate2, obj_gate3>;

// Kills the hero if she comes within a pixel. Not solid.
struct obj_spikes : Instance {
    obj_spikes();
    void created() override;
};

// How far a fall has just taken somebody into a floor.
template <class Floor> double sunk_into(const Instance& who) {
    double sunk = 0;
    if (who.vspeed <= 0) return sunk;
    const double feet = who.box().bottom;
    who.each_touching<Floor>([&](const Instance& it) {
        const double deep = feet - it.box().top;
        if (deep <= who.vspeed + tolerance) sunk = std::max(sunk, deep);
    });
    return sunk;
}
