#pragma once
// Plays a boss fight through the keys, and measures it:
//     Arena arena(rm_boss1);
//     const FightReport fight = play_fight(arena, Fighter{});
// In place of the Fighter goes anything that makes Hands of the hero: a boss with a trick to it
// gets a lambda that knows the trick and leaves the rest to a Fighter.
#include "game/enemies/bosses/boss.h"
#include "game/enemies/shots/enemy_shot.h"
#include "game/level/rooms/travel.h"
#include "game/state/weapons.h"
#include "tests/scene.h"

#include <functional>

// She has just come in at the room's start, with a new game's hearts and pistol.
struct Arena : Scene {
    explicit Arena(RoomNumber room = rm_boss1, int view = 0) {
        shown_view = view;
        load_new_game();
        create<obj_player>(0, 0);
        state.warpfrommap = 1;
        EXPECT_TRUE(go_to_room(*this, room));
        run_frame();
    }
    Boss& boss() { return *first<Boss>(); }

private:
    static void load_new_game() {
        set_save_folder({});
        load_game();
        take_in_hand(pistol);
    }
};

// What is held down in a frame.
struct Hands {
    int side = 0;
    bool jump = false, shoot = false, sword = false, roll = false;

    void press(Input& input) const {
        const std::pair<Key, bool> keys[] = {{Key::left, side < 0}, {Key::right, side > 0},
                                             {Key::space, jump},    {Key::z, shoot},
                                             {Key::x, sword},       {Key::shift, roll}};
        for (const auto& [key, down] : keys)
            if (down != input.held(key)) down ? input.press(key) : input.release(key);
    }
};

// Plays by simple rules: gets level with the nearest enemy and fires, jumps over whoever comes too
// near, and strikes at shots.
struct Fighter {
    double range = 170;     // between their boxes: from further away she walks up
    double too_close = 56;  // she jumps over who comes nearer
    int trigger = 9;        // frames from one shot to the next
    bool with_sword = false;
    int over = 0, down = 0;  // the side to which she is jumping over somebody, or leaving a ledge

    Hands operator()(const obj_player& hero) {
        constexpr double barrel = 20, blade = 24;  // below her origin, and before her box
        const Enemy* enemy = hero.nearest<Enemy>();
        if (!enemy) return {};
        const Box body = enemy->box();
        const int side = enemy->x < hero.x ? left : right;
        const double gap = hero.box().gap(body), line = hero.y + barrel;
        const bool level = body.top < line && line < body.bottom, above = body.bottom <= line;
        const bool by_itself = state.assaultrifle == 1 || state.flamethrower == 1;
        const bool fires = by_itself || hero.world->now % trigger == 0;

        Hands hands;
        if (hero.grounded) over = level && gap < too_close && enemy->hspeed * side < 0 ? side : 0;
        if (over) {
            hands.side = (enemy->x - hero.x) * over > 0 && level ? 0 : over;
            hands.jump = hero.grounded || (!hero.touching<Solid>(0, 16) &&  // not onto its back
                                           hero.box(4 * over, 16).overlaps(body));
        } else if (!level && !above && hero.grounded) {  // off this ledge, not onto the enemy
            if (!down) down = side;
            if (hero.touching<HeroBlocker>(4 * down, 0)) down = -down;
            hands.side = down;
        } else {
            down = 0;
            const bool far = std::max(body.left - hero.x, hero.x - body.right) > range;
            if (far || hero.facing != side) hands.side = side;
            hands.jump = (above && !far) || (far && hero.touching<HeroBlocker>(4 * side, 0));
        }
        hands.jump = hands.jump && hero.vsp >= 0 && !hero.world->input.held(Key::space);
        hands.shoot = !with_sword && level && hero.facing == side && fires;
        hands.sword = hero.world->now % 2 == 0 &&
                      (hero.held || hero.gap<EnemyShot>() < blade || (with_sword && gap < blade));
        return hands;
    }
};

// Nine tenths of it are on the screen and below the HUD, and no button's picture lies on it.
inline bool is_in_plain_view(const World& world, const Box& body) {
    constexpr double hud = 24;
    const Box view = world.view().box();
    const double width = std::min(body.right, view.right) - std::max(body.left, view.left),
                 height = std::min(body.bottom, view.bottom) - std::max(body.top, view.top + hud);
    bool plain = width > 0 && height > 0 &&
                 width * height >= 0.9 * (body.right - body.left) * (body.bottom - body.top);
    world.group<TouchButton>().each([&](const Instance& it) {
        plain = plain && !static_cast<const TouchButton&>(it).hides(body);
    });
    return plain;
}

struct FightReport {
    bool won = false;
    int frames = 0;
    double hearts_lost = 0;
    double boss_in_view = 0;  // the part of the frames in which it is to be seen, from 0 to 1
    bool hero_in_view = true;
};

inline std::ostream& operator<<(std::ostream& out, const FightReport& it) {
    return out << (it.won ? "won" : "not won") << " after " << it.frames / 60 << " s, "
               << it.hearts_lost << " hearts lost, the boss in plain view in "
               << std::floor(it.boss_in_view * 100) << "% of the frames"
               << (it.hero_in_view ? "" : ", and the view lost her");
}

// Until the boss falls, she does, or the time is over. Cards are tapped away.
inline FightReport play_fight(World& world, const std::function<Hands(const obj_player&)>& player,
                              int most_frames = 60 * 300) {
    FightReport report;
    const double defeats = state.timesdied;
    int to_be_seen = 0, seen = 0;
    for (int frame = 0; frame < most_frames && !report.won; ++frame) {
        const auto* hero = world.first<obj_player>();
        if (!hero) {
            Hands{}.press(world.input);
            world.input.touch(0, {200, 120}, frame % 30 == 0);
            world.run_frame();
            continue;
        }
        if (state.health <= 1 || state.timesdied > defeats) break;
        const double health = state.health;
        player(*hero).press(world.input);
        world.input.touch(0, {}, false);
        world.run_frame();
        ++report.frames;
        report.hearts_lost += std::max(0.0, health - state.health);
        if (!(hero = world.first<obj_player>())) continue;
        report.hero_in_view = report.hero_in_view && world.view().box().overlaps(hero->box());
        const auto* boss = world.first<Boss>();
        report.won = !boss;
        if (const std::optional<Box> body = boss ? boss->to_be_seen() : std::nullopt) {
            ++to_be_seen;
            seen += is_in_plain_view(world, *body);
        }
    }
    Hands{}.press(world.input);
    report.boss_in_view = seen / std::max(1.0, double(to_be_seen));
    return report;
}
