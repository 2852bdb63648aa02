#pragma once
#include "game/weapons/shots/dart.h"

// The shot of the web shooters. It leaves a web where it hits.
struct obj_fireballplayer : Dart {
    obj_fireballplayer();
    void created() override;
    void step() override;

private:
    void after_hit(const Enemy&) override;
};
