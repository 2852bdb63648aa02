#pragma once
#include "game/enemies/hit_points.h"
#include "game/player/contact.h"
#include "game/weapons/hit.h"

#include <vector>

// The numbers in which enemy kinds differ.
struct EnemyTraits {
    const Sprite* sprite;       // shown whenever nothing else is
    const Sprite* hurt_sprite;  // while the sword has stunned it; without one it only stops
    double GameState::*killed;  // counts them
    int sword_order;            // of kinds that a swing meets at once it hurts the first

    const RoomTable& hp;            // of those who stand there when the room starts,
    int newgameplus_bonus;          // and on top of that
    std::array<Ladder, 4> late_hp;  // of others, in survival rooms 1 to 3 and the expansion

    int poison = 1, shock = 1;  // that each tick takes off; 0: the mod does nothing
    int frost = 45;             // frames
    int explode = 3;            // that it takes off
    const Sprite* ice;
    double ice_angle = 0;
    std::array<double, 4> splinters{4, 6, 8, 10};  // how far they start to either side
    double shock_ahead = 0;                        // where the sparks show

    int heart_odds = 5;                        // one death in so many leaves a heart; 0: none does
    std::array<std::vector<double>, 5> coins;  // five ways to drop them: where each starts
    bool mini_boss = false;                    // then ten coins and gems instead, and more smoke
    double puff_below = 0;
};

// What all enemies share: how they are hit, stunned, poisoned, frozen and killed, and what they
// leave. A kind brings its traits, and writes its step from the verbs below and its own.
struct Enemy : HurtsOnTouch {
    const EnemyTraits& traits;
    double hp = 10;  // where neither table nor ladder knows better
    int facing = right;
    bool flashing = false;  // white for one frame
    bool stunned = false, swordstunned = false, webstunned = false;
    bool frozen = false, poisoned = false, shocked = false;

    explicit Enemy(const EnemyTraits&);
    virtual HitResult take_hit(const Hit&);

    void created() override;
    void room_started() override;
    void alarm(int which) override;
    void draw() override;
    void removed() override;

protected:
    // Alarms 1 to 3 are free for the kind's own.
    enum Alarm : int {
        death = 0,
        thaw = 4,
        shot_stun_end,
        sword_stun_end,
        poison_tick,
        shock_tick,
        freeze,
        explode,
        turn_lock,
    };

    void die_without_hp();
    void stay_in_room();
    void face(int side);  // shows it so; `facing` is where it goes
    void obey_frost_and_poison();
    void stop_in_web();
    void stop_if_swordstunned();
    void pause_beside_hurt_hero();
    void parade(int side_at_ending, int side_at_regular_ending);

    // For those who patrol a floor.
    void turn_at_walls(double reach);
    void turn_at_ledges(double reach);
    void turn_back_to_hero(double range, double height);  // who sneaks up from behind
    void fall_or_stand();
    void walk(double speed);

    void stop() { hspeed = vspeed = 0; }
    void lose_hp(double amount, Point at);  // and shows it

private:
    void receive(Mod);
    void drop_loot();
    void drop_coins();

    std::size_t coindrop_ = 0;
    bool drops_heart_ = false;
};
