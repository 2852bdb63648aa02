#pragma once
#include "game/level/scenery/decorations.h"

// A tank that feeds the pipe it stands on. An arrow breaks it, and then the pipe bursts.
struct obj_septictank : obj_mallatohnzonedeco {
    obj_septictank();
    void created() override;
    void removed() override;
};
