#pragma once
#include "engine/world.h"

// Fire and forget: effects look after themselves.

// Plays its animation once. Whatever creates it may change its size or sprite.
struct Effect : Instance {
    explicit Effect(const Sprite&);
    void animation_ended() override { remove(); }
};

struct obj_smallpuff : Effect {
    obj_smallpuff();
};
struct obj_bigpuff : Effect {
    obj_bigpuff();
};
struct obj_minibosspuff : Effect {
    obj_minibosspuff();
};
struct obj_bosspuff : Effect {
    obj_bosspuff();
};

// Under the hero's feet when she jumps in the air.
struct obj_doublejmp : Effect {
    obj_doublejmp();
};
struct obj_splash : Effect {
    obj_splash();
};

// Where the sword catches a shot.
struct obj_parryspark : Effect {
    obj_parryspark();
};

// Over the hero, before a boss comes down on her.
struct obj_warning : Effect {
    obj_warning();
};

// Where a wall stops a shot.
struct obj_bulletspark : Instance {
    obj_bulletspark();
    void created() override;
    void alarm(int) override { remove(); }
};

struct obj_shellcasing : Instance {
    obj_shellcasing();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
};

// Flies off an enemy that thaws.
struct obj_iceshard : Instance {
    obj_iceshard();
    void created() override;
    void alarm(int) override { remove(); }
    void draw() const override;

private:
    Box piece_;
};

// A piece of whatever was smashed.
struct obj_decoparts : Instance {
    const Sprite* source = nullptr;
    Box part{1, 1, 16, 16};  // of its picture

    obj_decoparts();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void draw() const override;
};

// The dark of a doorway. It is carried over into the next room and lifts there.
struct FadeIn : Instance {
    FadeIn();
    void step() override;
    void draw() const override;
};

// Something heavy hits the ground: a hero standing on it staggers, and the view may jolt. While one
// lasts, lesser ones are left out.
struct obj_screenshake : Instance {
    double shaking = 0;  // above 0 the view jolts

    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void removed() override;

private:
    int steps_ = 0;
};

void burst_sparks(World&, Point at, int count);

// Blows off to both sides when the hero lands.
void raise_dust(World&, Point feet);
