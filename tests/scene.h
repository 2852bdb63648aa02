#pragma once
#include "game/enemies/enemy.h"
#include "game/hud/obj_UI.h"
#include "game/hud/touch_buttons.h"
#include "game/level/rooms/rooms.h"
#include "game/level/scenery/solids.h"
#include "game/menus/menu_button.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "game/state/weapons.h"
#include "tools/temporary_folder.h"

#include <gtest/gtest.h>

#include <cstring>

constexpr double floor_y = 480;
constexpr int screen_shapes[] = {0, 1, 3, 6};  // views

// A fresh game in an empty room, plus whatever a test adds.
struct Scene : World {
    explicit Scene(RoomNumber room = rm_level1) {
        static const TemporaryFolder saves;
        set_save_folder(saves.path);
        state = {};
        state.maxhp = 4;
        state.level = state.damagemultiplier = state.coinmultiply = 1;
        // Without these, what the scene saves would count as damaged.
        state.pwr = state.pistolbought = state.roomtownvisited = 1;
        state.xptolevelup = 50;
        for (const WeaponState& it : weapons) it.level = 1;
        enter(room);
    }

    void enter(RoomNumber room, std::vector<Room::Thing> things = {}) {
        go_to({.number = room, .name = room_name(room), .things = std::move(things)});
        run_frame();
    }

    void lay_floor(double from = 0, double to = 1024) {
        for (double x = from; x < to; x += 32) create<obj_wall>(x, floor_y);
    }
    void raise_wall(double x, int cells_high) {
        for (int i = 1; i <= cells_high; ++i) create<obj_wall>(x, floor_y - 32 * i);
    }
    // By name, as most kinds have no header.
    Enemy& put(const char* kind, double x, double y) {
        return dynamic_cast<Enemy&>(create(kind, x, y));
    }
    Enemy& put_on_floor(const char* kind, double x, double above_floor = 0) {
        Enemy& it = put(kind, x, floor_y);
        it.y -= it.box().bottom - floor_y + above_floor;
        return it;
    }
    void add_buttons() {
        create<obj_leftbutton>(0, 0);
        create<obj_rightbutton>(0, 0);
        create<obj_jumpbutton>(0, 0);
        create<obj_shootbutton>(0, 0);
        create<obj_swordbutton>(0, 0);
    }
    // Standing on the floor, with her buttons.
    obj_player& hero(double x) {
        add_buttons();
        return create<obj_player>(x, floor_y - 32);
    }
    // Her next shot is a charged one.
    void charge_shot() {
        if (!first<obj_UI>()) create<obj_UI>(0, 0);
        state.chargeshotbought = state.hamcount = 1;  // at 0 the HUD ends the ham sandwich's buff
        state.chargecount = 4000;
    }

    // Drawing must change nothing, so every tenth frame is drawn again to make sure.
    void run_frame() {
        World::run_frame();
        if (now % 10 != 0) return;
        const GameState before = state;
        const int there = count<Instance>();
        DisplayList shown = std::exchange(display, {});
        group<Instance>().each([](const Instance& it) { it.draw(); });
        display = std::move(shown);
        EXPECT_EQ(std::memcmp(&state, &before, sizeof state), 0);
        EXPECT_EQ(count<Instance>(), there);
    }
    void run(int frames) {
        while (frames-- > 0) run_frame();
    }
    // The frames that it takes; more than `limit` if it never comes true.
    template <class Done> int until(int limit, Done done) {
        int frames = 0;
        for (; frames <= limit && !done(); ++frames) run_frame();
        return frames;
    }
    template <class Done> int until(Done done) { return until(4000, done); }
    void hold(Key key, int frames) {
        input.press(key);
        run(frames);
        input.release(key);
    }
    void tap(std::string_view kind) {
        const Instance* button = newest(kind);
        ASSERT_TRUE(button) << kind;
        tap({button->x - view().x, button->y - view().y});
        run(8);
    }
    void tap(Point on_screen) {
        input.touch(0, on_screen, true);
        run_frame();
        input.touch(0, on_screen, false);
        run_frame();
    }
    std::vector<Instance*> all_called(std::string_view kind) const {
        std::vector<Instance*> all;
        group<Instance>().each([&](Instance& it) {
            if (kind_name(it) == kind) all.push_back(&it);
        });
        return all;
    }
    Instance* newest(std::string_view kind) const {
        const std::vector<Instance*> all = all_called(kind);
        return all.empty() ? nullptr : all.back();
    }
    template <class T> int count() const {
        int total = 0;
        group<T>().each([&](Instance&) { ++total; });
        return total;
    }
};
