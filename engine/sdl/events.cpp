#include "engine/sdl/events.h"

#include <optional>

static std::optional<Key> key_for(SDL_Keycode code) {
    switch (code) {
    case SDLK_LEFT: return Key::left;
    case SDLK_RIGHT: return Key::right;
    case SDLK_UP: return Key::up;
    case SDLK_DOWN: return Key::down;
    case SDLK_SPACE: return Key::space;
    case SDLK_LSHIFT:
    case SDLK_RSHIFT: return Key::shift;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return Key::enter;
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return Key::escape;
    case SDLK_z: return Key::z;
    case SDLK_x: return Key::x;
    case SDLK_c: return Key::c;
    default: break;
    }
    if (!developer) return {};
    switch (code) {
    case SDLK_b:
    case SDLK_g: return Key::cheat;
    case SDLK_r: return Key::rebuild;
    case SDLK_v: return Key::boxes;
    default: return {};
    }
}

// A letter that does nothing counts as the one in its place on a US keyboard.
static std::optional<Key> key_for(const SDL_Keysym& key) {
    const std::optional<Key> by_letter = key_for(key.sym);
    if (by_letter || key.scancode < SDL_SCANCODE_A || key.scancode > SDL_SCANCODE_Z)
        return by_letter;
    return key_for(SDLK_a + (key.scancode - SDL_SCANCODE_A));
}

void handle_event(Controls& controls, const SDL_Event& event, Point window) {
    auto mouse = [&](int x, int y, bool down) {
        controls.touch(Controls::mouse, {x / window.x, y / window.y}, down);
    };
    switch (event.type) {
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
        controls.touch(event.tfinger.fingerId, {event.tfinger.x, event.tfinger.y},
                       event.type != SDL_FINGERUP);
        break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT)
            mouse(event.button.x, event.button.y, event.type == SDL_MOUSEBUTTONDOWN);
        break;
    case SDL_MOUSEMOTION:
        if (event.motion.state & SDL_BUTTON_LMASK) mouse(event.motion.x, event.motion.y, true);
        break;
    case SDL_KEYDOWN:
    case SDL_KEYUP:
        if (const auto key = key_for(event.key.keysym))
            controls.press(*key, event.type == SDL_KEYDOWN);
        break;
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) controls.release_all();
        break;
    default: break;
    }
}
