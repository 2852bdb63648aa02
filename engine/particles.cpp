#include "engine/particles.h"

void Particles::burst(const ParticleType& type, double x, double y, int count) {
    if (!owner) return;
    auto pick = [&](Range range) { return random_.real(range.from, range.to); };
    for (int i = 0; i < count; ++i)
        particles_.push_back({&type, x, y, pick(type.size), pick(type.speed), pick(type.direction),
                              0, pick(type.angle), 0,
                              std::max(1, static_cast<int>(pick(type.life)))});
}

void Particles::clear() {
    owner = 0;
    particles_.clear();
}

void Particles::run_frame() {
    for (Particle& particle : particles_) {
        const ParticleType& type = *particle.type;
        ++particle.age;
        particle.size = std::max(0.0, particle.size + type.size_change);
        particle.speed = std::max(0.0, particle.speed + type.speed_change);
        particle.direction += type.direction_change;
        particle.fall += type.gravity;
        auto stray = [&](double wobble) { return wobble ? random_.real(-wobble, wobble) : 0; };
        const double heading = (particle.direction + stray(type.direction_wobble)) * degree;
        const double speed = particle.speed + stray(type.speed_wobble);
        particle.x += speed * std::cos(heading);
        particle.y += particle.fall - speed * std::sin(heading);
    }
    std::erase_if(particles_, [](const Particle& it) { return it.age >= it.life || it.size <= 0; });
}

void Particles::draw(DisplayList& display) const {
    for (const Particle& particle : particles_) {
        const ParticleType& type = *particle.type;
        const double part = static_cast<double>(particle.age) / particle.life;
        Drawing drawing{.depth = type.depth,
                        .id = owner,
                        .sprite = type.sprite,
                        .x = particle.x,
                        .y = particle.y};
        drawing.look = {.xscale = particle.size,
                        .yscale = particle.size,
                        .angle = particle.angle + (type.points_ahead ? particle.direction : 0),
                        .alpha = type.alpha + (type.end_alpha - type.alpha) * part,
                        .tint = blend(type.colour, type.end_colour, part),
                        .additive = type.additive};
        display.add(drawing);
    }
}
