#include "engine/sdl/events.h"
#include "engine/show/picture_canvas.h"

#include <gtest/gtest.h>

namespace {

// A window of 100 x 75, with bars above and below a view of 448 x 252.
struct ControlsTest : testing::Test {
    World world;
    Input& input = world.input;
    PictureCanvas canvas{896, 672};
    Controls controls{world, canvas};

    void handle(const SDL_Event& event) { handle_event(controls, event, {100, 75}); }
    void finger(SDL_FingerID id, Uint32 type, float x) {
        SDL_Event event{};
        event.type = type;
        event.tfinger.fingerId = id;
        event.tfinger.x = x;
        handle(event);
    }
    void key(SDL_Keycode code, bool down, SDL_Scancode position = SDL_SCANCODE_UNKNOWN) {
        SDL_Event event{};
        event.type = down ? SDL_KEYDOWN : SDL_KEYUP;
        event.key.keysym.sym = code;
        event.key.keysym.scancode = position;
        handle(event);
    }
    void lose_focus() {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
        handle(event);
    }
};

TEST_F(ControlsTest, FingersAndTheMouseKeepTheirSlots) {
    finger(70, SDL_FINGERDOWN, .125F);
    finger(80, SDL_FINGERDOWN, .25F);
    SDL_Event mouse{};
    mouse.type = SDL_MOUSEBUTTONDOWN;
    mouse.button.button = SDL_BUTTON_LEFT;
    mouse.button.x = 50;
    mouse.button.y = 25;
    handle(mouse);
    input.begin_frame({1000, 0});
    EXPECT_EQ(input.fingers[0].on_screen.x, 56);
    EXPECT_EQ(input.fingers[1].at.x, 1112);
    EXPECT_EQ(input.fingers[2].on_screen.x, 224);
    EXPECT_EQ(input.fingers[2].on_screen.y, 70);

    finger(70, SDL_FINGERUP, .125F);
    finger(90, SDL_FINGERDOWN, .375F);  // takes the free slot
    finger(80, SDL_FINGERMOTION, .5F);
    input.begin_frame({});
    input.begin_frame({});
    EXPECT_EQ(input.fingers[0].on_screen.x, 168);
    EXPECT_TRUE(input.fingers[0].down);
    EXPECT_EQ(input.fingers[1].on_screen.x, 224);
}

TEST_F(ControlsTest, HeldKeysArePressedOnceAndReleasedOnFocusLoss) {
    key(SDLK_z, true);
    key(SDLK_z, true);  // key repeat
    key(SDLK_AC_BACK, true);
    finger(70, SDL_FINGERDOWN, .125F);
    input.begin_frame({});
    EXPECT_EQ(input.pressed(), (std::vector{Key::z, Key::escape}));
    EXPECT_TRUE(input.held(Key::z));

    finger(80, SDL_FINGERDOWN, .25F);  // in the very frame in which the window loses focus
    lose_focus();
    input.begin_frame({});
    EXPECT_FALSE(input.held(Key::z));
    EXPECT_TRUE(input.fingers[0].released);
    input.begin_frame({});
    EXPECT_FALSE(input.fingers[1].down);
}

TEST_F(ControlsTest, ForgetsTapsButNotWhatIsHeldDown) {
    finger(70, SDL_FINGERDOWN, .125F);
    for (const Uint32 type : {SDL_FINGERDOWN, SDL_FINGERUP}) finger(80, type, .25F);
    for (const bool down : {true, false}) key(SDLK_z, down);
    key(SDLK_SPACE, true);
    input.forget_taps();
    input.begin_frame({});
    EXPECT_TRUE(input.fingers[0].pressed);
    EXPECT_FALSE(input.fingers[1].pressed);
    EXPECT_EQ(input.pressed(), std::vector{Key::space});

    finger(70, SDL_FINGERUP, .125F);
    input.forget_taps();
    finger(90, SDL_FINGERDOWN, .375F);  // takes the free slot
    input.forget_taps();
    input.begin_frame({});
    EXPECT_TRUE(input.fingers[0].released);
    input.begin_frame({});
    EXPECT_TRUE(input.fingers[0].pressed);
}

TEST_F(ControlsTest, KeysMatchByLetterThenByPosition) {
    key(SDLK_z, true, SDL_SCANCODE_Y);  // a German keyboard has these two the other way round
    key(SDLK_z, false, SDL_SCANCODE_Y);
    key(SDLK_y, true, SDL_SCANCODE_Z);
    key(SDLK_x, true, SDL_SCANCODE_C);  // as on the French Bépo layout
    input.begin_frame({});
    EXPECT_EQ(input.pressed(), (std::vector{Key::z, Key::z, Key::x}));
}

}  // namespace
