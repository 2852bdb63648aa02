#pragma once
#include "engine/world.h"

// One cell of the pipes that tanks feed. Nobody can stand on it. Once lit, it bursts and lights
// those that touch it.
struct Pipe : Instance {
    explicit Pipe(const Sprite&);
    void ignite();  // starts again if it is already burning

    void created() override;
    void alarm(int) override;

protected:
    bool joins(int dx, int dy) const;  // a pipe on that side, or a tank above
};
