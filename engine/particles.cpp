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
    for (Spark& spark : sparks_) {
        const Particle& sort = *spark.sort;
        ++spark.age;
        spark.size = std::max(0.0, spark.size + sort.size_change);
        spark.speed = std::max(0.0, spark.speed + sort.speed_change);
        spark.direction += sort.direction_change;
        spark.fall += sort.gravity;
        auto stray = [&](double wobble) { return wobble ? random_.real(-wobble, wobble) : 0; };
        const double heading = (spark.direction + stray(sort.direction_wobble)) * degree;
        const double speed = spark.speed + stray(sort.speed_wobble);
        spark.x += speed * std::cos(heading);
        spark.y += spark.fall - speed * std::sin(heading);
    }
    std::erase_if(sparks_, [](const Spark& it) { return it.age >= it.life || it.size <= 0; });
}

void Particles::draw(Display& display) const {
    for (const Spark& spark : sparks_) {
        const Particle& sort = *spark.sort;
        const double part = static_cast<double>(spark.age) / spark.life;
        Drawing drawing{
            .depth = sort.depth, .id = owner, .sprite = sort.sprite, .x = spark.x, .y = spark.y};
        drawing.look = {.xscale = spark.size,
                        .yscale = spark.size,
                        .angle = spark.angle + (sort.points_ahead ? spark.direction : 0),
                        .alpha = sort.alpha + (sort.last_alpha - sort.alpha) * part,
                        .tint = blend(sort.colour, sort.last_colour, part),
                        .additive = sort.additive};
        display.add(drawing);
    }
}
