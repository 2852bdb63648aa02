#pragma once
#include "engine/world.h"

struct WallFace;

// A tile of the wall behind the play area: nothing collides with it, but platforms look for it.
struct obj_veskobg : Instance {
    obj_veskobg();
    void room_started() override;
    void draw() const override;

private:
    const WallFace* face_ = nullptr;  // none behind a window
    int shaded_by_ = 0;               // a bit for each neighbour that is ground
    int rims_ = 0;                    // a bit for each open side, if it is only one cell thick
};
