#pragma once
#include "game/enemies/enemy.h"

// The jumping spider, and the web spider's prototype. They never walk: they watch the hero, and
// leap when she is near.
struct Spider : Enemy {
    Spider(const EnemyTraits&, const Sprite& leaping, double leap_speed);
    void created() override;
    void alarm(int which) override;
    void step() override;
    void before_draw() override;

    static const HpByRoom hp_by_room;

private:
    enum Alarm : int { leap = 1, decision = 2, pose_end = 3 };
    void fall_or_land();
    void drown();
    void leap_at_hero();

    const Sprite& leaping_;
    const double leap_speed_;
    bool jumping_ = false;
    bool has_drowned_ = false;
};

void spawn_spider(World&, Point);  // a common one
