#pragma once
#include "game/weapons/cards/card.h"

// The hero holds up what she has just found. The room decides what that is.
struct obj_foundweapon : Card {
    obj_foundweapon();
    void created() override;
    void step() override;
    void draw() const override;
    void removed() override;

private:
    double draw_find() const;  // returns the x at which she grips it

    double beam_ = 8;  // how many times its picture's height
};
