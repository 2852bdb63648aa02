#include "engine/show/window.h"

#include "engine/show/clock.h"
#include "engine/show/controls.h"
#include "engine/show/fit_to_screen.h"
#include "engine/show/painter.h"
#include "engine/web/audio.h"
#include "engine/web/page_canvas.h"

#include <emscripten.h>
#include <emscripten/html5.h>

#include <optional>

namespace {

constexpr const char* canvas = "#game";

constexpr std::pair<const char*, Key> keys[] = {
    {"ArrowLeft", Key::left},   {"ArrowRight", Key::right}, {"ArrowUp", Key::up},
    {"ArrowDown", Key::down},   {"Space", Key::space},      {"ShiftLeft", Key::shift},
    {"ShiftRight", Key::shift}, {"Enter", Key::enter},      {"Escape", Key::escape},
    {"KeyZ", Key::z},           {"KeyX", Key::x},           {"KeyC", Key::c},
};

// clang-format off
// How many of the canvas's pixels a phone's notch and rounded corners take up.
EM_JS(double, notch, (bool on_the_right), {
    const canvas = Module.canvas, clear = document.getElementById("clear");
    const taken = on_the_right ? canvas.clientWidth - clear.offsetLeft - clear.offsetWidth
                               : clear.offsetLeft;
    return taken * canvas.width / canvas.clientWidth;
});

// Reports whether the player can see the game, and when they leave, perhaps for good.
EM_JS(void, watch_player, (), {
    const upright = matchMedia("(orientation: portrait) and (pointer: coarse)");
    const look = () => _set_active(!document.hidden && !upright.matches);
    document.addEventListener("visibilitychange", look);
    upright.addEventListener("change", look);
    for (const end of ["pagehide", "blur"]) addEventListener(end, () => _leave());
    look();
});
// clang-format on

// The game's loop in the page: the browser calls it for each picture and each touch.
class PageLoop {
public:
    PageLoop(World& world, std::function<void()> on_leave)
        : world_(world), on_leave_(std::move(on_leave)) {
        begin_painting();
        // A phone may take the graphics card away for a while.
        emscripten_set_webglcontextlost_callback(
            canvas, this, false, [](int, const void*, void* it) -> EM_BOOL {
                static_cast<PageLoop*>(it)->has_context_ = false;
                return true;
            });
        emscripten_set_webglcontextrestored_callback(
            canvas, this, false, [](int, const void*, void* it) -> EM_BOOL {
                static_cast<PageLoop*>(it)->begin_painting();
                return true;
            });
        auto listen = [this](auto set, auto callback) {
            set(canvas, this, false, callback, EM_CALLBACK_THREAD_CONTEXT_CALLING_THREAD);
        };
        for (const auto set : {emscripten_set_touchstart_callback_on_thread,
                               emscripten_set_touchmove_callback_on_thread,
                               emscripten_set_touchend_callback_on_thread,
                               emscripten_set_touchcancel_callback_on_thread})
            listen(set, [](int type, const EmscriptenTouchEvent* event, void* it) -> EM_BOOL {
                static_cast<PageLoop*>(it)->touch(type, *event);
                return true;  // no scrolling, no zoom, no mouse events that repeat it
            });
        for (const auto set : {emscripten_set_mousedown_callback_on_thread,
                               emscripten_set_mousemove_callback_on_thread,
                               emscripten_set_mouseup_callback_on_thread})
            listen(set, [](int, const EmscriptenMouseEvent* event, void* it) -> EM_BOOL {
                static_cast<PageLoop*>(it)->touch(Controls::mouse, event->targetX, event->targetY,
                                                  event->buttons & 1);
                return true;
            });
        for (const auto set :
             {emscripten_set_keydown_callback_on_thread, emscripten_set_keyup_callback_on_thread})
            set(
                EMSCRIPTEN_EVENT_TARGET_WINDOW, this, false,
                [](int type, const EmscriptenKeyboardEvent* event, void* it) -> EM_BOOL {
                    return static_cast<PageLoop*>(it)->press(*event,
                                                             type == EMSCRIPTEN_EVENT_KEYDOWN);
                },
                EM_CALLBACK_THREAD_CONTEXT_CALLING_THREAD);
    }

    void run() {
        const int frames = clock_.frames_due();
        if (frames == 0 || away_ || !has_context_) return;
        for (int i = 0; i < frames && canvas_->complete(); ++i) {
            fit_to_screen(world_, canvas_->size(), notch(false), notch(true));
            world_.run_frame();
        }
        painter_->paint(world_);
        canvas_->present();
        if (canvas_->complete()) {
            audio_.update(world_.sounds);
            waited_ = 0;
        } else if ((waited_ += frames) > 30) {
            world_.input.forget_taps();  // impatient ones would hit whatever comes up next
        }
    }

    void set_active(bool active) {
        if (!active) leave();
        away_ = !active;
        audio_.pause(away_);
    }

    void leave() {
        controls_.release_all();
        on_leave_();
    }

private:
    void begin_painting() {
        painter_.reset();
        canvas_.emplace();
        painter_.emplace(*canvas_);
        has_context_ = true;
    }
    void touch(int type, const EmscriptenTouchEvent& event) {
        if (type == EMSCRIPTEN_EVENT_TOUCHCANCEL) return controls_.release_all();
        for (int i = 0; i < event.numTouches; ++i)
            if (const EmscriptenTouchPoint& it = event.touches[i]; it.isChanged)
                touch(it.identifier, it.targetX, it.targetY, type != EMSCRIPTEN_EVENT_TOUCHEND);
    }
    void touch(std::int64_t finger, long x, long y, bool down) {
        double width = 1, height = 1;
        emscripten_get_element_css_size(canvas, &width, &height);
        controls_.touch(finger, {x / width, y / height}, down);
    }
    // A key counts by its letter, or failing that by its position.
    bool press(const EmscriptenKeyboardEvent& event, bool down) {
        auto find = [](const std::string& name) {
            return std::ranges::find_if(
                keys, [&](const auto& key) { return !strcasecmp(key.first, name.c_str()); });
        };
        const auto* it = find(std::string("Key") + event.key);
        if (it == std::end(keys)) it = find(event.code);
        if (it == std::end(keys)) return false;
        controls_.press(it->second, down);
        return true;
    }

    World& world_;
    std::function<void()> on_leave_;
    std::optional<PageCanvas> canvas_{std::in_place};
    std::optional<Painter> painter_;
    Controls controls_{world_, *canvas_};
    Audio audio_;
    Clock clock_;
    bool away_ = false, has_context_ = false;
    int waited_ = 0;  // frames, for pictures
};

std::optional<PageLoop> loop;

}  // namespace

extern "C" {
EMSCRIPTEN_KEEPALIVE void set_active(bool active) { loop->set_active(active); }
EMSCRIPTEN_KEEPALIVE void leave() { loop->leave(); }
}

int run(World& world, const char*, const char*, const std::function<void()>& on_leave) {
    loop.emplace(world, on_leave);
    watch_player();
    emscripten_set_main_loop([] { loop->run(); }, 0, true);  // never returns
    return 0;
}
