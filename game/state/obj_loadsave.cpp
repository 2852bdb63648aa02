#include "engine/services.h"
#include "engine/world.h"
#include "game/state/saves.h"

namespace {

// Loads the saved game whenever the title room opens.
struct obj_loadsave : Instance {
    void created() override {
        adverts->start(advert_application, advert_zone, "");
        set_alarm(0, 30);
        load_game();
        state.playlist = world->random.integer(1, 6);
    }

    void game_started() override { state.loggedin = 0; }

    void alarm(int) override {
        if (state.loggedin == 1) return;
        game_service->log_in();
        state.loggedin = 1;
    }
};

const Named<obj_loadsave> named;

}  // namespace
