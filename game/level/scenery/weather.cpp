#include "game/level/scenery/weather.h"

#include "game/depths.h"
#include "game/level/effects/obj_screenflash.h"
#include "game/level/room_files/traits.h"
#include "game/player/obj_player.h"
#include "sprites/level.h"

namespace {

const ParticleType rain{
    .sprite = &spr_rain,
    .life = {4, 20},
    .size = {0.1, 0.2},
    .speed = {7, 15},
    .speed_change = 0.05,
    .direction = {270, 290},
    .points_ahead = true,
    .colour = 0xF0BE96,
    .end_colour = 0xC8966E,
    .end_alpha = 0,
    .depth = depths::rain,
};
const ParticleType speck{
    .sprite = &spr_pollen,
    .life = {150, 200},
    .size = {0.2, 0.4},
    .speed = {1, 2},
    .speed_wobble = 1,
    .direction = {270, 290},
    .direction_wobble = 15,
    .end_alpha = 0,
    .additive = true,
};
const ParticleType drifting_speck{
    .sprite = &spr_speck,
    .life = {150, 200},
    .size = {0.1, 0.2},
    .speed = {1, 2},
    .speed_wobble = 1,
    .direction = {160, 200},
    .direction_wobble = 100,
    .end_alpha = 0,
    .additive = true,
};

constexpr int drops_a_frame = 7;
constexpr int beat = 15, beat_length = 2;  // frames; sparks come in waves

struct obj_weathereffects : Instance {
    enum : int { spark_beat = 0, thunder = 1, beat_end = 2 };
    bool sparks_on = false;

    void created() override {
        set_alarm(spark_beat, beat);
        set_alarm(thunder, world->random.one_of({120, 180, 240}));
    }

    void alarm(int which) override {
        switch (which) {
        case spark_beat:
            sparks_on = true;
            set_alarm(beat_end, beat_length);
            set_alarm(spark_beat, beat);
            break;
        case beat_end: sparks_on = false; break;
        case thunder:
            if (traits_here(*world).weather != Weather::rain) break;
            if (first<obj_player>()) create<obj_screenflash>(x, y);
            set_alarm(thunder, world->random.one_of({180, 240, 320}));
            break;
        }
    }

    void before_draw() override {
        const View& view = world->view();
        const double left = world->screen_box().left, wider = world->screen_size().x / view.size.x;
        auto fall = [&](const ParticleType& kind, double from, double to, double top,
                        double bottom) {
            for (int i = 0; i < drops_a_frame * wider; ++i)
                world->particles.burst(kind, left + random_.real(from, to) * wider,
                                       view.y + random_.real(top, bottom), 1);
        };
        switch (traits_here(*world).weather) {
        case Weather::rain: fall(rain, 0, view.size.x + 90, -20, -20); break;
        case Weather::specks: fall(speck, -200, 600, -10, -10); break;
        case Weather::sparks:
            if (sparks_on) fall(drifting_speck, 0, 400, 0, 400);
            break;
        case Weather::none: break;
        }
    }

private:
    Random random_;  // a separate one, so that rain affects only the picture
};

const Named<obj_weathereffects> named;

}  // namespace

void stop_weather(World& world) {
    if (auto* weather = world.first<obj_weathereffects>()) weather->remove();
}
