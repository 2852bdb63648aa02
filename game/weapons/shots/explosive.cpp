#include "game/weapons/shots/explosive.h"

#include "game/level/scenery/liquids.h"
#include "sprites/effects.h"

constexpr double blast_sizes[] = {1, 1.2, 1.4, 2};  // by the weapon's form

bool Explosive::blasting() const { return sprite == &spr_explosionmine; }

void Explosive::show_blast() {
    hspeed = vspeed = 0;
    animation_speed = 1;
    if (blasting()) return;
    sprite = &spr_explosionmine;
    frame = 0;
}

void Explosive::grow_to_blast(Weapon weapon) {
    xscale = yscale = big ? charge_factor : blast_sizes[form_of(weapon)];
}

void Explosive::go_off_in_water() {
    if (fell_in_water_ || !touching<obj_watersurface>(hspeed, vspeed)) return;
    fell_in_water_ = true;
    set_off();
}
