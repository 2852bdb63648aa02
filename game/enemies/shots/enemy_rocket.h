#pragma once
#include "game/enemies/shots/enemy_shot.h"

// Explodes on a wall, on the hero or when its fuse has burnt down. It can't be parried. It hurts
// once: in flight or as it explodes.
struct EnemyRocket : EnemyShot {
    EnemyRocket(const EnemyShotTraits& traits, const Sprite& explosion, int explosion_frames)
        : EnemyShot(traits), explosion_(explosion), explosion_frames_(explosion_frames) {}
    void created() override;
    void alarm(int which) override;

protected:
    bool spent = false;  // it has hurt the hero

    void fly(Point feeler);  // it feels for walls this far ahead
    virtual void explode();
    void after_hit() override;

private:
    enum Alarm : int { fuse = first_free_alarm };
    bool exploding() const { return sprite == &explosion_; }

    const Sprite& explosion_;
    const int explosion_frames_;
    bool hitwall_ = false;
};
