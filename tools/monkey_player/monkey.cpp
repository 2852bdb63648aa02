#include "tools/monkey_player/monkey.h"

#include "game/menus/menu_button.h"

constexpr int mood_lasts = 400;  // frames, on average
constexpr int reads_for = 25;    // frames

static void hit(Input& input, Key key) { input.press(key), input.release(key); }

static void tap(Input& input, Point on_screen) {
    input.touch(0, on_screen, true);
    input.touch(0, on_screen, false);
}

void Monkey::play(World& world) {
    if (one_in(mood_lasts)) {
        world.input.release_all();
        mood_ = one_in(2) ? runs : static_cast<Mood>(below(mood_count));
    }
    if (mood_ == mashes) return mash(world);
    if (mood_ == browses) return browse(world);
    world.first<Screen>() ? leave(world) : run(world.input);
}

void Monkey::leave(World& world) {
    world.input.release_all();
    if (!one_in(reads_for)) return;
    hit(world.input, world.first<Screen>() && one_in(2) ? Key::escape : Key::enter);
}

void Monkey::run(Input& input) {
    if (one_in(80)) {
        input.release_all();
        input.press(one_in(2) ? Key::left : Key::right);
    }
    constexpr std::pair<Key, int> habits[] = {{Key::space, 18},  {Key::z, 8},   {Key::x, 30},
                                              {Key::shift, 120}, {Key::c, 200}, {Key::enter, 40}};
    for (const auto& [key, every] : habits)
        if (one_in(every)) hit(input, key);
}

void Monkey::browse(World& world) {
    if (!one_in(6)) return;
    if (!world.first<Screen>() && !world.first<MenuButton>()) return hit(world.input, Key::escape);
    const View& view = world.view();
    std::vector<Point> places{{double(below(view.size.x)), double(below(view.size.y))}};
    world.group<ScreenPart>().each([&](const Instance& it) {
        const Box box = it.box(-view.x, -view.y);
        places.push_back({(box.left + box.right) / 2, (box.top + box.bottom) / 2});
    });
    tap(world.input, places[one_in(3) ? 0 : below(double(places.size()))]);
}

void Monkey::mash(World& world) {
    Input& input = world.input;
    if (one_in(4)) {
        const auto key = static_cast<Key>(below(static_cast<int>(Key::count)));
        input.held(key) ? input.release(key) : input.press(key);
    }
    const Point size = world.view().size;
    if (one_in(6))
        input.touch(below(double(input.fingers.size())),
                    {double(below(size.x)), double(below(size.y))}, one_in(2));
}
