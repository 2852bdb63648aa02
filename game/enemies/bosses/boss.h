#pragma once
#include "game/enemies/enemy.h"
#include "game/level/doors/arena_exit.h"

// What differs between the eight boss fights. Every arena has a copy for new game plus.
struct BossTraits {
    EnemyTraits body;
    RoomNumber arena;
    double hp, plus_hp;
    Box health_bar;          // relative to the boss; it fills from its first x to its second
    int contact_damage = 2;  // hearts that it costs

    const Sound* death_music = nullptr;  // without one, the music plays on
    const char* achievement;
    double GameState::*achieved;
    double GameState::*dead, GameState::*dead_plus;

    // What happens when it falls:
    std::vector<double> puffs{0};    // how far to its right
    int keepsake = -1;               // picture of its trademark; none if it lives on
    std::vector<Point> barriers{};   // boulders that vanish
    std::vector<Point> platforms{};  // planks that appear
    ArenaExit back, onward;
};

// What all bosses share: nothing stuns them; they stand still while they are introduced, drop more,
// and open the way on when they fall. A kind writes its step like any enemy, and begins it with
//     if (!common_step()) return;
// In an ending it stands as created() leaves it, so it sets no alarms there.
struct Boss : Enemy {
    const BossTraits& fight;
    double max_hp = 0;

    explicit Boss(const BossTraits&);
    virtual void intro_ended() {}  // the fight begins
    // What the view leans towards; nothing while the boss is meant to be out of sight.
    virtual std::optional<Box> camera_target() const { return box(); }
    Box health_bar() const;

    void created() override;
    void room_started() override {}
    void alarm(int which) override;
    void draw() const override;
    void removed() override;
    obj_player::Blow touch(const obj_player&) const override;

protected:
    HitResult apply_hit(const Hit&) override;
    void drop_loot() override;

    bool in_plus_arena() const { return here(*world) == plus_copy(fight.arena); }
    void introduce();  // shows its name, once
    bool is_being_introduced() const;
    // False in an ending and while its name is shown; otherwise it also lets a beaten boss die.
    bool common_step();
    void fly_towards(Point, double speed);
    void warn_hero();                   // with a sign over her head
    void shake_ground(double shaking);  // unless it is shaking already

    virtual void drop_food() {}
    template <class Dish> void serve() { create<Dish>(x - 4, y - 35).fly_off(5); }
    virtual void clear_arena() {}  // of what belongs to the fight

private:
    void open_arena();
    Box place_health_bar() const;
    void draw_health_bar() const;

    bool introduced_ = false;
};

// Leaves its last picture behind, to sink and fade among bursts.
void sink_away(const Instance& who);

// Shows the boss's name. The fight waits for it.
struct obj_bossnameplate : Instance {
    const char* name = "";

    obj_bossnameplate();
    void created() override;
    void alarm(int which) override;
    void draw() const override;
};
