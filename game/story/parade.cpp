// What the endings show besides Veziviv's fall: the names of all whom he passes, and those who wait
// for him below.
#include "fonts.h"
#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/enemies/obj_enemyintro.h"
#include "game/story/ending.h"
#include "sprites/friends.h"
#include "sprites/hero.h"
#include "sprites/villains.h"

namespace {

constexpr double name_below = 8;

// Each is called as where she met him first.
constexpr std::pair<Foe, RoomNumber> first_met[] = {
    {Foe::wolf, rm_level1},
    {Foe::knifebandit, rm_level3},
    {Foe::bat, rm_level6},
    {Foe::slime, rm_level9},
    {Foe::shooter1, rm_level12},
    {Foe::enemy2, rm_level20},
    {Foe::ghost, rm_level26},
    {Foe::hulkingbandit, rm_level37},
    {Foe::fireslime, rm_level71},
    {Foe::skeleton, rm_level72},
    {Foe::shooter2, rm_level85},
    {Foe::firehulk, rm_level100},
    {Foe::hopbot, rm_level1plus},
    {Foe::bomber, rm_level2plus},
    {Foe::shieldbandit, rm_level11plus},
    {Foe::circlebot, rm_level15plus},
    {Foe::ent, rm_level25plus},
    {Foe::shieldshooter, rm_level37plus},
    {Foe::skeletonwarrior, rm_level50plus},
    {Foe::merman, rm_level58plus},
    {Foe::robowarrior, rm_level64plus},
};

const char* name_of(const Enemy& who) {
    if (const auto* boss = dynamic_cast<const Boss*>(&who)) return boss->fight.name;
    for (const auto& [foe, room] : first_met)
        if (who.is(foe)) return meeting_in(room)->name;
    return "";
}

struct obj_castlist : Instance {
    obj_castlist() { depth = depths::message; }

    void draw() override {
        each<Enemy>([this](const Enemy& it) {
            const char* name = name_of(it);
            draw_text(font2, name, {it.x - font2.width(name) / 2, it.box().bottom + name_below});
        });
    }
};

// Its place is the middle of the pond's surface.
struct obj_family : Instance {
    obj_family() { depth = depths::character; }

    void draw() override {
        stand(spr_bruceidle, -166);
        stand(spr_dollyidle, -142);
        stand(spr_beraidle, -112);
        stand(spr_player, -80);
        stand(spr_dadoza, 112);
        stand(spr_zudav, 152);
        if (first<obj_theend>()) stand(spr_vezivivlanded, 82, 0);  // fished out
    }

    void stand(const Sprite& who, double aside) const { stand(who, aside, who.box.bottom); }
    void stand(const Sprite& who, double aside, double feet) const {
        draw_sprite(who, world->now * who.speed, {x + aside, y - feet},
                    {.xscale = aside < 0 ? 1.0 : -1.0});
    }
};

const Named<obj_castlist> cast_list{"obj_castlist"};
const Named<obj_family> family{"obj_family"};

}  // namespace
