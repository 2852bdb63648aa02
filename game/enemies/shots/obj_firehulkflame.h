#pragma once
#include "game/enemies/shots/redirected_shot.h"

// The fire hulk's ball of flame: slow, and the heaviest of all shots.
struct obj_firehulkflame : RedirectedShot {
    obj_firehulkflame();
    void created() override;
    void step() override;

private:
    void burst();
    void after_hit() override { burst(); }
};
