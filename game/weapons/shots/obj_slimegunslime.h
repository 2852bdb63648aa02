#pragma once
#include "game/weapons/shots/dart.h"

// A tame slime. It hops along the ground and up through walls until it meets an enemy or tires.
struct obj_slimegunslime : Dart {
    obj_slimegunslime();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void draw() const override { draw_self(); }
    void removed() override;
};
