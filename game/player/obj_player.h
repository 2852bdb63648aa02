#pragma once
#include "engine/world.h"
#include "game/side.h"

// Wren, whom the player moves. Her origin is near her head; her feet are 32 px below it.
struct obj_player : Instance {
    int facing = right;
    double hsp = 0, vsp = 0;  // px a frame; the engine's own speeds stay 0
    bool grounded = true;
    bool djump = false, tjump = false;  // air jumps that are left; every landing gives both back
    bool held = false;                  // in a web

    // The hurt window: after a hit from her right, and from her left, nothing else hurts her.
    bool invulnerable = false, invulnerable2 = false;
    int flashing = 0;  // frames for which she is still drawn red

    bool throwing = false, throwingboomerang = false;
    int fireassault = 0;     // 0 to 9, one a frame: fast weapons shoot on some of them only
    bool playtimer = false;  // no splash until she has left the water

    struct Blow {
        double from;      // the x of what hits her
        int hearts = 1;   // that it takes
        int window = 15;  // frames in which nothing else hurts her
        int red = 3;      // frames
    };
    void take_hit(const Blow&);
    bool hurt() const { return invulnerable || invulnerable2; }
    void show_dodge();  // what a hit does instead while state.rebuff is 1

    void fire();  // with the next frame, as `strike` is
    void strike();
    void jump();
    void stop();
    void end_bear_mode();

    obj_player();
    void created() override;
    void room_started() override;
    void key_pressed(Key) override;
    void alarm(int which) override;
    void step() override;
    void draw() override;
    void room_ended() override;
};
