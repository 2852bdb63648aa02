#include "engine/sdl/controls.h"

#include <optional>

namespace {

std::optional<Key> key_for(SDL_Keycode code) {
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
    case SDLK_b:
    case SDLK_g: return Key::developer;
    default: return {};
    }
}

}  // namespace

void Controls::press(Key key, bool down) {
    if (down == input_.held(key)) return;  // a held key repeats itself
    down ? input_.press(key) : input_.release(key);
}

void Controls::touch(SDL_FingerID finger, Point on_screen, bool down) {
    auto place = std::find(fingers_.begin(), fingers_.end(), finger);
    if (place == fingers_.end() && down)
        place = std::find(fingers_.begin(), fingers_.end(), nobody);
    if (place == fingers_.end()) return;
    *place = down ? finger : nobody;
    input_.touch(static_cast<int>(place - fingers_.begin()), on_screen, down);
}

void Controls::handle_keys(const SDL_Event& event) {
    switch (event.type) {
    case SDL_KEYDOWN:
    case SDL_KEYUP:
        if (const auto key = key_for(event.key.keysym.sym)) press(*key, event.type == SDL_KEYDOWN);
        break;
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) {
            input_.let_go();
            fingers_.fill(nobody);
        }
        break;
    default: break;
    }
}
