#include "game/enemies/bosses/boss.h"
#include "game/hud/touch_buttons.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/rooms/travel.h"
#include "game/level/scenery/solids.h"
#include "game/story/talks.h"
#include "tests/fight.h"
#include "tools/checker/visit.h"

namespace {

constexpr double sight = 224, too_close = 50;
constexpr int fire_interval = 9;  // frames from one shot to the next
constexpr double barrel = 20;     // below her origin

// Plays by simple rules: shoots enemies level with her gun, jumps over those that come too near,
// and otherwise follows a path to the next door. Knocked off it, she looks for a new one.
class SimplePlayer {
public:
    SimplePlayer(Scene& game, bool touches) : game_(game), touches_(touches) {}

    void play_frame() {
        const auto* hero = game_.first<obj_player>();
        if (!hero || !game_.first<obj_rightbutton>() || !hero->has_controls()) {
            path_.clear();  // a scene or a card, until she taps
            if (game_.now % 30 < 2) game_.input.touch(3, {200, 120}, game_.now % 30 == 0);
        } else if (game_.first<Boss>()) {
            path_.clear();
            press(fighter_(*hero));
        } else {
            if (hero->x != expected_) path_.clear();
            press(hero->grounded ? decide(*hero) : fly(*hero));
        }
        game_.run_frame();
    }

private:
    Buttons decide(const obj_player& hero) {
        const Enemy* enemy = nearest_in_line(hero);
        jump_side_ = 0;
        if (!enemy) {
            if (path_.empty()) find_path(hero);
            return follow(hero);
        }
        path_.clear();
        const int side = enemy->x < hero.x ? -1 : 1;
        const bool comes = enemy->hspeed * side < 0;
        if (comes && hero.box().gap(enemy->box()) < too_close) {
            jump_side_ = side;
            return {jump_side_, true};
        }
        if (hero.facing != side) return {.side = side};
        return {.shoot = game_.now % fire_interval == 0};
    }

    Buttons fly(const obj_player& hero) {
        if (!path_.empty()) return follow(hero);
        return {jump_side_, hero.vsp == 0 && jump_side_ != 0};
    }

    Buttons follow(const obj_player& hero) {
        if (path_.empty()) return {};
        const Move next = path_.back();
        path_.pop_back();
        expected_ = hero.x + next.side * 4;
        return {next.side, next.jump};
    }

    const Enemy* nearest_in_line(const obj_player& hero) const {
        const Enemy* nearest = nullptr;
        const double line = hero.y + barrel;
        hero.each<Enemy>([&](const Enemy& it) {
            const Box body = it.box();
            const double away = std::abs(it.x - hero.x);
            if (body.top > line || body.bottom < line || away > sight) return;
            if (hero.between<Solid>({hero.x, line}, {it.x, line})) return;
            if (!nearest || away < std::abs(nearest->x - hero.x)) nearest = &it;
        });
        return nearest;
    }

    // If there is one, she takes a path that avoids the floors that enemies patrol.
    void find_path(const obj_player& hero) {
        const Terrain open(game_);
        Terrain quiet = open;
        hero.each<Enemy>([&](const Enemy& it) { quiet.avoid(patrol(it)); });
        std::optional<Moves> path = path_to_next_door(hero, quiet);
        if (!path) path = path_to_next_door(hero, open);
        if (path) path_.assign(path->rbegin(), path->rend());
    }

    static Box patrol(const Enemy& it) {
        const Box body = it.box();
        auto goes_on = [&](double x) {
            return !it.at<Ground>({x, body.bottom - 8}) && it.at<Ground>({x, body.bottom + 8});
        };
        double left = it.x, right = it.x;
        while (goes_on(left - 16)) left -= 16;
        while (goes_on(right + 16)) right += 16;
        return {left, body.top, right, body.bottom};
    }

    std::optional<Moves> path_to_next_door(const obj_player& hero, const Terrain& terrain) const {
        Reach reach(terrain, {}, {{static_cast<int>(hero.y), place_at(hero.x)}});
        const obj_warpanywhere* door = next_door();
        while (door && !reach.done()) {
            reach.explore(1);
            if (auto path = reach.path_to(door->box())) return path;
        }
        return std::nullopt;
    }

