#pragma once
#include "game/enemies/enemy.h"

// The blob at half his size: his minions and his prototype. It forms out of a puddle, stays where
// it lands, and barfs blobs at the hero every few seconds, whatever hits it. Beaten, it dissolves.
struct SmallBlob : Enemy {
    SmallBlob(const EnemyTraits&, int blobs, double mouth_below);
    void created() override;
    void step() override;
    void alarm(int which) override;
    obj_player::Blow touch(const obj_player&) const override;

protected:
    virtual int cooldown() const = 0;  // frames from the end of a barf to the next

private:
    enum Alarm : int { barf = 1, spit = 2, barf_end = 3, dissolve = first_free_alarm, formed };

    void spit_at_hero();

    const int blobs_;  // per barf
    const double mouth_below_;
    bool dying_ = false;
};
