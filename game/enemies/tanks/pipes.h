#pragma once
#include "engine/world.h"

// A cell of the pipes that tanks feed. Nobody stands on it. Once it is lit it bursts, and lights
// those that touch it.
struct Pipe : Instance {
    explicit Pipe(const Sprite&);
    void light();  // again, if it is burning already

    void created() override;
    void alarm(int) override;

protected:
    bool joins(int dx, int dy) const;  // a pipe on that side, or a tank above
};
