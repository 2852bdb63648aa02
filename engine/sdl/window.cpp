#include "engine/show/window.h"

#include "engine/log.h"
#include "engine/sdl/audio.h"
#include "engine/sdl/events.h"
#include "engine/sdl/window_canvas.h"
#include "engine/show/clock.h"
#include "engine/show/fit_to_screen.h"
#include "engine/show/painter.h"

#include <csignal>
#include <optional>

namespace {

// Closes what SDL opened, in the right order.
struct Session {
    SDL_Window* window = nullptr;
    SDL_Renderer* renderer = nullptr;
    ~Session() {
        SDL_DestroyRenderer(renderer);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
};

const std::function<void()>* on_abrupt_exit = nullptr;  // if the program ends without SDL_QUIT

}  // namespace

static void handle_abrupt_exit(const std::function<void()>& on_leave) {
    on_abrupt_exit = &on_leave;
    // When the X display goes away, X's library ends the program.
    std::atexit([] {
        if (on_abrupt_exit) (*on_abrupt_exit)();
    });
    // When its terminal closes, the game ends as it does on SIGTERM, unless nohup started it.
    if (std::signal(SIGHUP, [](int) { std::raise(SIGTERM); }) == SIG_IGN)
        std::signal(SIGHUP, SIG_IGN);
}

// The size that looks best; on a small screen, one that leaves room for a title bar.
static Point initial_size() {
    constexpr Point best{1344, 756};
    SDL_Rect free{};
    if (SDL_GetDisplayUsableBounds(0, &free) != 0) return best;
    const double size = std::min({1.0, 0.9 * free.w / best.x, 0.9 * free.h / best.y});
    return {best.x * size, best.y * size};
}

static void set_icon(SDL_Window* window, const char* path) {
    std::optional<Pixels> picture = read_png(path);
    if (!picture) return;
    SDL_Surface* icon =
        SDL_CreateRGBSurfaceWithFormatFrom(picture->all.data(), picture->width, picture->height, 32,
                                           picture->width * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window, icon);
    SDL_FreeSurface(icon);
}

int run(World& world, const char* title, const char* icon, const std::function<void()>& on_leave) {
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // or a touch would also count as a click,
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");  // and a click as a touch
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
    Session session;
    const bool started = SDL_Init(SDL_INIT_VIDEO) == 0;
    // Without a display, SDL may choose a driver that paints where nobody sees it.
    if (!started || SDL_GetCurrentVideoDriver() == std::string_view("offscreen")) {
        log("There is no display to play on: neither X11 nor Wayland answers here.");
        return 1;
    }
    SDL_StopTextInput();  // or a Chinese or Japanese input method swallows letters and Space
    const Point size = initial_size();
    session.window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                      static_cast<int>(size.x), static_cast<int>(size.y),
                                      SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (session.window)
        session.renderer = SDL_CreateRenderer(session.window, -1, SDL_RENDERER_PRESENTVSYNC);
    if (!session.renderer) {
        log(std::string("The game's window cannot be opened: ") + SDL_GetError());
        return 1;
    }

    set_icon(session.window, icon);

    const std::unique_ptr<Canvas> canvas = canvas_for(session.renderer);
    std::optional<Painter> painter;
    auto begin_painting = [&] {
        painter.emplace(*canvas);
        painter->start_preloading();
    };
    begin_painting();
    Audio audio;
    Controls controls(world, *canvas);
    Clock clock;
    auto window_size = [&] {
        int width = 1, height = 1;
        SDL_GetWindowSize(session.window, &width, &height);
        return Point{static_cast<double>(width), static_cast<double>(height)};
    };

    bool away = false;  // the player has switched to another window: the world waits
    handle_abrupt_exit(on_leave);

    for (;;) {
        // While the player is away, the picture changes only when something happens.
        while (away && !SDL_WaitEventTimeout(nullptr, 200)) {
        }
        for (SDL_Event event; SDL_PollEvent(&event);) {
            if (event.type == SDL_KEYDOWN && event.key.repeat) continue;  // it is only held
            if (event.type == SDL_QUIT) {
                on_abrupt_exit = nullptr;
                on_leave();
                return 0;
            }
            if (event.type == SDL_WINDOWEVENT) {
                if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) away = true;
                if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) away = false;
                audio.pause(away);
            }
            if (event.type == SDL_RENDER_DEVICE_RESET) begin_painting();
            // Anyone playing with the keyboard needs no pointer in the middle of the picture.
            if (event.type == SDL_KEYDOWN) SDL_ShowCursor(SDL_DISABLE);
            if (event.type == SDL_MOUSEMOTION) SDL_ShowCursor(SDL_ENABLE);
            const auto& key = event.key.keysym;
            if (event.type == SDL_KEYDOWN &&
                (key.sym == SDLK_F11 || (key.sym == SDLK_RETURN && key.mod & KMOD_ALT))) {
                const bool full =
                    SDL_GetWindowFlags(session.window) & SDL_WINDOW_FULLSCREEN_DESKTOP;
                SDL_SetWindowFullscreen(session.window, full ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
                continue;
            }
            handle_event(controls, event, window_size());
        }

        const int frames = clock.frames_due();
        if (frames == 0 && !away) {
            SDL_Delay(1);
            continue;
        }
        for (int i = 0; i < frames && !away; ++i) {
            fit_to_screen(world, canvas->size());
            world.run_frame();
        }
        audio.update(world.sounds);
        painter->paint(world);
        canvas->present();
    }
}

std::string save_folder(const char* program) {
    char* path = SDL_GetPrefPath(nullptr, program);
    const std::string folder = path ? path : "saves";
    SDL_free(path);
    return folder;
}
