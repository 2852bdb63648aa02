#pragma once
#include "engine/display.h"
#include "engine/random.h"

#include <vector>

struct Range {
    double from = 0, to = 0;  // in either order
};

// What all particles of one type do. Changes are per frame; a wobble is how far a value strays.
struct ParticleType {
    const Sprite* sprite;
    Range life{20, 20};  // frames
    Range size{1, 1};
    double size_change = 0;
    Range speed{};
    double speed_change = 0, speed_wobble = 0;
    Range direction{0, 360};
    double direction_change = 0, direction_wobble = 0;
    double gravity = 0;
    Range angle{};  // of the picture; added to the flight's direction if it points ahead
    bool points_ahead = false;
    int colour = white, end_colour = white;
    double alpha = 1, end_alpha = 1;
    bool additive = false;
    double depth = -50;
};

// The particles of a room. They belong to an instance: while it sleeps they are paused and hidden,
// and without one a burst does nothing. No rule of the game reads them.
class Particles {
public:
    int owner = 0;  // an instance's id

    void burst(const ParticleType& type, double x, double y, int count);
    void run_frame();
    void draw(DisplayList&) const;
    void clear();

private:
    struct Particle {
        const ParticleType* type;
        double x, y, size, speed, direction, fall, angle;
        int age, life;
    };
    std::vector<Particle> particles_;
    Random random_;  // their own, so that they don't affect the game
};
