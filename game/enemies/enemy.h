#pragma once
#include "game/enemies/flash.h"
#include "game/enemies/hit_points.h"
#include "game/player/contact.h"
#include "game/weapons/hit.h"

#include <initializer_list>
#include <optional>
#include <vector>

struct Drop;

constexpr double loot_height = 35;  // px above the enemy that drops it

// An extra item that a dying enemy drops along with one particular pattern of coins.
struct Bonus {
    std::size_t with_coins;  // which of the five patterns, from 0
    double dx;               // where it starts
    int flies_like;          // the coin with this number
    Drop& (*make)(const Instance& dropper, Point at);

    template <class T> static Drop& a(const Instance& dropper, Point at) {
        return dropper.create<T>(at.x, at.y);
    }
};

// The five patterns in which coins may drop: how far to the side each coin starts.
using CoinPatterns = std::array<std::vector<double>, 5>;
CoinPatterns rows_of_coins(const std::array<int, 5>& coins);  // at the offsets most kinds use
// For most kinds that are met only in new game plus.
inline const CoinPatterns three_to_seven_coins = rows_of_coins({3, 5, 6, 7, 7});

constexpr int on_ceiling = -1;  // for floor_cells: it hangs there

// Everything that differs between enemy kinds. Only `foe` and `sprite` are required.
struct EnemyTraits {
    Foe foe;
    const char* name = "";             // shown to the player
    double GameState::*met = nullptr;  // set once its card has shown the name; bosses have none
    int floor_cells = 0;               // that it needs to patrol, or `on_ceiling`

    const Sprite& sprite;                 // shown whenever nothing else is
    const Sprite* hurt_sprite = nullptr;  // while stunned by the sword; without one it only stops
    bool keeps_pose = false;              // when a stun ends: its step chooses the next one
    Rank rank = Rank::regular;            // a prototype drops ten coins and gems, in more smoke
    double GameState::*killed = nullptr;  // counts them

    const HpByRoom* hp = nullptr;  // of those already there when the room starts
    int newgameplus_bonus = 0;     // added to that in new game plus
    // Where that table has no entry: in survival's arenas 1 to 3, and last in the expansion.
    std::array<HpByPower, 4> spawned_hp{10, 10, 10, 10};

    int poison = 1, shock = 1;  // hit points that each tick takes off; 0: the mod does nothing
    int frost = 45;             // frames
    double explode = 3;         // hit points that it takes off
    const Sprite* ice = nullptr;
    std::array<double, 4> shard_offsets{4, 6, 8, 10};  // how far to either side they start
    double shock_ahead = 0;                            // px ahead of it where the sparks show,
    Point shock_at{};                                  // plus an offset that does not turn with it
    double shock_size = 1;

    int heart_odds = 5;  // one in this many drops a heart; 0: none does
    CoinPatterns coins{};
    std::optional<Bonus> bonus{};
    double puff_below = 0;
};

// All kinds of enemies that rooms can place.
struct EnemyKind {
    std::string_view name;  // as in room files
    const EnemyTraits& traits;
};
const std::vector<EnemyKind>& enemy_kinds();
std::string_view kind_of(Foe);

// What all enemies share: how they are hit, stunned, poisoned, frozen and killed, and what they
// drop. A kind supplies its traits, and builds its step from the verbs below and its own.
struct Enemy : HurtsOnTouch {
    const EnemyTraits& traits;
    double hp = 10;  // unless a table says otherwise
    int facing = right;
    bool flashing = false;  // white for one frame
    bool stunned = false, swordstunned = false, webstunned = false;
    bool frozen = false, poisoned = false, shocked = false;

    explicit Enemy(const EnemyTraits&);
    HitResult take_hit(const Hit&);
    virtual void wipe_out() { remove(); }  // without loot, and without hurting anyone
    bool blocks(const Hit& hit) const { return guard(hit) == HitResult::blocked; }
    bool is(Foe foe) const { return traits.foe == foe; }
    bool is(Foes foes) const { return foes.has(traits.foe); }
    bool is(Rank rank) const { return traits.rank == rank; }

    void created() override;
    void room_started() override;
    void alarm(int which) override;
    void before_draw() override;
    void draw() const override;
    void removed() override;

protected:
    // Kinds with a shield or a protective pose override this to stop hits; null lets one through.
    virtual std::optional<HitResult> guard(const Hit&) const { return std::nullopt; }
    virtual HitResult apply_hit(const Hit&);  // a hit that got past guard()
    virtual void drop_loot();                 // with the sound of its death
    virtual void go_up_in_smoke();            // however it is removed
    virtual void draw_status_effects() const;

    // A kind's own alarms are 1 to 3, which follow `death`, and from `first_free_alarm` on.
    enum Alarm : int {
        death = 0,
        thaw = 4,
        shot_stun_end,
        sword_stun_end,
        poison_tick,
        shock_tick,
        freeze,
        explode,
        turn_cooldown,
        first_free_alarm
    };

    bool out_of_hp() const { return hp < tolerance; }
    void die_without_hp();
    void die_in_water();  // after die_without_hp(), which would cancel it
    void stay_in_room();
    void turn_sprite(int side);  // `facing`, where it walks, stays as it is
    void apply_frost_and_poison();
    void stop_in_web();
    void stop_if_swordstunned();
    void pause_beside_hurt_hero();
    void pose_for_ending(int side_at_ending, int side_at_regular_ending);
    void pose_for_ending();  // whichever way it faces
    bool in_ending() const;
    bool sees_hero() const;     // nothing solid lies between them
    bool hero_is_hurt() const;  // and still reels from it
    int side_of_hero() const;   // `right` if she is straight above or below; without her, `facing`
    void turn_to_hero();        // unless she is straight above or below

    // For those that patrol a floor.
    void turn_at_walls(double reach);
    void turn_at_ledges(double reach, double step_down = 1);
    void turn_at_walls_and_ledges();  // a step down of less than a cell isn't a ledge
    // Turns to a hero who comes up from behind, and then not again for `cooldown` frames.
    void turn_to_hero_behind(double range, double height, int cooldown = 120);
    void fall_or_stand(double fall_gravity = 0.6);
    void fall_or_stand_on_any_solid(double fall_gravity = 0.6);  // on a stuck spike, too
    void walk(double speed);
    void fly_between_walls(double speed, double reach);

    void show(const Sprite&);  // from its first frame, unless it is shown already
    void stop() { hspeed = vspeed = 0; }
    void lose_hp(double amount, Point at);  // and shows it
    void scatter_loot(double height = loot_height);
    bool too_many_coins() const;  // are lying around already

    template <class T> T one_of(std::initializer_list<T> all) const {
        return world->random.one_of(all);
    }

    std::size_t coindrop_ = 0;  // which of its patterns
    bool drops_heart_ = false;

private:
    void apply_mod(Mod);
    void drop_coins(double from_y);

    Flash flash_;
};
