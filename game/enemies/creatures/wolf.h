#pragma once
#include "game/enemies/enemy.h"

// The dire wolf and its prototype. They patrol their floor, and snap at anyone who comes near, but
// only for show: touching them is what hurts.
struct Wolf : Enemy {
    Wolf(const EnemyTraits&, const Sprite& biting);
    void alarm(int which) override;
    void before_draw() override;

    static const HpByRoom hp_by_room;

protected:
    void bite_at_hero();
    void patrol();

    enum Alarm : int { bite = 1, bite_end = 2 };

private:
    const Sprite& biting_;
    bool is_biting_ = false;
};
