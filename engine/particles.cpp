#include "engine/particles.h"

void Particles::burst(const Particle& sort, double x, double y, int count) {
    if (!owner) return;
    auto pick = [&](Range range) { return random_.real(range.from, range.to); };
    for (int i = 0; i < count; ++i)
        sparks_.push_back({&sort, x, y, pick(sort.size), pick(sort.speed), pick(sort.direction), 0,
                           pick(sort.angle), 0, std::max(1, static_cast<int>(pick(sort.life)))});
}

void Particles::clear() {
    owner = 0;
    sparks_.clear();
}

void Particles::run_frame() {
    for (Spark& it : sparks_) {
        const Particle& sort = *it.sort;
        ++it.age;
        it.size = std::max(0.0, it.size + sort.size_change);
        it.speed = std::max(0.0, it.speed + sort.speed_change);
        it.direction += sort.direction_change;
        it.fall += sort.gravity;
        auto stray = [&](double wobble) { return wobble ? random_.real(-wobble, wobble) : 0; };
        const double heading = (it.direction + stray(sort.direction_wobble)) * degree;
        const double speed = it.speed + stray(sort.speed_wobble);
        it.x += speed * std::cos(heading);
        it.y += it.fall - speed * std::sin(heading);
    }
    std::erase_if(sparks_, [](const Spark& it) { return it.age >= it.life || it.size <= 0; });
}

void Particles::draw(Display& display) const {
    for (const Spark& it : sparks_) {
        const Particle& sort = *it.sort;
        const double part = static_cast<double>(it.age) / it.life;
        Drawing drawing{
            .depth = sort.depth, .id = owner, .sprite = sort.sprite, .x = it.x, .y = it.y};
        drawing.look = {.xscale = it.size,
                        .yscale = it.size,
                        .angle = it.angle + (sort.points_ahead ? it.direction : 0),
                        .alpha = sort.alpha + (sort.last_alpha - sort.alpha) * part,
                        .tint = blend(sort.colour, sort.last_colour, part),
                        .additive = sort.additive};
        display.add(drawing);
    }
}
