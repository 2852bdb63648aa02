#pragma once
#include "engine/world.h"

// The sky turns white for a moment: lightning. With the hero's last resort all does.
struct obj_screenflash : Instance {
    bool emergency = false;

    obj_screenflash();
    void created() override;
    void alarm(int which) override;
    void settled() override;
    void draw() const override;

private:
    double shown_ = 1;
};
