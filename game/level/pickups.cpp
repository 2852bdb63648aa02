#include "game/level/pickups.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/sound.h"
#include "sprites/hud.h"

#include <string>

static const Named<obj_coin> coin{"obj_coin"};

namespace {

constexpr int streak = 45;  // frames without another coin that end it
// Under the purse, on each kind of screen
constexpr Point places[] = {{209, 20}, {172, 20}, {209, 20}, {220, 26},
                            {220, 26}, {209, 20}, {220, 20}};

// Counts what comes in quick succession.
struct obj_coinadd : Instance {
    obj_coinadd() { depth = depths::hud; }

    void alarm(int) override {
        state.coinpickup = 0;
        remove();
    }

    void draw() override {
        const Point place = places[world->shown_view];
        const std::string text = '+' + std::to_string(static_cast<int>(state.coinpickup));
        draw_text(font2, text, {world->view().x + place.x, world->view().y + place.y});
    }
};

}  // namespace

void Pickup::earn(double coins) {
    state.score += coins * state.coinmultiply;
    state.coinpickup += coins * state.coinmultiply;
    play_anew(*world, snd_coin);
    auto* sum = first<obj_coinadd>();
    if (!sum) sum = &create<obj_coinadd>(0, 0);
    sum->set_alarm(0, streak);
}

obj_coin::obj_coin() {
    sprite = &spr_coin;
    depth = depths::find;
    scenery = true;
    sleeps_beyond = 400;
}
