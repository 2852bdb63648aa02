#pragma once
#include "engine/world.h"

// Everything turns white for a moment: lightning, or the hero's last resort.
struct obj_screenflash : Instance {
    bool emergency = false;

    obj_screenflash();
    void created() override;
    void alarm(int which) override;
    void draw() override;

private:
    double shown_ = 1;
};
