#pragma once
#include "game/enemies/enemy.h"
#include "game/level/rooms/rooms.h"

// The numbers in which the eight boss fights differ. Every arena has a copy for new game plus.
struct BossTraits {
    const char* name;
    EnemyTraits body;
    RoomNumber arena;
    double hp, plus_hp;
    Box health_bar;  // it fills from left to right, from the boss's place

    const Sound &music, &music_of_its_death;
    const char* achievement;
    double GameState::*achieved;
    double GameState::*dead, GameState::*dead_plus;

    std::vector<Point> barriers;  // boulders that vanish, in the first arena only
    struct Exit {
        Point door;
        RoomNumber to;
        Point land;
        double lastroom, nextroom;
        bool allowtransition;
    };
    Exit back, on;
};

// What all bosses share: nothing stuns them; they are introduced, stand still meanwhile, pay more,
// and open the way when they fall. A kind writes its step as every enemy does, and begins it with
//     if (!fights_on()) return;
struct Boss : Enemy {
    const BossTraits& fight;
    double max_hp = 0;

    explicit Boss(const BossTraits&);
    virtual void plate_ended() {}  // the fight begins
    // What the view leans toward; nothing while the boss is meant to be out of sight.
    virtual std::optional<Box> to_be_seen() const { return box(); }

    void created() override;
    void room_started() override {}
    void alarm(int which) override;
    void draw() override;
    void removed() override;

protected:
    HitResult suffer(const Hit&) override;
    void drop_loot() override;

    bool at_ending() const { return within(here(*world), rm_ending, rm_endingregular); }
    bool fights_on();  // false while its name is shown; else it has looked whether it dies
    void introduce();

    virtual void drop_food() = 0;
    virtual void clear_arena() {}  // of what belongs to the fight

private:
    void open(const BossTraits::Exit&, bool plus);
    void draw_health_bar();

    bool introduced_ = false;
};

// Shows who it is. The fight waits for it.
struct obj_bossnameplate : Instance {
    const char* name = "";

    obj_bossnameplate();
    void created() override;
    void alarm(int which) override;
    void draw() override;
};
