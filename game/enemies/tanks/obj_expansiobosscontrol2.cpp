// The fight around Zorudi's machine, which ends the expansion.
#include "game/enemies/tanks/obj_prototypeobject.h"
#include "game/enemies/tanks/tank_fight.h"
#include "game/level/effects/effects.h"
#include "game/level/pickups/treasure.h"
#include "game/level/rooms/travel.h"
#include "game/level/scenery/liquids.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/story/obj_flyinveziviv.h"

namespace {

// Frames after the win,
constexpr int back_to_hero = 120, first_bang = 150, burst = 160, lava_gone = 249;
constexpr int ending_after = 150;  // and after Zorudi's last word

constexpr Point zorudi{1534, 690};
// Each in the cell above its ledge, as in a room's file.
constexpr Point chests[] = {{512, 832},  {576, 800},  {576, 640},  {640, 480}, {704, 416},
                            {768, 416},  {832, 416},  {896, 416},  {960, 416}, {1024, 416},
                            {1120, 480}, {1184, 640}, {1184, 800}, {1248, 832}};

constexpr TankFight::Wave waves[] = {
    {{{608, 512}, {608, 640}, {608, 700}, {352, 896}, {352, 896}}},
    {{{608, 512}, {608, 672}, {608, 896}, {448, 864}, {896, 704}}},
    {{{480, 512}, {768, 640}, {416, 576}, {800, 704}, {608, 864}}},
    {{{608, 512}, {608, 640}, {608, 704}, {352, 896}, {352, 896}}},
    {{{64, 512}, {1056, 896}, {608, 896}, {608, 704}, {608, 600}}},
    {{{736, 512}, {416, 672}, {800, 864}, {352, 704}, {896, 736}}},
    {{{608, 512}, {608, 640}, {608, 736}, {352, 704}, {352, 896}}},
};

// The player watches the machine blow up. It leaves chests, and Zorudi, whose words lead to the
// ending. Every visit is a new fight.
struct obj_expansiobosscontrol2 : TankFight {
    obj_expansiobosscontrol2() : TankFight(waves, mus_herbclimax) {}

    void win() override {
        state.expansionboss2dead = 1;
        show(first<obj_prototypeobject>());
    }

    void after_win(int frames) override {
        if (is_a_beat(frames))
            each<obj_prototypeobject>([](obj_prototypeobject& it) { it.flashing = true; });
        switch (frames) {
        case back_to_hero: show(first<obj_player>()); break;
        case first_bang: play(*world, snd_bossexplode); break;
        case burst: blow_up(); break;
        case lava_gone: remove_all<obj_watersurface>(); break;  // once invisible, it must not kill
        }
    }

    void show(const Instance* who) const {
        if (!who) return;
        for (View& view : world->views) view.follows = who->id;
    }

    void blow_up() {
        create<obj_flyinveziviv>(zorudi.x, zorudi.y).afterwards = [this] {
            set_alarm(0, ending_after);
        };
        play(*world, snd_bossexplode);
        for (const Point at : chests) spawn_chest(*world, {at.x, at.y + cell_size});
        remove_all<obj_prototypeobject>();
    }

    void alarm(int) override {
        if (go_to_room(*world, rm_expansionending)) create<FadeIn>(x, y);
    }
};

const Named<obj_expansiobosscontrol2> named;

}  // namespace