    const obj_warpanywhere* next_door() const {
        const obj_warpanywhere* on = nullptr;
        game_.group<obj_warpanywhere>().each_even_asleep([&](const Instance& it) {
            const auto& door = static_cast<const obj_warpanywhere&>(it);
            if (!on || door.x > on->x) on = &door;
        });
        return on;
    }

    // The left thumb slides from one button to the other, the right one taps.
    void press(const Buttons& wanted) {
        if (!touches_) return wanted.press(game_.input);
        auto touch = [this](int thumb, const Instance* button, bool down) {
            const View& view = game_.view();
            if (button) game_.input.touch(thumb, {button->x - view.x, button->y - view.y}, down);
        };
        if (wanted.side > 0)
            touch(0, game_.first<obj_rightbutton>(), true);
        else
            touch(0, game_.first<obj_leftbutton>(), wanted.side < 0);
        touch(1, game_.first<obj_jumpbutton>(), wanted.jump);
        touch(2, game_.first<obj_shootbutton>(), wanted.shoot);
    }

    Scene& game_;
    const bool touches_;
    Fighter fighter_;
    Moves path_;  // the next one is last
    double expected_ = 0;
    int jump_side_ = 0;  // the side to which she jumps over an enemy
};

// She watches from the ditches and steps beside their floors, a jump away from every place there.
TEST(FirstZone, HasSafePlacesToWatchItsWolves) {
    const struct {
        RoomNumber room;
        Point step;
    } cases[] = {{rm_level1, {528, 320}}, {rm_level2, {848, 256}}, {rm_level3, {1904, 384}}};
    for (const auto& it : cases) {
        VisitedRoom room(it.room);
        auto& hero = *room.first<obj_player>();
        hero.x = it.step.x;
        hero.y = it.step.y;
        const double unhurt = state.health;
        double nearest = 1000;
        for (int frame = 0; frame < 900; ++frame) {
            room.run_frame();
            nearest = std::min(nearest, hero.gap<Enemy>());
        }
        EXPECT_EQ(hero.y, it.step.y) << room_name(it.room);
        EXPECT_EQ(state.health, unhurt) << room_name(it.room);
        EXPECT_LT(nearest, 64) << room_name(it.room);  // there is somebody to watch
    }
}

// Wherever the wolf is when she comes, and however slowly she fires.
TEST(FirstZone, HasDensThatSteadyFireClears) {
    const struct {
        RoomNumber room;
        Point sill;
    } dens[] = {{rm_level1, {464, 288}}, {rm_level1, {1680, 384}}, {rm_level2, {720, 192}}};
    for (const auto& it : dens)
        for (const int waits : {20, 40, 60, 80}) {
            VisitedRoom room(it.room);
            equip_weapon(pistol);
            auto& hero = *room.first<obj_player>();
            hero.x = it.sill.x;
            hero.y = it.sill.y;
            const double unhurt = state.health;
            for (int frame = 0; frame < 600 && state.wolfkilled == 0; ++frame) {
                Buttons{.shoot = frame >= waits && frame % 20 == 0}.press(room.input);
                room.run_frame();
            }
            EXPECT_EQ(state.wolfkilled, 1) << room_name(it.room) << " at " << it.sill.x;
            EXPECT_EQ(state.health, unhurt) << room_name(it.room) << " at " << it.sill.x;
        }
}

// By keys, and once more by touch.
TEST(FirstZone, CanBeWonWithoutADefeat) {
    for (const bool touches : {false, true}) {
        const TemporaryFolder saves;
        Scene game(rm_start);
        set_save_folder(saves.path);
        load_game();
        go_to_room(game, rm_start);
        game.run(130);
        game.tap("obj_startgame");
        SimplePlayer player(game, touches);
        auto went_on = [&] { return here(game) == rm_dadoza; };
        for (int frame = 0; frame < 20000 && state.timesdied == 0 && !went_on(); ++frame)
            player.play_frame();
        const auto* hero = game.first<obj_player>();
        EXPECT_TRUE(went_on()) << game.room.name << " at " << hero->x << ", " << hero->y;
        EXPECT_EQ(state.boss1dead, 1);
        for (const int scene : {1, 3, 4}) EXPECT_TRUE(scene_seen(scene)) << scene;
    }
}

}  // namespace
