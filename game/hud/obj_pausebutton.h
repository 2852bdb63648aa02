#pragma once
#include "engine/world.h"

struct obj_pausebutton : Instance {
    obj_pausebutton();
    void tapped() override;
    void key_pressed(Key) override;
    void before_draw() override;
};
