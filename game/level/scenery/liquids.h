#pragma once
#include "engine/world.h"

// A pool is a strip of surface, in which the hero swims or dies, over a body, on which she stands.
struct obj_watersurface : Instance {
    obj_watersurface();
    void created() override;
    void draw() const override;
};
struct obj_waterfill : Instance {
    obj_waterfill();
    void created() override;
    void room_started() override;
    void draw() const override;

private:
    int deep_ = 0;  // cells below the surface, as far as it shows
};

// Winning the first fight against the tanks rids its arena of pools, pipes and guards for good.
bool is_drained(const World&);
