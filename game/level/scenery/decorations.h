#pragma once
#include "engine/world.h"

// What stands about in a room, and can be smashed if it looks breakable.
struct Decoration : Instance {
    const int which;  // of the four in its art set

    explicit Decoration(int which);
    void room_started() override;
    void draw() const override;
};

struct obj_deco1 : Decoration {
    obj_deco1() : Decoration(1) {}
    void removed() override;
};
// In two art sets it stands on the first decoration, and falls when that is smashed.
struct obj_deco2 : Decoration {
    obj_deco2();
    void step() override;
};
struct obj_deco3 : Decoration {
    obj_deco3() : Decoration(3) {}
};
struct obj_deco4 : Decoration {
    obj_deco4() : Decoration(4) {}
};

// The tanks of the last chapter. Only an arrow breaks them.
struct obj_mallatohnzonedeco : Instance {
    obj_mallatohnzonedeco();
};
