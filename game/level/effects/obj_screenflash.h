#pragma once
#include "engine/world.h"

// Lightning: the sky turns white for a moment. With the hero's emergency button everything does.
struct obj_screenflash : Instance {
    bool emergency = false;

    obj_screenflash();
    void created() override;
    void alarm(int which) override;
    void before_draw() override;
    void draw() const override;

private:
    double shown_ = 1;
};
