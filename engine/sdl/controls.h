#pragma once
#include "engine/input.h"

#include <SDL.h>

#include <array>

// Brings what the player does with fingers, mouse and keyboard to the game.
class Controls {
public:
    explicit Controls(Input& input) : input_(input) {}

    // Places on the screen run from 0 to 1 in both directions; `to_view` turns one into the view's.
    template <class ToView> void handle(const SDL_Event& event, Point window, ToView to_view) {
        switch (event.type) {
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            touch(event.tfinger.fingerId, to_view({event.tfinger.x, event.tfinger.y}),
                  event.type != SDL_FINGERUP);
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT)
                touch(mouse, to_view({event.button.x / window.x, event.button.y / window.y}),
                      event.type == SDL_MOUSEBUTTONDOWN);
            break;
        case SDL_MOUSEMOTION:
            if (event.motion.state & SDL_BUTTON_LMASK)
                touch(mouse, to_view({event.motion.x / window.x, event.motion.y / window.y}), true);
            break;
        default: handle_keys(event);
        }
    }

private:
    static constexpr SDL_FingerID mouse = -1, nobody = -2;

    void touch(SDL_FingerID, Point on_screen, bool down);
    void handle_keys(const SDL_Event&);
    void press(Key, bool down);

    Input& input_;
    std::array<SDL_FingerID, 5> fingers_{nobody, nobody, nobody, nobody, nobody};
};
