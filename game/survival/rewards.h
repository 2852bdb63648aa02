#pragma once
// What appears when a round is won.
#include "engine/world.h"

// A fountain of gems.
struct obj_gemspawner : Instance {
    enum Alarm : int { run_dry, throw_gem };

    void created() override;
    void alarm(int which) override;
};

// Falls on the last round's prize.
struct obj_lightshaft : Instance {
    obj_lightshaft();
    void step() override;
};
