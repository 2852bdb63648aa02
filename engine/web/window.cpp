#include "engine/show/window.h"

#include "engine/show/controls.h"
#include "engine/show/pace.h"
#include "engine/show/painter.h"
#include "engine/web/audio.h"
#include "engine/web/page_canvas.h"

#include <emscripten.h>
#include <emscripten/html5.h>

#include <optional>

namespace {

constexpr const char* page = "#game";

constexpr std::pair<std::string_view, Key> keys[] = {
    {"ArrowLeft", Key::left},   {"ArrowRight", Key::right}, {"ArrowUp", Key::up},
    {"ArrowDown", Key::down},   {"Space", Key::space},      {"ShiftLeft", Key::shift},
    {"ShiftRight", Key::shift}, {"Enter", Key::enter},      {"Escape", Key::escape},
    {"KeyZ", Key::z},           {"KeyX", Key::x},           {"KeyC", Key::c},
};

// clang-format off
// How many of the canvas's pixels a phone's notch and round corners take.
EM_JS(double, notch, (bool on_the_right), {
    const page = Module.canvas, clear = document.getElementById("clear");
    const taken = on_the_right ? page.clientWidth - clear.offsetLeft - clear.offsetWidth
                               : clear.offsetLeft;
    return taken * page.width / page.clientWidth;
});
// clang-format on

// The game in the page: the browser calls it for each picture and each touch.
class Player {
public:
    explicit Player(World& world) : world_(world) {
        begin_painting();
        // A phone may take the graphics card away while the player is elsewhere.
        emscripten_set_webglcontextlost_callback(
            page, this, false, [](int, const void*, void*) -> EM_BOOL { return true; });
        emscripten_set_webglcontextrestored_callback(page, this, false,
                                                     [](int, const void*, void* it) -> EM_BOOL {
                                                         static_cast<Player*>(it)->begin_painting();
                                                         return true;
                                                     });
        auto listen = [this](auto set, auto answer) {
            set(page, this, false, answer, EM_CALLBACK_THREAD_CONTEXT_CALLING_THREAD);
        };
        for (const auto set : {emscripten_set_touchstart_callback_on_thread,
                               emscripten_set_touchmove_callback_on_thread,
                               emscripten_set_touchend_callback_on_thread,
                               emscripten_set_touchcancel_callback_on_thread})
            listen(set, [](int type, const EmscriptenTouchEvent* event, void* it) -> EM_BOOL {
                static_cast<Player*>(it)->touch(type, *event);
                return true;  // no scrolling, no zoom, no mouse that repeats it
            });
        for (const auto set : {emscripten_set_mousedown_callback_on_thread,
                               emscripten_set_mousemove_callback_on_thread,
                               emscripten_set_mouseup_callback_on_thread})
            listen(set, [](int, const EmscriptenMouseEvent* event, void* it) -> EM_BOOL {
                static_cast<Player*>(it)->touch(Controls::mouse, event->targetX, event->targetY,
                                                event->buttons & 1);
                return true;
            });
        for (const auto set :
             {emscripten_set_keydown_callback_on_thread, emscripten_set_keyup_callback_on_thread})
            set(
                EMSCRIPTEN_EVENT_TARGET_WINDOW, this, false,
                [](int type, const EmscriptenKeyboardEvent* event, void* it) -> EM_BOOL {
                    return static_cast<Player*>(it)->press(event->code,
                                                           type == EMSCRIPTEN_EVENT_KEYDOWN);
                },
                EM_CALLBACK_THREAD_CONTEXT_CALLING_THREAD);
        // While nobody sees the page, the browser calls for no picture, and the world waits.
        emscripten_set_visibilitychange_callback(
            this, false, [](int, const EmscriptenVisibilityChangeEvent*, void* it) -> EM_BOOL {
                static_cast<Player*>(it)->controls_.let_go();
                return false;
            });
    }

    void run() {
        const int frames = clock_.due();
        if (frames == 0) return;
        for (int i = 0; i < frames && canvas_->complete(); ++i) {
            fit(world_, canvas_->size(), notch(false), notch(true));
            world_.run_frame();
        }
        audio_.follow(world_.sounds);
        painter_->paint(world_);
        canvas_->show();
    }

private:
    void begin_painting() {
        painter_.reset();
        canvas_.emplace();
        painter_.emplace(*canvas_);
        painter_->read_ahead();
    }
    void touch(int type, const EmscriptenTouchEvent& event) {
        const bool down = type == EMSCRIPTEN_EVENT_TOUCHSTART || type == EMSCRIPTEN_EVENT_TOUCHMOVE;
        for (int i = 0; i < event.numTouches; ++i)
            if (const EmscriptenTouchPoint& it = event.touches[i]; it.isChanged)
                touch(it.identifier, it.targetX, it.targetY, down);
    }
    void touch(std::int64_t finger, long x, long y, bool down) {
        double width = 1, height = 1;
        emscripten_get_element_css_size(page, &width, &height);
        controls_.touch(finger, {x / width, y / height}, down);
    }
    bool press(std::string_view code, bool down) {
        const auto* it = std::find_if(std::begin(keys), std::end(keys),
                                      [&](const auto& key) { return key.first == code; });
        if (it == std::end(keys)) return false;
        controls_.press(it->second, down);
        return true;
    }

    World& world_;
    std::optional<PageCanvas> canvas_{std::in_place};
    std::optional<Painter> painter_;
    Controls controls_{world_, *canvas_};
    Audio audio_;
    Clock clock_;
};

}  // namespace

// clang-format off
// What the game saves lives in the browser's own store, file by file.
EM_JS(void, bring_saves, (const char* path), {
    const folder = UTF8ToString(path);
    FS.mkdir(folder);
    try {
        for (const name in localStorage)
            if (name.startsWith(folder)) FS.writeFile(name, localStorage[name]);
    } catch (fault) {
        err("Nothing is kept here: " + fault);
    }
});
EM_JS(void, keep_saves, (const char* path), {
    const folder = UTF8ToString(path), node = FS.lookupPath(folder).node;
    if (Module.kept == node.timestamp) return;
    Module.kept = node.timestamp;
    try {
        for (const name in node.contents)
            localStorage[folder + "/" + name] = FS.readFile(folder + "/" + name, {encoding: "utf8"});
    } catch (fault) {
        err("This was not saved: " + fault);
    }
});
// clang-format on

constexpr const char* saves = "/saves";

int play(World& world, const char*, const char*) {
    static std::optional<Player> player;
    player.emplace(world);
    emscripten_set_main_loop(
        [] {
            player->run();
            keep_saves(saves);
        },
        0, true);  // never returns: the page is closed without a word
    return 0;
}

std::string save_folder(const char*) {
    bring_saves(saves);
    return saves;
}
