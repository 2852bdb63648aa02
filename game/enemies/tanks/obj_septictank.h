#pragma once
#include "game/level/scenery/decorations.h"

// A tank that feeds the pipe on which it stands. An arrow breaks it, and the pipe bursts after it.
struct obj_septictank : obj_mallatohnzonedeco {
    obj_septictank();
    void created() override;
    void removed() override;
};
