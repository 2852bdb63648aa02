#pragma once
// What appears when a round is won.
#include "game/level/doors/obj_warpanywhere.h"

// A fountain of gems.
struct obj_gemspawner : Instance {
    enum Alarm : int { run_dry, throw_gem };

    void created() override;
    void alarm(int which) override;
};

// If it appears where she stands, it waits until she has stepped off: the gems are still to come.
struct obj_survivalexit : obj_warpanywhere {
    void lead_to(RoomNumber, Point landing);
    void created() override;
    void step() override;
};

// Falls on the last round's prize.
struct obj_lightshaft : Instance {
    obj_lightshaft();
    void step() override;
};
