#pragma once
#include "game/enemies/enemy.h"

struct Solid;

// The green slime and the red one. They drift, mostly towards the hero, and bounce off anything
// they hit. While they see her they keep jumping; otherwise they hop now and then.
struct Slime : Enemy {
    Slime(const EnemyTraits&, const Sprite& jumping, double hop_reach);
    void created() override;
    void alarm(int which) override;
    void bounce_off(Solid&);

protected:
    void common_step();
    virtual void set_out();  // on its first drift
    void drift(std::initializer_list<double> speeds_towards_hero);

private:
    enum Alarm : int { hop = 1, jump_end = 2, new_drift = 3 };
    void fall_or_rest();
    void watch_and_jump();
    void choose_pose();

    const Sprite& jumping_sprite_;
    const double hop_reach_;  // how near the floor must be
    bool jumping_ = false;
};
