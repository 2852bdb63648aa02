#include "game/weapons/shots/obj_rocket.h"

#include "game/enemies/enemy.h"
#include "game/heading.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/weapons.h"

namespace {

struct Flight {
    double speed;
    int fuse = 0;  // frames; 0: it has none
    bool seeks = false;
    bool starts_rightward = false;  // whichever way she faces
    double clear_of_hero = 0;       // px: closer to her than this, no wall stops it
    bool tossed = false;            // it rises slowly first, then seeks at full speed
};
constexpr Flight flights[] = {
    // by the launcher's form
    {.speed = 7, .fuse = 20},
    {.speed = 7, .fuse = 30},
    {.speed = 8, .fuse = 30},
    {.speed = 4, .seeks = true, .starts_rightward = true},
    {.speed = 5, .fuse = 40, .seeks = true, .starts_rightward = true},
    {.speed = 8, .fuse = 40, .seeks = true, .clear_of_hero = 2},
    {.speed = 12, .clear_of_hero = 32, .tossed = true},
};
const Flight& flight() { return flights[form_of(rocket)]; }

constexpr Point toss{1, -3};
constexpr int toss_frames = 8;
constexpr double turn = 100;  // degrees a frame: with less it would circle an enemy close by
constexpr double aimless_speed = 8;
constexpr int impact_blast = 12, fuse_blast = 11;  // frames
constexpr int sparks = 2;

const ShotTraits fired{.attack = Attack::rocket,
                       .sprite = spr_rocket,
                       .weapon = rocket,
                       .stun = 10,
                       .no_flash = {Foe::claw, Foe::villain},
                       .no_poison = {Foe::turret}};

}  // namespace

obj_rocket::obj_rocket() : Explosive(fired) {}

void obj_rocket::created() {
    HeroShot::created();
    const Flight& it = flight();
    heatseeking_ = it.seeks;
    launch(facing == right || it.starts_rightward ? 0 : 180, it.speed);
    set_alarm(fuse_end, it.fuse);
    if (it.tossed) {
        hspeed = toss.x * facing;
        vspeed = toss.y;
        set_alarm(ignition, toss_frames);
    }
    if (!big) return;
    xscale = yscale = charge_factor;
    mask = &spr_rocket;
}

void obj_rocket::alarm(int which) {
    if (which == blast_end) remove();
    if (which == go_off && !std::exchange(went_off_, true)) explode(impact_blast);
    if (blasting()) return;
    if (which == fuse_end) explode(fuse_blast);
    if (which == ignition) {
        heatseeking_ = true;
        set_speed(flight().speed);
    }
}

void obj_rocket::explode(int frames) {
    show_blast();
    set_alarm(blast_end, frames);
    restart_sound(*world, snd_explode);
}

void obj_rocket::step() {
    if (far_outside_room() && !(heatseeking_ && first<Enemy>())) return remove();
    if (heatseeking_ && !blasting()) seek();
    if (!big) stop_at_walls();
    angle = direction();
    for (Enemy* it : TouchedEnemies(*this, {.first = prototypes_first}))
        if (!spent_) hit_enemy(*it);
}

void obj_rocket::seek() {
    const auto* hero = first<obj_player>();
    if (const auto* enemy = nearest<Enemy>()) {
        set_direction(turned_towards(angle, direction_from({x, y}, {enemy->x, enemy->y}), turn));
    } else if (hero && !std::exchange(found_nobody_, true)) {
        hspeed = aimless_speed * hero->facing;
    }
}

void obj_rocket::stop_at_walls() {
    if (gap<obj_player>() < flight().clear_of_hero || !touching<Solid>(hspeed, vspeed)) return;
    set_speed(0);
    set_off();
}

// It bursts on a shield as well, and on the queen bee where it can't hurt her.
void obj_rocket::hit_enemy(Enemy& enemy) {
    spent_ = true;
    set_off();
    if (!did_hurt(strike(enemy)) && !enemy.is(Foe::queen_bee)) return;
    hspeed = 0;
    const bool at_back = enemy.is(Foe::shield_bandit) && enemy.facing == left;
    burst_sparks(*world, at_back ? Point{x, y} : Point{enemy.x, enemy.y}, sparks);
}
