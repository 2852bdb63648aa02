#pragma once
#include "engine/world.h"

// A tile of the wall behind the play area: nobody touches it, but platforms and one boss look for
// it.
struct obj_veskobg : Instance {
    obj_veskobg();
    void created() override;
};
