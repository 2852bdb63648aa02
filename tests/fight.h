#pragma once
// Plays a boss fight with the keys, and measures it:
//     Arena arena(rm_boss1);
//     const FightReport fight = play_fight(arena, Fighter{});
// Any Tactic can take the Fighter's place, such as tactic_for(arena).
#include "game/enemies/bosses/boss.h"
#include "game/level/rooms/travel.h"
#include "game/state/weapons.h"
#include "tests/scene.h"
#include "tools/player/fighting/fighter.h"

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
        equip_weapon(pistol);
    }
};

// Nine tenths of the body are on the screen and below the HUD, and no button's picture covers it.
inline bool is_in_plain_view(const World& world, const Box& body) {
    constexpr double hud = 24;
    const Box view = world.view().box();
    const double width = std::min(body.right, view.right) - std::max(body.left, view.left),
                 height = std::min(body.bottom, view.bottom) - std::max(body.top, view.top + hud);
    bool plain = width > 0 && height > 0 &&
                 width * height >= 0.9 * (body.right - body.left) * (body.bottom - body.top);
    world.group<TouchButton>().each([&](const Instance& it) {
        plain = plain && !static_cast<const TouchButton&>(it).covers(body);
    });
    return plain;
}

struct FightReport {
    bool won = false;
    int frames = 0;
    double hearts_lost = 0;
    double boss_in_view = 0;  // the share of frames in which it can be seen, from 0 to 1
    bool hero_in_view = true;
};

inline std::ostream& operator<<(std::ostream& out, const FightReport& it) {
    return out << (it.won ? "won" : "not won") << " after " << it.frames / 60 << " s, "
               << it.hearts_lost << " hearts lost, the boss in plain view in "
               << std::floor(it.boss_in_view * 100) << "% of the frames"
               << (it.hero_in_view ? "" : ", and the view lost her");
}

// Until one of them is beaten or time is up. Cards are tapped away.
inline FightReport play_fight(World& world, const Tactic& player, int max_frames = 60 * 300) {
    FightReport report;
    const double defeats = state.timesdied;
    int to_be_seen = 0, seen = 0;
    for (int frame = 0; frame < max_frames && !report.won; ++frame) {
        const auto* hero = world.first<obj_player>();
        if (!hero) {
            Buttons{}.press(world.input);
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
        if (const std::optional<Box> body = boss ? boss->camera_target() : std::nullopt) {
            ++to_be_seen;
            seen += is_in_plain_view(world, *body);
        }
    }
    Buttons{}.press(world.input);
    report.boss_in_view = seen / std::max(1.0, double(to_be_seen));
    return report;
}
